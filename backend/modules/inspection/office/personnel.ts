/*
 * Inspectors' files are kept in memory here, next to the dictionaries and regions that their forms
 * choose from. The files are generated once, when services is called; adding and updating then
 * change that list, and uploads go into a map, so nothing outlasts the service table. An upload
 * answers with an id, by which forms name the picture and the photo route finds it. The portraits
 * don't use the files: they are counted from the groups and the office's visits.
 */
import { byLetter } from '../../../letters'
import { anon, numbering, ok, refuse, type Samples, type ServiceTable } from '../../../service'
import { nameOf } from '../../../staff'
import { areas, authority, department } from '../../../world'
import type { Inspector, Organisation } from './groups'
import type { Office } from './office'
import { countProblems } from './visits'

/**
 * Codes are positions counted from 1, as text: the second label gets '2'. The files store these
 * codes, so moving a label changes what existing codes mean.
 */
const listOf = (labels: string[]) => labels.map((label, index) => ({ value: String(index + 1), label }))
const lists = {
  expert_edu: listOf(['大专', '本科', '硕士研究生', '博士研究生']),
  expert_title: listOf(['助理工程师', '工程师', '高级工程师', '正高级工程师']),
  profession_type: listOf(['采矿', '通风', '机电', '地质测量', '安全']),
}
type List = keyof typeof lists
/**
 * Numbers and text both match, since the code is turned into text first. An unknown code gives an
 * empty label.
 */
const labelOf = (list: List, code: unknown) => lists[list].find(({ value }) => value === String(code))?.label ?? ''

/**
 * Shared by the region tree and by fileOf, so that the province code in a file is also found in
 * the tree.
 */
const province = { id: '530000', name: authority.province }
const regions = [
  {
    id: '0',
    name: '全国',
    children: [
      {
        ...province,
        children: [
          {
            id: authority.code,
            name: authority.city,
            children: areas.map(({ code, text }) => ({ id: code, name: text })),
          },
          { id: '5392', name: '临江市', children: [{ id: '539201', name: '白水县' }] },
        ],
      },
    ],
  },
]

/** A certificate that was stored before this server began. */
const certificate = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="280">
<rect width="400" height="280" fill="#f7f1e3"/><rect x="14" y="14" width="372" height="252" fill="none" stroke="#b08d3c" stroke-width="4"/>
<text x="200" y="120" font-size="34" text-anchor="middle" fill="#7a5b14">职称证书</text>
<text x="200" y="175" font-size="20" text-anchor="middle" fill="#7a5b14">高级工程师</text></svg>`

/** How many files a large region keeps, with those who have left. */
const MANY = 5000

/** Accounts know the authority by its code. */
const keyOf = ({ id }: Organisation) => (id === authority.id ? authority.code : id)

/**
 * Only the fields that the handlers search by are typed. postState is a number in generated files
 * but may come as text from a form, so it has to be compared as text.
 */
type PersonFile = Record<string, unknown> & {
  uuid: string
  expertName: string
  expertPhone: string
  insureOrgId: string
  postState: string | number
}

/**
 * Everything that varies follows from the index, so the same order of people gives the same files
 * again. Index 16, for example, is the first with postState 0, and index 7 gets a certificate
 * number ending in 000007.
 */
function fileOf({ id, name, phone, position }: Inspector, organisation: Organisation, index: number): PersonFile {
  // The remainders stay within the lists of four, four and five labels. Index 5 gives '2', '4' and
  // '1'.
  const [education, title, profession] = [(index % 4) + 1, ((index + 2) % 4) + 1, (index % 5) + 1].map(String)
  const [area] = areas
  return {
    uuid: `p-${id}`,
    expertName: name,
    sex: index % 2 ? '1' : '2',
    age: 28 + (index % 30),
    postState: index % 17 === 16 ? 0 : 1,
    insureOrgId: keyOf(organisation),
    insureOrgName: organisation.name,
    expertPhone: phone,
    wechatPhoneNum: phone,
    educationCode: education,
    expertEdu: labelOf('expert_edu', education),
    expertTitle: title,
    expertType: profession,
    expertIdCard: '530921198503120049',
    certificateNumber: `2016${String(index).padStart(6, '0')}`,
    maxPost: position,
    provinceCode: province.id,
    province: province.name,
    cityCode: authority.code,
    city: authority.city,
    countyCode: area?.code,
    county: area?.text,
    photosList: [],
    titlePhotos1: index % 2 ? [] : [{ id: 'c1.png', photoExplain: '职称证书.png', url: '/zarov/photos/c1.png' }],
    expertWorkExperience: [
      {
        workDateStart: '2016-07-01 00:00:00',
        workDateEnd: '2021-03-31 00:00:00',
        companyName: '青石县宏远煤业有限公司',
        department: '通风科',
        position: '技术员',
        workTasks: '矿井通风设计与日常测风',
      },
    ],
  }
}

/** The files of inspectors and their groups. */
export function services(office: Office): ServiceTable {
  const { groups, world } = office
  // Several groups can belong to one organisation; the Set keeps each once, in the order of the
  // groups.
  const organisations = [...new Set(groups.map(({ organisation }) => organisation))]
  // New files and uploaded pictures draw from the same numbering.
  const nextId = numbering()
  // Uploads by id, extension included. An id that isn't in here, such as the c1.png of generated
  // files, is answered with the drawn certificate, whose content type must then be set by hand.
  const photos = new Map<string, File>()

  const people = groups.flatMap(({ members, organisation }) => members.map((person) => ({ person, organisation })))
  // Starts behind the real inspectors, so their indexes stay as they are and the total reaches
  // MANY: after 300 people it adds 300 to 4999. The added ones are in no group, so they have files
  // but don't appear in a portrait.
  if (world.large) {
    for (let index = people.length; index < MANY; index++) {
      const person = { id: `f${index}`, name: nameOf(index), phone: `136${String(index).padStart(8, '0')}` }
      const organisation = organisations[index % organisations.length] as Organisation
      people.push({ person: { ...person, position: '监察员', leads: false }, organisation })
    }
  }
  // Adding replaces this array, while updating changes a file in place.
  let files = people.map(({ person, organisation }, index) => fileOf(person, organisation, index))

  /** What a form sends, as it is kept: pictures come as "id&name", the portrait beside the record. */
  function kept(body: Record<string, unknown>, photo: string) {
    // These two are stored under other names, so they are taken out; all other fields are kept as
    // sent.
    const { works, titlePhotos, ...file } = body as Record<string, unknown> & { titlePhotos?: string[] }
    // Works and pictures are always set, even when the form leaves them out. An update therefore
    // replaces them as a whole: without titlePhotos, no certificate pictures remain.
    return {
      ...file,
      expertWorkExperience: works,
      picUuid: photo,
      photosList: photo ? [`/zarov/photos/${photo}`] : [],
      titlePhotos1: (titlePhotos ?? []).map((text) => {
        // 'a.png&b.png' gives the id 'a.png' and the caption 'b.png'. Without an "&" the caption
        // is undefined.
        const [id = '', photoExplain] = text.split('&')
        return { id, photoExplain, url: `/zarov/photos/${id}` }
      }),
    }
  }

  return {
    'GET /zarov/comZovDict/getSelectList': anon(() => lists),
    'GET /admin/region/getAllRegion': anon(() => ok(regions)),

    'GET /vx-slen-c/slenOrg/getOrgIdsByRole': () => ok(organisations.map(keyOf)),
    'GET /vx-slen-c/slenOrg/getOrgInfoByUser': () =>
      ok(organisations.map((organisation) => ({ key: keyOf(organisation), value: organisation.name }))),
    'POST /zarov/infExpert/getExperts': anon(({ body }) => {
      // Without deptIds nothing is found: an empty list means no organisation, not all of them.
      const { deptIds = [], ...asked } = body as unknown as Record<string, string> & { deptIds?: string[] }
      // A part that is missing or empty matches everything, because every text includes the empty
      // one.
      const has = (value: unknown, part = '') => String(value ?? '').includes(part)
      // Codes must match as a whole. The text '0' isn't empty, so it does narrow the list to files
      // with postState 0.
      const is = (value: unknown, wanted = '') => !wanted || String(value) === wanted
      // The profession is stored as a code but searched by its label, so the code is translated
      // before the comparison.
      const found = files.filter(
        (file) =>
          deptIds.map(String).includes(file.insureOrgId) &&
          has(file.expertName, asked.name) &&
          has(file.expertPhone, asked.phone) &&
          is(file.postState, asked.postState) &&
          is(file.educationCode, asked.expertEdu) &&
          is(file.expertTitle, asked.expertTitle) &&
          has(labelOf('profession_type', file.expertType), asked.expertType),
      )
      // The list goes out without the ok wrapper and with a few fields only; the whole file comes
      // from the detail route.
      return byLetter(
        found.map(({ uuid, expertName, insureOrgName, postState, photosList }) => ({
          uuid,
          expertName,
          insureOrgName,
          postState,
          photosList,
        })),
        ({ expertName }) => expertName,
      )
    }),
    'GET /zarov/infExpert/detail': ({ query }) => {
      // Either key is enough, and the first match in the list wins.
      const file = files.find(({ uuid, expertPhone }) => uuid === query('uuid') || expertPhone === query('phone'))
      return file ? ok(file) : refuse('档案不存在')
    },
    'POST /zarov/infExpert/addExpert': anon(({ body, query }) => {
      // The detail route also finds files by phone, so a second file with the same number would be
      // hidden behind the first.
      if (files.some(({ expertPhone }) => expertPhone === body.expertPhone)) return refuse('该手机号已有档案')
      // The uuid comes after the spread, so one sent by the form can't replace it. It lacks the
      // dash of generated ids like "p-u2", which keeps the two kinds apart.
      files = [{ ...(kept(body, query('photo')) as unknown as PersonFile), uuid: `p${nextId()}` }, ...files]
      return ok()
    }),
    'POST /zarov/infExpert/updateExpert': anon(({ body, query }) => {
      const file = files.find(({ uuid }) => uuid === body.uuid)
      if (!file) return refuse('档案不存在')
      const { expertPhone, expertIdCard } = file
      // The old phone and identity number come last and so win over what the form sends. This also
      // keeps the phone unique, which is checked only when a file is added.
      Object.assign(file, kept(body, query('photo')), { expertPhone, expertIdCard })
      return ok()
    }),
    'POST /zarov/infExpert/uploadPhoto': anon(({ body }) => {
      const { file } = body as unknown as { file: File }
      // Only the part from the last dot is taken from the name: 'scan.v2.png' adds '.png' to the
      // number.
      const uuid = `${nextId()}${file.name.slice(file.name.lastIndexOf('.'))}`
      photos.set(uuid, file)
      return ok({ uuid, fileName: file.name, fileUrl: `/zarov/photos/${uuid}` })
    }),
    'GET /zarov/photos/:id': anon(
      ({ param }) =>
        new Response(photos.get(param('id')) ?? certificate, {
          headers: photos.has(param('id')) ? {} : { 'content-type': 'image/svg+xml' },
        }),
    ),

    'GET /vx-slen-c/portrait/getPortrait': () =>
      ok(
        organisations.map((organisation) => ({
          orgName: organisation.name,
          depts: groups
            .filter((group) => group.organisation === organisation)
            .map(({ id, name }) => ({ deptId: id, deptName: name })),
        })),
      ),
    'GET /vx-slen-c/portrait/getPortraitByDeptId': ({ query }) => {
      const group = groups.find(({ id }) => id === query('deptId'))
      if (!group) return refuse('小组不存在')
      const [from, to] = [`${world.today().slice(0, 4)}-01-01`, world.today()]
      const visits = office.visits(from, to).filter((visit) => visit.group === group)
      // Stays also cover the days on which the group only came back, so mineNum can include mines
      // that visits alone would miss.
      const stays = office.stays(from, to).filter((stay) => stay.group === group)
      // The problems are those found since 1 January. Note that isLeader is '0' for those who lead
      // and '1' for the rest.
      return ok({
        onsiteNum: visits.length,
        reexamineNum: stays.filter(({ reviewed }) => reviewed.length).length,
        mineNum: new Set(stays.map(({ mine }) => mine)).size,
        ...countProblems(visits.flatMap(({ found }) => found)),
        users: group.members.map(({ name, phone, leads }) => ({ realname: name, phone, isLeader: leads ? '0' : '1' })),
      })
    },
  }
}

export const samples: Samples = {
  '/slenc/personnelFiles/detail': { query: { uuid: 'p-u2' } },
  '/slenc/personnelFiles/groupFilesDetail': {
    query: { deptId: department.id, orgName: authority.name, deptName: department.name },
  },
}
