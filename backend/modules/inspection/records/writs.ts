/*
 * Prepares, stores and lists the writs that belong to an inspection record. A new writ is
 * prefilled from the record, its mine and the dangers marked on site. Reading a form stores no
 * writ, while saving or submitting one adds it to the archive if needed and then puts the sent
 * body in place of the prefilled form. A writ at status 0 can be written again; once its status is
 * above 0 it is refused, and it shows up among the issued writs.
 */
import { type Call, ok, refuse, type ServiceTable } from '../../../service'
import { department, headOf, mineOf } from '../../../world'
import { type Archive, type Danger, find, type SiteRecord, type Writ, writsOf } from './archive'

/** The dangers found on site, as a writ names them. */
export const dangersOf = ({ planItemList, startDate }: SiteRecord): Omit<Danger, 'id'>[] =>
  planItemList
    .filter(({ actuality }) => actuality === '1')
    .flatMap(({ slenCheckUpOnsiteItems }) => slenCheckUpOnsiteItems)
    .map(({ question, itemFile, ...danger }, index) => ({
      ...danger,
      indexNum: index + 1,
      accidentContent: question,
      accidentFile: itemFile,
      onsiteTime: startDate,
    }))

/** A writ before anybody has written in it. It has its number already, and gets an id once it is stored. */
function prepareWrit(archive: Archive, record: SiteRecord, writType: string): Omit<Writ, 'id'> {
  const { id, mineName, startDate, endDate, planPersonList } = record
  const mine = mineOf(record.mineCode)
  // The ids are drawn anew on each call, also when a form is only being read, so those of an
  // unstored writ are not lasting.
  const dangers = dangersOf(record).map((danger) => ({ ...danger, id: archive.nextId() }))
  const form = {
    onsiteId: id,
    mineName,
    startDate,
    endDate,
    personList: planPersonList,
    checkOrgName: department.name,
    corporationName: mine && headOf(mine)?.name,
    hiddenAcindent: dangers.map(({ accidentContent }) => accidentContent).join('；'),
  }
  // The number is kept by record and type: type 2 of record 12 has the key "12 2". The first call
  // draws a number and later ones find it, so the form shown and the writ stored afterwards carry
  // the same code. Drawing it each time would change the number whenever the form is opened.
  const place = `${id} ${writType}`
  archive.writCodes[place] ??= archive.nextCode(writType)
  return { record, writType, code: archive.writCodes[place], createTime: archive.now(), status: 0, form, dangers }
}

/**
 * The returned object is the very one put into the archive, so a caller that changes it changes
 * the stored writ.
 */
export function addWrit(archive: Archive, record: SiteRecord, writType: string): Writ {
  const writ = { ...prepareWrit(archive, record, writType), id: archive.nextId() }
  archive.writs = [writ, ...archive.writs]
  return writ
}

/** A writ as its form reads it. */
export const formOf = ({ id, code, form, status, dangers, createTime, confirmTime }: Partial<Writ>) => ({
  ...form,
  confirmTime,
  id,
  status,
  createTime,
  handCode: code,
  accidentList: dangers,
})

/** All writs of a record that the mine gets to see; "1" waits for its word. */
export const issuedWrits = (archive: Archive, record: SiteRecord) => [
  { id: record.id, writType: '4', writCode: record.onsiteCode, confirmStatus: record.confirmed ? '2' : '1' },
  ...writsOf(archive, record)
    .filter(({ status }) => status > 0)
    .map(({ id, writType, code, confirmTime }) => ({
      id,
      writType,
      writCode: code,
      confirmStatus: confirmTime ? '2' : '1',
    })),
]

export function writServices(archive: Archive): ServiceTable {
  // Makes the handlers for saving (0) and submitting (1), which differ only in the status they
  // leave behind.
  const storeAs =
    (status: number) =>
    ({ body }: Call) => {
      const { id, onsiteId = '', handType = '', accidentList: dangers } = body
      const store = (writ: Writ) => {
        if (writ.status) return refuse('该文书已生成')
        // The whole body becomes the form and its accidentList takes the place of the prepared
        // dangers. The code, the record and the creation time stay as they were prepared.
        Object.assign(writ, { form: body, status, dangers })
        return ok(writ.id)
      }
      if (id) return find(archive.writs, id, store)
      // Without an id the writ is created from its record first. It starts at status 0, so the
      // check in store lets it through.
      return find(archive.records, onsiteId, (record) => store(addWrit(archive, record, String(handType))))
    }

  return {
    'GET /vx-slen-c/slenHandlingDecision/getHandCode': () => ok(archive.nextCode('4')),
    'GET /vx-slen-c/slenHandlingDecision/addSlenHandDec': ({ query }) =>
      find(archive.records, query('id'), (record) => {
        // A stored writ goes before a prepared one, so a draft is shown as it was last saved. A
        // prepared one has no id yet, and a body sent back without one makes storeAs create the
        // writ.
        const [stored] = writsOf(archive, record, query('handType'))
        return ok(formOf(stored ?? prepareWrit(archive, record, query('handType'))))
      }),
    'POST /vx-slen-c/slenHandlingDecision/addSlenOnsiteHandlingDecision': storeAs(0),
    'POST /vx-slen-c/slenHandlingDecision/submitSlenOnsite': storeAs(1),
  }
}
