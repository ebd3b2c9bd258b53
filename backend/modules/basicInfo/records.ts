/*
 * Holds the records of all mines in one list in memory and builds the services that read and write
 * them. Each kind turns into a pair of tables, one for reading and one for writing, which are
 * merged separately so that a host can offer reading alone. Adding and changing go through save,
 * which checks the owner and the pictures before it replaces the shared rows. Reads filter the
 * rows by kind and mine and shape them with view, and progress figures are computed from the same
 * rows at each request.
 */
import { type Call, numbering, ok, pageOf, refuse, type ServiceTable } from '../../service'
import { mines, type World } from '../../world'
import { coded, nameOfCategory, namesOf } from './dictionaries'
import type { Files } from './files'
import { type Kind, kinds, maintainPath } from './kinds'
import { regionName } from './regions'
import { type Attachment, type SampleRecord, sampleRecords } from './sampleRecords'

interface Row extends SampleRecord {
  id: string
}

/** A screen sends the record with all pictures that belong to it from now on. Without a list the pictures stay. */
interface Sent {
  id?: string | number
  csOrgCode?: string
  businessUploadFiles?: Attachment[] | null
  uploadFiles?: Attachment[] | null
}

/**
 * Zero and false count as filled, so a flag of 0 is an answer.
 */
const isFilled = (value: unknown) => value !== null && value !== undefined && value !== ''
/** Screens send the names of picked entries along; the service knows them from the codes. */
const isPickedName = (field: string) => /(Code|Flag|Id)Name$/.test(field)

/** What the service knows by itself of some records. */
const ownFields: Record<string, (row: Row) => object> = {
  // For mine 53910302 this makes the twelve digits 530953910302. A region code without a known
  // name falls back on the name stored with the record.
  coalCorpBasic: ({ org, values }) => ({
    csOrgCode12: `5309${org}`,
    csRegionName: regionName(values.csRegionId) ?? values.csRegionName,
  }),
  coalDrawing: ({ updated }) => ({ csDrawingUpdatetime: updated }),
}

/** The record as its service tells it. Fields that were never filled in are null. */
function view({ fields, isBare }: Kind, row: Row) {
  // A field csCoalClassCode yields csCoalClassName. Where such a name is a field of its own, like
  // csWorkFaceName, the null does no harm because the stored values are spread over it below. The
  // id and csOrgCode come after the values, so that sent ones can't displace them.
  const unnamed = fields.filter((field) => field.endsWith('Code')).map((field) => field.replace(/Code$/, 'Name'))
  return {
    ...Object.fromEntries([...fields, ...unnamed].map((field) => [field, null])),
    ...row.values,
    ...namesOf(row.values),
    ...ownFields[row.kind]?.(row),
    id: isBare ? Number(row.id) : row.id,
    csOrgCode: row.org,
    createTime: row.created,
    businessUploadFiles: null,
  }
}

/** Everything that the mines tell about themselves, in one place for all who read it. */
export function createRecords(world: World, files: Files) {
  const nextId = numbering(6000)
  /** The newest first. */
  let rows: Row[] = sampleRecords(world, files)
    .map((sample) => ({ ...sample, id: nextId(), values: coded(sample.values) }))
    .reverse()
  // Gives a new array in the order of rows, newest first, so callers may sort it or take its first
  // entry as the latest.
  const rowsOf = (kind: string, org: string) => rows.filter((row) => row.kind === kind && row.org === org)
  const ownRow = (kind: string, { user }: Call, id: unknown) =>
    rowsOf(kind, user.org).find((row) => row.id === String(id))

  // Adds a record, or replaces the old one if it is given. Values are replaced as a whole: a field
  // that isn't sent is gone afterwards. Both checks come before rows is touched, so a refused save
  // changes nothing.
  function save({ name: kind }: Kind, { body, user }: Call, old?: Row) {
    const { id: _, businessUploadFiles, uploadFiles, ...sent } = body as Sent
    if (sent.csOrgCode !== user.org) return refuse('只能维护本矿的信息')
    // Null and a missing list both leave the pictures as they are, while an empty list removes
    // them.
    const attachments = businessUploadFiles ?? uploadFiles
    if (attachments?.some(({ uploadFileId }) => !files.has(uploadFileId))) return refuse('附件不存在，请重新上传')

    const now = world.time()
    // Drops csCoalClassCodeName, for instance, but keeps csRegionName, which ownFields may fall
    // back on.
    const values = Object.fromEntries(Object.entries(sent).filter(([field]) => !isPickedName(field)))
    const known = old ?? { id: nextId(), kind, org: user.org, created: now, attachments: [] }
    const row = { ...known, values, attachments: attachments ?? known.attachments, updated: now }
    // A changed record keeps its place, so editing doesn't move it to the front.
    rows = old ? rows.map((other) => (other === old ? row : other)) : [row, ...rows]
    return ok(row.id)
  }

  const servicesOfOne = (kind: Kind): [reading: ServiceTable, writing: ServiceTable] => [
    {
      [`GET /enterprisee-services/${kind.name}/${kind.view}/:code`]: ({ param }) => {
        if (!mines.some(({ code }) => code === param('code'))) return refuse('煤矿不存在')
        const [row] = rowsOf(kind.name, param('code'))
        return ok(row && view(kind, row))
      },
    },
    {
      // The mine's present record, if there is one, is passed as the old one, so posting again
      // doesn't add a second.
      [`POST /enterprisee-services/${maintainPath(kind)}`]: (call) =>
        save(kind, call, rowsOf(kind.name, call.user.org)[0]),
    },
  ]
  const servicesOfList = (kind: Kind): [reading: ServiceTable, writing: ServiceTable] => [
    {
      [`GET /enterprisee-services/${kind.name}/${kind.name}Page`]: (call) => {
        const own = rowsOf(kind.name, call.query('csOrgCode'))
        const yearOf = ({ values }: Row) => Number(values.csReportingYear)
        // Years may be stored as numbers or as texts, so they are compared as numbers.
        if (call.query('descs') === 'cs_reporting_year') own.sort((one, other) => yearOf(other) - yearOf(one))
        const found = own.map((row) => view(kind, row))
        const answer = pageOf(call, found)
        // Tests all records found and not the page, so a page past the end isn't taken for an
        // empty list.
        return kind.isBare ? answer : ok(found.length ? answer : { records: null, total: '0' })
      },
    },
    {
      [`POST /enterprisee-services/${kind.name}`]: (call) => save(kind, call),
      [`PUT /enterprisee-services/${kind.name}`]: (call) => {
        const old = ownRow(kind.name, call, call.body.id)
        return old ? save(kind, call, old) : refuse('记录不存在')
      },
    },
  ]
  const tables = kinds.map((kind) => (kind.view ? servicesOfOne(kind) : servicesOfList(kind)))

  /** How much of a section is filled in: of each record in its lists, and of one at least. */
  function statusOf(frontId: string, org: string) {
    const lists = kinds
      .filter(({ section }) => section === frontId)
      .map(({ name, fields }) => ({ fields, rows: rowsOf(name, org) }))
    const sum = (count: (list: (typeof lists)[0]) => number) => lists.reduce((all, list) => all + count(list), 0)
    // An empty list counts as one blank record. Two records of five fields, with five and two of
    // them filled, give 7 of 10 and a rate of 70. The divisor can't be zero, as each section comes
    // from a kind that has fields.
    const should = sum((list) => list.fields.length * Math.max(1, list.rows.length))
    const filled = sum(
      (list) => list.rows.flatMap(({ values }) => list.fields.filter((field) => isFilled(values[field]))).length,
    )
    const times = lists.flatMap((list) => list.rows.map(({ updated }) => updated))
    return {
      frontId,
      dataTime: times.sort().at(-1) ?? null,
      fieldFactNum: filled,
      fieldShouldNum: String(should),
      competeRate: Math.round((100 * filled) / should),
    }
  }
  const sections = [...new Set(kinds.map(({ section }) => section))]

  /** The pictures of a record by their categories. */
  function attachmentsOf(call: Call) {
    const [group, asked] = [call.query('attachmentCategoryGroup'), call.query('attachmentCategory')]
    const row = rows.find(({ id }) => id === call.query('businessKey'))
    const own = (row?.attachments ?? []).filter((file) => file.attachmentCategoryGroup === group)
    // Compared as text here and below, so that a category sent as the number 2 falls together with
    // the text 2.
    const categories = [...new Set(own.map((file) => String(file.attachmentCategory)))]
    return categories
      .filter((category) => !asked || category === asked)
      .map((category) => ({
        attachmentCategoryGroup: group,
        attachmentCategory: category,
        attachmentCategoryName: nameOfCategory(group, category),
        uploadFileVOS: own
          .filter((file) => String(file.attachmentCategory) === category)
          .map(({ uploadFileId }) => files.view(call, String(uploadFileId))),
      }))
  }

  const reading: ServiceTable = {
    ...Object.assign({}, ...tables.map(([reads]) => reads)),
    'GET /enterprisee-services/checkDataSetting/findCheckDataStatis/:code': ({ param }) =>
      ok(sections.map((section) => statusOf(section, param('code')))),
    'GET /enterprisee-services/fileOperator/bussinessUploadFile/viewBusinessUploadFile': (call) =>
      ok(attachmentsOf(call)),
  }
  const writing: ServiceTable = {
    ...Object.assign({}, ...tables.map(([, writes]) => writes)),
    'DELETE /enterprisee-services/coalEmergencyTeam/removeCoalEmergencyTeam/:id': (call) => {
      // Without a match team is undefined, so the filter keeps all rows and the answer is a
      // refusal.
      const team = ownRow('coalEmergencyTeam', call, call.param('id'))
      rows = rows.filter((row) => row !== team)
      return team ? ok() : refuse('记录不存在')
    },
  }
  /** The one record of a kind that a mine has, as its readers get it. */
  function recordOf(name: string, org: string) {
    const kind = kinds.find((other) => other.name === name) as Kind
    const [row] = rowsOf(name, org)
    return row && view(kind, row)
  }
  return { reading, writing, recordOf }
}
