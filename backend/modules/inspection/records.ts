/*
 * Carries an inspection from the record made on site through its writs to the review, and serves
 * both sides of it: one route table for inspectors and one for mines. An order copies the dangers
 * out of its record; the mine then files a remedy on each danger, the inspectors accept or refuse
 * it, and an opinion that names the order ends the matter. Both tables work on the same objects in
 * memory, so what one side writes the other reads at once. Earlier inspections are filed into the
 * same lists on demand and carry a `groupId`, which keeps them off the current desks.
 */
import { daysBefore } from '../../clock'
import { anon, type Call, numbering, ok, page, refuse, type ServiceTable } from '../../service'
import { department, headOf, type Mine, mineOf, mines, people } from '../../world'
import { docx } from './docx'
import { isOfGroup } from './office/groups'
import { mayReport } from './specialReports/items'

/** What the records need to know of the plans before them. */
export interface Plans {
  /**
   * Has to return text that starts with year, month and day: the code cuts the first ten
   * characters for a day and the first four for a year.
   */
  now: () => string
  scheme: (id: string) => { id: string; projectCode: string } | undefined
  /** What a group did before this server began. */
  past: (groupId: string, from: string, to: string) => Past[]
}

/**
 * A fault as a writ carries it. It is copied from the record when the writ is drawn up, and remedy
 * and verdict are then written on that copy. Its state is not stored but read from
 * `rectifyMeasure` and `refuse`.
 */
interface Danger {
  id: string
  indexNum: number
  accidentContent: string
  hiddenTrouble: string
  itemType?: string
  itemDomain?: string
  questionSite?: string
  onsiteTime: string
  discovererName: string
  accidentFile?: string
  /** Set once the mine has put the danger right. */
  rectifyMeasure?: string
  /**
   * Who put it right and when, filed by the mine together with the measure.
   */
  deptName?: string
  accomplisherName?: string
  accomplishTime?: string
  /** What the inspectors said to that. */
  refuse?: string
  /**
   * Who gave the verdict in `refuse` and when; the time is set by the server.
   */
  reexamineUser?: string
  reexamineTime?: string
  remark?: string
}

/**
 * A question of the checklist with its answer. An `actuality` of "1" means that faults were found;
 * with another value its onsite items do not reach a writ.
 */
interface Item {
  groupId: string
  itemContent: string
  actuality: string
  slenCheckUpOnsiteItems: {
    question: string
    hiddenTrouble: string
    questionSite: string
    itemType: string
    itemDomain: string
    discovererName: string
    itemFile: string
  }[]
}

interface SiteRecord {
  id: string
  /** The mine has read the record. */
  confirmed?: boolean
  onsiteCode: string
  /**
   * 0 while it is being written, 1 once submitted. Mines and the lists of writs see records above
   * 0.
   */
  status: number
  planId?: string
  mineCode: string
  mineName: string
  address?: string
  corporationName?: string
  duty?: string
  phone?: string
  checkOrgName?: string
  startDate: string
  endDate: string
  planPersonList: { userId: string; userName: string }[]
  planItemList: Item[]
  /** Set for a group's earlier days, which only the list of its writs shows. */
  groupId?: string
}

/** An inspection of which only the outcome is known. */
export interface Past {
  /**
   * Becomes the id of the record made from it, by which `file` notices that it is already there.
   */
  id: string
  groupId: string
  mine: Mine
  day: string
  members: { id: string; name: string }[]
  code: string
  found: Pick<Danger, 'accidentContent' | 'hiddenTrouble'>[]
  /** When the inspectors came back, and what they said. */
  reviewed?: string
  opinion?: string
}

/**
 * A paper drawn up from a record, linked to it by object identity. The record itself counts as a
 * paper of type 4, but its row is built from the SiteRecord. An opinion of type 5 names its order
 * in `form.decisionId` and has no dangers of its own.
 */
interface Writ {
  id: string
  record: SiteRecord
  writType: string
  code: string
  createTime: string
  /** 0 saved, 1 generated. */
  status: number
  /**
   * What the client sent, kept whole. It replaces the prepared form at the first save.
   */
  form: Record<string, unknown>
  dangers: Danger[]
  /** When the mine said that it had read the writ. */
  confirmTime?: string
  /** The number set aside for the opinion on an order. */
  reviewCode?: string
}

/**
 * The keys are the types of writs used throughout: 2 is the order whose dangers are followed up, 5
 * the opinion on it.
 */
const TITLES: Record<string, string> = {
  1: '现场处理措施决定书',
  2: '责令限期整改指令书',
  4: '现场检查记录',
  5: '整改复查意见书',
}
/** What a group writes into each of its orders. */
const ordered = {
  decisions: '限期整改，逾期不改的依法处理',
  reviewOrg: '云岭省人民政府,国家矿山应急管理部门',
  litigationOrg: '安川市人民法院',
  reexamineName: department.name,
}
/** The seconds of each alarm that the live data of a day tell. */
const LASTED = [35, 22]

/** Days that a search left empty leave its period open. */
const isWithin = (moment: string, from = '', to = '') =>
  moment.slice(0, 10) >= from && (!to || moment.slice(0, 10) <= to)

/**
 * The part of a number that tells the type. `file` swaps it to turn the code of an earlier order
 * into those of its record and its opinion.
 */
const SHORT: Record<string, string> = { 1: '应急现决', 2: '应急责改', 4: '应急检记', 5: '应急复查' }

/** The road from an inspection's record over its writs to the review, for one running server. */
export function createInspections({ now, scheme, past }: Plans) {
  // Records, writs, dangers and files share this one sequence. Routes that accept either a record
  // or a writ under one id depend on the two not meeting.
  const nextId = numbering(500)
  const counters: Record<string, number> = {}
  // Each call uses up a number of its type, and the types count apart. The first order ends in
  // 03001号, the next in 03002号, and neither moves the count of the opinions.
  const nextCode = (writType: string) => {
    counters[writType] = (counters[writType] ?? 0) + 1
    return `（安川）${SHORT[writType]}〔${now().slice(0, 4)}〕03${String(counters[writType]).padStart(3, '0')}号`
  }
  /** The numbers set aside for the writs of each record. */
  const writCodes: Record<string, string> = {}
  // Uploads live here under their id, for as long as this instance does.
  const files = new Map<string, File>()

  // Lists are replaced when entries come or go, but the entries are changed in place, because
  // writs hold on to their record object.
  let records: SiteRecord[] = []
  let writs: Writ[] = []
  /** What is on the inspectors' and the mines' desks. */
  const current = () => records.filter(({ groupId }) => !groupId)
  // Leaves out writs that are merely saved, and those of earlier inspections.
  const currentWrits = () => writs.filter(({ record, status }) => !record.groupId && status > 0)

  // Hands the first entry with the id to `run` and returns its answer. A missing one is refused
  // here, so the routes need no check of their own.
  const find = <Entry extends { id: string }>(list: Entry[], id: string, run: (entry: Entry) => unknown) => {
    const entry = list.find((other) => other.id === id)
    return entry ? run(entry) : refuse('没有找到该记录')
  }
  // Newest first, since writs are put in at the front; callers take the first as the one in force.
  // Without a type it gives all writs of the record.
  const writsOf = (record: SiteRecord, writType?: string) =>
    writs.filter((writ) => writ.record === record && (!writType || writ.writType === writType))
  const names = ({ planPersonList }: SiteRecord) => planPersonList.map(({ userName }) => userName).join('、')

  /** The dangers found on site, as a writ names them. */
  const dangersOf = ({ planItemList, startDate }: SiteRecord): Omit<Danger, 'id'>[] =>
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

  /** What a writ says before anybody has written in it: it gets an id once it is stored, but its number now. */
  function prepareWrit(record: SiteRecord, writType: string): Omit<Writ, 'id'> {
    const { mineName, startDate, endDate, planPersonList } = record
    // A mine that is not known leaves `head` undefined, and the form then has no name for the head
    // of the company.
    const mine = mineOf(record.mineCode)
    const head = mine && headOf(mine)
    // Ids are handed out on each call, so a form opened twice without saving shows other ids.
    // Those that the client sends back with the form are the ones stored.
    const dangers = dangersOf(record).map((danger) => ({ ...danger, id: nextId() }))
    const form = {
      onsiteId: record.id,
      mineName,
      startDate,
      endDate,
      personList: planPersonList,
      checkOrgName: department.name,
      corporationName: head?.name,
      hiddenAcindent: dangers.map(({ accidentContent }) => accidentContent).join('；'),
    }
    // One number per record and type. Opening an unsaved form again finds the number set aside the
    // first time and does not use up another.
    const place = `${record.id} ${writType}`
    writCodes[place] ??= nextCode(writType)
    return { record, writType, code: writCodes[place], createTime: now(), status: 0, form, dangers }
  }
  // Returns the very object that is in the list, so callers can go on filling it in.
  function addWrit(prepared: Omit<Writ, 'id'>) {
    const writ = { ...prepared, id: nextId() }
    writs = [writ, ...writs]
    return writ
  }
  // The form is spread first, so the writ's own id, status and number win over fields of the same
  // name that a client once sent. A writ that is only prepared has no id, which shows that it is
  // not stored yet.
  const formOf = ({ id, code, form, status, dangers, createTime, confirmTime }: Partial<Writ>) => ({
    ...form,
    confirmTime,
    id,
    status,
    createTime,
    handCode: code,
    accidentList: dangers,
  })
  /** All writs of a record that the mine gets to see; "1" waits for its word. */
  const issued = (record: SiteRecord) => [
    { id: record.id, writType: '4', writCode: record.onsiteCode, confirmStatus: record.confirmed ? '2' : '1' },
    ...writsOf(record)
      .filter(({ status }) => status > 0)
      .map(({ id, writType, code, confirmTime }) => ({
        id,
        writType,
        writCode: code,
        confirmStatus: confirmTime ? '2' : '1',
      })),
  ]
  // The outer call fixes the status: 0 saves, 1 generates. Both take the same body.
  const storeWrit =
    (status: number) =>
    ({ body }: Call) => {
      const { id, onsiteId = '', handType = '', accidentList: dangers } = body
      const store = (writ: Writ) => {
        // A generated writ is closed to both routes. Storing it again would overwrite the dangers,
        // on which the mine and the inspectors have been writing since.
        if (writ.status) return refuse('该文书已生成')
        Object.assign(writ, { form: body, status, dangers })
        return ok(writ.id)
      }
      // With an id the stored writ is changed. Without one a new writ is drawn up from the record
      // and filled at once; the client has to send the returned id next time, or it gets a second
      // writ.
      if (id) return find(writs, id, store)
      return find(records, onsiteId, (record) => store(addWrit(prepareWrit(record, String(handType)))))
    }

  /** Where each danger of an order stands. */
  const stateOf = ({ refuse: refused, rectifyMeasure }: Omit<Danger, 'id'>) => {
    if (refused) return refused === 'false' ? 'accepted' : 'refused'
    return rectifyMeasure ? 'waiting' : 'open'
  }
  const inState = ({ dangers }: Writ, state: string) => dangers.filter((danger) => stateOf(danger) === state)
  // The link is the order's id in the opinion's form. The newest opinion comes first.
  const opinionsOn = (order: Writ) =>
    writs.filter(({ writType, form }) => writType === '5' && form.decisionId === order.id)
  const isReviewed = (order: Writ) => opinionsOn(order).length > 0
  // Sorts the dangers of an order by state. A sample order with two remedies filed and one danger
  // untouched has two under `acceptAccidentList` and one under `pendingAccidentList`. An opinion
  // can be built once each danger has a verdict, and a refusal counts as one.
  const reviewOf = (order: Writ) => ({
    mineName: order.record.mineName,
    decisionId: order.id,
    decisionCode: order.code,
    decisionDate: order.createTime,
    rectificationPeriod: order.form.rectificationPeriod,
    checkOrgName: department.name,
    personList: order.record.planPersonList,
    endAccidentList: inState(order, 'accepted'),
    refuseAccidentList: inState(order, 'refused'),
    acceptAccidentList: inState(order, 'waiting'),
    pendingAccidentList: inState(order, 'open'),
    passRecord: inState(order, 'accepted'),
    refuseRecord: inState(order, 'refused'),
    canBuildReexaminie: order.dangers.every((danger) => danger.refuse),
    reexaminieAllDtos: opinionsOn(order).map(({ id, code }) => ({ reexamineId: id, reexamineCode: code })),
  })
  const orderOf = (opinion: Writ) => writs.find(({ id }) => id === opinion.form.decisionId) as Writ

  // The id may be that of a writ or of a record. A writ is looked for first; a bare record is
  // printed under the title of type 4 with its own number.
  const document = ({ query }: Call) => {
    const writ = writs.find(({ id }) => id === query('id'))
    const record = writ?.record ?? records.find(({ id }) => id === query('id'))
    if (!record) return refuse('没有该文书')
    return docx([
      TITLES[writ?.writType ?? '4'] ?? '',
      writ?.code ?? record.onsiteCode,
      `被检查单位：${record.mineName}`,
    ])
  }

  // Without faults the answer is "0" and the list is empty, so `dangersOf` takes nothing from it.
  const item = (groupId: string, itemContent: string, found: [string, string][], finder: string): Item => ({
    groupId,
    itemContent,
    actuality: found.length ? '1' : '0',
    slenCheckUpOnsiteItems: found.map(([question, hiddenTrouble]) => ({
      question,
      hiddenTrouble,
      questionSite: '1201 采煤工作面',
      itemType: '2',
      itemDomain: '1',
      discovererName: finder,
      itemFile: '',
    })),
  })

  // What sample and earlier records have in common. Callers add the id, the number and the items;
  // the head's fields are undefined if the mine has none.
  function recordAt(mine: Mine, day: string, team: Past['members']) {
    const head = headOf(mine)
    return {
      status: 1,
      mineCode: mine.code,
      mineName: mine.name,
      address: mine.address,
      corporationName: head?.name,
      duty: head?.duty,
      phone: head?.phone,
      checkOrgName: department.name,
      startDate: `${day} 00:00:00`,
      endDate: `${day} 02:00:00`,
      planPersonList: team.map(({ id, name }) => ({ userId: id, userName: name })),
    }
  }

  /** An order, whose dangers the mine has filed as put right but for one. */
  function sampleOrder(mine: Mine) {
    const record: SiteRecord = {
      ...recordAt(mine, now().slice(0, 10), people.filter(isOfGroup)),
      id: nextId(),
      onsiteCode: nextCode('4'),
      planItemList: [
        item('1021', '采掘工作面风量是否满足要求', [['回风巷风量不足', '1']], '何志强'),
        item(
          '1031',
          '井下电气设备有无失爆',
          [
            ['3 号开关失爆', '0'],
            ['电缆悬挂不规范', '0'],
          ],
          '唐雪',
        ),
        item('1022', '瓦斯检查制度是否落实', [], ''),
      ],
    }
    records = [record, ...records]
    // The three faults above become three dangers, numbered 1 to 3 in the order of the items; the
    // last item has none to add.
    const order = addWrit(prepareWrit(record, '2'))
    Object.assign(order, { status: 1 })
    // A negative count goes forward, so the period ends six days from now.
    Object.assign(order.form, ordered, { rectificationPeriod: `${daysBefore(now().slice(0, 10), -6)} 18:00:00` })
    // Dangers 1 and 2 get a remedy and are waiting for a verdict. The third, the cable, stays
    // open.
    for (const danger of order.dangers.slice(0, 2)) {
      Object.assign(danger, {
        rectifyMeasure: '已更换并复检合格',
        deptName: '机电科',
        accomplisherName: '王大勇',
        accomplishTime: now(),
      })
    }
    return order
  }

  /** What the inspectors found when they came back. */
  function review(order: Writ, form: Writ['form'], confirmTime?: string, createTime = now()) {
    const { record } = order
    // The number comes with the form, where the client has it from the prepared review.
    const [id, code] = [nextId(), String(form.docNum)]
    // An opinion is generated at once and has no saved stage. Its list of dangers is empty because
    // verdicts are kept on those of the order.
    const opinion = { id, record, writType: '5', code, createTime, confirmTime, status: 1, form, dangers: [] }
    writs = [opinion, ...writs]
    // The next one gets another number.
    order.reviewCode = undefined
    return id
  }

  /** Ends an inspection well: all is put right, reviewed, and confirmed by the mine. */
  function sampleReview(order: Writ) {
    // Record, order and opinion are confirmed one by one, as the mine's list counts an inspection
    // as done when no paper waits for its word.
    order.record.confirmed = true
    order.confirmTime = now()
    for (const danger of order.dangers)
      Object.assign(danger, { refuse: 'false', reexamineUser: '何志强', reexamineTime: now() })
    review(order, { decisionId: order.id, docNum: nextCode('5'), opinion: '隐患已全部整改到位' }, now())
  }

  /** Draws up the writs of an earlier inspection, once somebody asks for them. */
  function file({ id, groupId, mine, day, members, code, found, reviewed, opinion }: Past) {
    // The same inspection may be handed in by many searches; without this check each would add its
    // papers again.
    if (records.some((record) => record.id === id)) return
    const record: SiteRecord = {
      ...recordAt(mine, day, members),
      id,
      groupId,
      confirmed: true,
      onsiteCode: code.replace(SHORT[2] ?? '', SHORT[4] ?? ''),
      planItemList: [
        item(
          '1021',
          '采掘工作面',
          found.map(({ accidentContent, hiddenTrouble }) => [accidentContent, hiddenTrouble]),
          members[0]?.name ?? '',
        ),
      ],
    }
    // Goes to the end, behind the current records, and its `groupId` hides it from `current`.
    records = [...records, record]
    // Nothing found means no order: the record is then the whole inspection.
    if (!found.length) return
    // Has to come before `prepareWrit`, which keeps a number that it finds here. Otherwise the
    // order would take a fresh one and push on the count of the current orders.
    writCodes[`${id} 2`] = code
    // The spread carries the moment of the search and a saved status; both are replaced with those
    // of the inspection's own day.
    const order = addWrit({ ...prepareWrit(record, '2'), status: 1, createTime: `${day} 16:00:00` })
    Object.assign(order.form, ordered)
    order.confirmTime = order.createTime
    // Without a review the order stays confirmed, with its dangers open.
    if (!reviewed) return
    for (const danger of order.dangers)
      Object.assign(danger, { rectifyMeasure: '已整改', refuse: 'false', reexamineTime: reviewed })
    const docNum = code.replace(SHORT[2] ?? '', SHORT[5] ?? '')
    // The day of the review serves both as the time of the opinion and as that of the mine's
    // confirmation.
    review(order, { decisionId: order.id, docNum, opinion }, reviewed, reviewed)
  }

  // Picks the first and the fourth mine. These calls run while the instance is being built, so
  // they must stay below the constants that they use, such as `item` and `addWrit`.
  const [underReview, , , reviewed] = mines
  if (reviewed) sampleReview(sampleOrder(reviewed))
  if (underReview) sampleOrder(underReview)

  /** Every writ that was generated, the newest first: of one group with its earlier ones, or all current ones. */
  function documents(groupId = '') {
    // Whoever writes in the app belongs to the department.
    const isAsked = (record: SiteRecord) => (groupId ? (record.groupId ?? department.id) === groupId : !record.groupId)
    // Records are papers too, of type 4, and are added below as rows beside the writs.
    const own = records.filter((record) => record.status > 0 && isAsked(record))
    return [
      ...writs
        .filter(({ status, record }) => status > 0 && isAsked(record))
        .map(({ id, writType, code, record, createTime, status }) => ({
          id,
          writType,
          writCode: code,
          mineName: record.mineName,
          createTime,
          status,
        })),
      ...own.map(({ id, onsiteCode, mineName, startDate, status }) => ({
        id,
        writType: '4',
        writCode: onsiteCode,
        mineName,
        createTime: startDate,
        status,
      })),
    ].sort((one, other) => other.createTime.localeCompare(one.createTime))
  }

  // The inspectors' routes. The table of the mines takes its two file routes from here, so it has
  // to be built first.
  const inspector: ServiceTable = {
    'GET /vx-slen-c/slenCheckUpOnsite/slenCheckUpOnsitePage': (call) =>
      page(
        call,
        current().map((record) => ({ ...record, members: names(record) })),
      ),
    'POST /vx-slen-c/slenCheckUpOnsite/addSlenCheckUpOnsite': ({ body }) => {
      const sent = body as unknown as SiteRecord
      if (!sent.mineCode) return refuse('请选择被检查单位')
      // Saving makes the record a draft, whatever status was sent; the submit route raises it to
      // 1. A missing id means a new record.
      const record = { ...sent, id: sent.id ?? nextId(), status: 0 }
      records = [record, ...records.filter(({ id }) => id !== record.id)]
      return ok(record.id)
    },
    'GET /vx-slen-c/slenCheckUpOnsite/submiteSlenCheckUpOnsite': ({ query }) =>
      find(records, query('id'), (record) => {
        // Changed in place, since a copy would cut the tie to writs that hold this object.
        record.status = 1
        return ok(record.id)
      }),
    'GET /vx-slen-c/slenCheckUpOnsite/delAddEdSlenCheckUpOnsite': ({ query }) =>
      find(records, query('id'), (record) => {
        record.status = 0
        // The writs carry dangers copied from the record as it was, so reopening it drops them.
        // Their numbers stay set aside: an order drawn up again gets the same one.
        writs = writs.filter((writ) => writ.record !== record)
        return ok()
      }),
    'GET /vx-slen-c/slenCheckUpOnsite/getOnsiteBookPage': (call) => {
      const { query } = call
      const hasOpinion = (record: SiteRecord) => writsOf(record, '5').length > 0
      // An empty filter lets all records through, because any text includes the empty one. The
      // review filter works alike on the words "true" and "false".
      const found = current().filter(
        (record) =>
          record.status > 0 &&
          record.mineCode.includes(query('mineCode')) &&
          record.onsiteCode.includes(query('onsiteCode')) &&
          isWithin(record.startDate, query('startDate'), query('endDate')) &&
          String(hasOpinion(record)).includes(query('reexamined')),
      )
      return page(
        call,
        found.map((record) => ({ ...record, members: names(record), reexamineed: hasOpinion(record) ? '1' : '0' })),
      )
    },
    'GET /vx-slen-c/slenCheckUpOnsite/getBooksByOnsite': ({ query }) =>
      find(records, query('onsiteId'), (record) => {
        // The flags below count generated writs alone, while `decisionId` names the newest order
        // even if it is just saved.
        const generated = writsOf(record).filter(({ status }) => status > 0)
        const has = (wanted: string) => generated.some(({ writType }) => writType === wanted)
        return ok({
          ...record,
          nameList: names(record),
          decisionId: writsOf(record, '2')[0]?.id,
          checkUpPlan: scheme(record.planId ?? '') ?? null,
          writVoList: issued(record),
          hasZL: has('2'),
          hasXC: has('1'),
          hasFC: has('5'),
        })
      }),
    'POST /vx-slen-c/slenCheckUpOnsite/getWritPage': (call) => {
      const {
        writType: types = [],
        writCode = '',
        startTime = '',
        endTime: end = '',
        orgId = '',
      } = call.body as unknown as {
        writType: string[]
        writCode?: string
        startTime?: string
        endTime?: string
        orgId?: string
      }
      // The overview that counts a group's day asks from that day to the next.
      const endTime = orgId && startTime && end === daysBefore(startTime, -1) ? startTime : end
      // Earlier inspections must be filed before the search below, which looks in the stored
      // lists. An open end reaches to today. Asking twice is harmless, as `file` passes over those
      // already there.
      if (orgId) past(orgId, startTime, endTime || now().slice(0, 10)).forEach(file)
      // An empty list of types asks for all of them.
      const found = documents(orgId).filter(
        (row) =>
          (!types.length || types.includes(row.writType)) &&
          row.writCode.includes(writCode) &&
          isWithin(row.createTime, startTime, endTime),
      )
      return page(call, found)
    },
    'GET /vx-slen-c/slenCheckUpOnsite/getEditCheckUpOnsite/:id': ({ param }) => find(records, param('id'), ok),
    'GET /vx-slen-c/slenCheckUpOnsite/:id': ({ param }) => find(records, param('id'), ok),
    'DELETE /vx-slen-c/slenCheckUpOnsite/:id': ({ param }) =>
      find(records, param('id'), (record) => {
        records = records.filter((other) => other !== record)
        return ok()
      }),

    'GET /vx-slen-c/slenHandlingDecision/getHandCode': () => ok(nextCode('4')),
    'GET /vx-slen-c/slenHandlingDecision/addSlenHandDec': ({ query }) =>
      find(records, query('id'), (record) =>
        ok(formOf(writsOf(record, query('handType'))[0] ?? prepareWrit(record, query('handType')))),
      ),
    'GET /vx-slen-c/slenHandlingDecision/getSlenHdById': ({ query }) =>
      find(writs, query('id'), (writ) => ok(formOf(writ))),
    'POST /vx-slen-c/slenHandlingDecision/addSlenOnsiteHandlingDecision': storeWrit(0),
    'POST /vx-slen-c/slenHandlingDecision/submitSlenOnsite': storeWrit(1),
    'GET /vx-slen-c/freemarker/checkHandling': document,
    'GET /vx-slen-c/freemarker/checkHand': document,
    'GET /vx-slen-c/freemarker/checkOnsite': document,
    'GET /vx-slen-c/freemarker/reeaxmine': document,

    'GET /vx-slen-c/slenReexamineInfo/getApprovalReexaminie': (call) => {
      // "true" asks for orders that have an opinion; other values ask for those that still need
      // one.
      const reviewed = call.query('type') === 'true'
      const orders = currentWrits().filter((writ) => writ.writType === '2' && isReviewed(writ) === reviewed)
      return page(
        call,
        orders.map(({ id, code, createTime, record }) => ({
          id,
          handCode: code,
          createTime,
          mineName: record.mineName,
          nameList: names(record),
        })),
      )
    },
    'GET /vx-slen-c/slenReexamineInfo/getInitReexaminie': ({ query }) =>
      find(writs, query('decisionId'), (order) => {
        // The number is set aside on the first request and returned again on later ones, until
        // `review` clears it. Opening the page three times thus uses up one number.
        order.reviewCode ??= nextCode('5')
        return ok({ ...reviewOf(order), docNum: order.reviewCode })
      }),
    'GET /vx-slen-c/slenReexamineInfo/getReexaminieCompleteInfo': ({ query }) =>
      find(writs, query('handlingId'), (order) => {
        // The newest opinion, or undefined before the first; number, opinion and time are then
        // left undefined.
        const [last] = opinionsOn(order)
        return ok({ ...reviewOf(order), docNum: last?.code, opinion: last?.form.opinion, createTime: last?.createTime })
      }),
    'GET /vx-slen-c/slenReexamineInfo/getReexaminieDetail': ({ query }) =>
      find(writs, query('reexaminieId'), (opinion) =>
        ok({ ...reviewOf(orderOf(opinion)), ...opinion.form, createTime: opinion.createTime }),
      ),
    'POST /vx-slen-c/slenReexamineInfo/submitSlenReexamineInfo': ({ body }) =>
      find(writs, String(body.decisionId), (order) => ok(review(order, body))),
    'POST /vx-slen-c/slenReexamineRecord/confirmAccident': ({ body }) =>
      find(
        writs.flatMap(({ dangers }) => dangers),
        String(body.accidentId),
        (danger) => {
          // Renamed, because `refuse` is also the function that answers with an error.
          const { refuse: refused, reexamineUser, remark } = body
          // The verdict is added to what the mine filed, and the measure stays. It is the verdict
          // that moves the danger out of waiting.
          Object.assign(danger, { refuse: refused, reexamineUser, reexamineTime: now(), remark })
          return ok()
        },
      ),
    'GET /vx-slen-c/slenReexamineInfo/getRectifyReportByID': ({ query }) => {
      // The id is that of a danger, so its order is found through the list it sits in. An unknown
      // id gives an empty list instead of a refusal.
      const order = writs.find(({ dangers }) => dangers.some(({ id }) => id === query('id')))
      const own = order?.dangers.filter(({ id }) => id === query('id')) ?? []
      return ok({
        items: own.map(({ accidentContent, rectifyMeasure, accomplishTime, accomplisherName }) => ({
          rectifyContent: accidentContent,
          rectifyMeasure,
          accomplishTime,
          accomplisherName,
        })),
        rectifyInfo: { rectifyCharger: order?.record.corporationName },
      })
    },

    'POST /vx-slen-c/slenFile/uploadFile': ({ body }) => {
      const id = nextId()
      const { file } = body as unknown as { file: File }
      // The path returned below contains this id, and the files route reads the map by it.
      files.set(id, file)
      return ok({ id, fileName: file.name, path: `/vx-slen-c/files/${id}` })
    },
    'GET /vx-slen-c/files/:id': anon(({ param }) => new Response(files.get(param('id')) ?? null)),

    'GET /Syn/SLENApi/LoadSlenItemQctualityList': ({ query }) => ({
      code: 200,
      data: query('itemIds')
        .split(',')
        .map((id) => ({
          id,
          question: `当日甲烷传感器报警 ${LASTED.length} 次，最长 ${Math.max(...LASTED)} 秒`,
        })),
    }),
    'GET /Syn/SLENApi/LoadHistoryAlarms': anon(() => ({
      code: 200,
      data: LASTED.map((seconds) => ({
        ss_transducer_type_name: '甲烷传感器',
        ss_alarm_stime: now(),
        ss_transducer_value: 1.06,
        ss_transducer_point: '1201 回风巷',
        ss_alarm_duration: seconds,
      })),
    })),
  }
  /** How far the dangers of a record's order have come, as the mine's list tells it. */
  function progressOf(record: SiteRecord) {
    // Gives undefined without dangers, "1" while at least one needs work by the mine, "2" when the
    // rest wait for a verdict, and "3" when all are accepted. The first match wins: two waiting
    // and one open give "1".
    const dangers = writsOf(record, '2').flatMap((order) => order.dangers)
    if (!dangers.length) return undefined
    if (dangers.some((danger) => ['open', 'refused'].includes(stateOf(danger)))) return '1'
    return dangers.some((danger) => stateOf(danger) === 'waiting') ? '2' : '3'
  }
  // Drafts and earlier inspections are not shown to the mine.
  const recordsOf = (mineCode: string) =>
    current().filter((record) => record.mineCode === mineCode && record.status > 0)
  // Done needs both: no paper waits for confirmation, and the dangers are accepted or there were
  // none. A confirmed record with an open danger is therefore not done.
  const isDone = (record: SiteRecord) =>
    issued(record).every(({ confirmStatus }) => confirmStatus !== '1') && !['1', '2'].includes(progressOf(record) ?? '')
  const dangerById = (id: string, run: (danger: Danger) => unknown) =>
    find(
      writs.flatMap(({ dangers }) => dangers),
      id,
      run,
    )

  // The mines' routes, working on the same lists as those above. Some paths occur in both tables.
  const mine: ServiceTable = {
    'GET /vx-slen-c/slenCheckUpMineOnsite/getOnsiteListMineSide': (call) => {
      // Type 2 asks for finished inspections, another value for the unfinished ones.
      const wanted = call.query('type') === '2'
      const own = recordsOf(call.user.org)
      return page(
        call,
        own
          .filter((record) => isDone(record) === wanted)
          .map((record) => ({
            id: record.id,
            onsiteCode: record.onsiteCode,
            createTime: record.startDate,
            members: names(record),
            confirmed: issued(record).some(({ confirmStatus }) => confirmStatus === '1') ? 0 : 1,
            reexamineed: progressOf(record),
          })),
      )
    },
    'GET /vx-slen-c/slenCheckUpMineOnsite/getBooksByOnsiteForMine': ({ query }) =>
      find(records, query('onsiteId'), (record) => {
        // Takes the newest order. Without one the spread below adds nothing, and the answer holds
        // the record's own fields and papers.
        const [order] = writsOf(record, '2')
        return ok({
          onsiteCode: record.onsiteCode,
          createTime: record.startDate,
          nameList: names(record),
          writVoList: issued(record),
          ...(order && reviewOf(order)),
        })
      }),
    'POST /vx-slen-c/slenCheckUpMineOnsite/submitApply': ({ body }) =>
      dangerById(String(body.decisionItemId), (danger) => {
        const { rectifyMeasure, deptName, accomplisherName, accomplishTime, itemFile } = body
        // Filing again clears an earlier refusal, which takes the danger from refused back to
        // waiting. The default text matters: with an empty measure `stateOf` would still call it
        // open.
        Object.assign(danger, {
          rectifyMeasure: rectifyMeasure || '已整改',
          deptName,
          accomplisherName,
          accomplishTime,
          itemFile,
          refuse: undefined,
        })
        return ok()
      }),
    'GET /vx-slen-c/slenCheckUpMineOnsite/rebackApply': ({ query }) =>
      dangerById(query('decisionItemId'), (danger) => {
        // Takes the remedy back, so that a danger without a verdict is open again. The other
        // fields that were filed remain.
        danger.rectifyMeasure = undefined
        return ok()
      }),
    'GET /vx-slen-c/mineRoleOperationAuth/getOperationAuth': ({ user }) => ok(mayReport(user)),
    'GET /vx-slen-c/slenCheckUpMineOnsite/confirmBook': ({ query }) => {
      // A book may be the record or one of its writs. Records are tried first, and an id found in
      // neither is refused by `find` below.
      const record = records.find(({ id }) => id === query('bookId'))
      if (record) {
        record.confirmed = true
        return ok()
      }
      return find(writs, query('bookId'), (writ) => {
        // The time itself is the mark: a writ that has one counts as confirmed in `issued`.
        writ.confirmTime = now()
        return ok()
      })
    },
    'GET /vx-slen-c/slenCheckUpOnsite/:id': ({ param }) => find(records, param('id'), ok),
    'GET /vx-slen-c/slenHandlingDecision/getSlenHdById': ({ query }) =>
      find(writs, query('id'), (writ) => ok(formOf(writ))),
    'GET /vx-slen-c/slenReexamineInfo/getReexaminieDetail': ({ query }) =>
      find(writs, query('reexaminieId'), (opinion) =>
        ok({ ...reviewOf(orderOf(opinion)), ...opinion.form, createTime: opinion.createTime }),
      ),
    'POST /vx-slen-c/slenFile/uploadFile': inspector['POST /vx-slen-c/slenFile/uploadFile'] ?? (() => refuse('')),
    'GET /vx-slen-c/files/:id': inspector['GET /vx-slen-c/files/:id'] ?? (() => refuse('')),
  }

  /** What an inspector's home counts. */
  const counts = () => [
    {
      busiType: 'P_BTN_FIELD_RECHECK',
      num: currentWrits().filter((writ) => writ.writType === '2' && !isReviewed(writ)).length,
    },
    { busiType: 'P_BTN_DOC_GENERATED', num: documents().length },
  ]

  /** What a mine's home counts: writs that it has to confirm, dangers to put right, and those that it has. */
  function tasksAt(mineCode: string) {
    const own = recordsOf(mineCode)
    const dangers = own.flatMap((record) => writsOf(record, '2')).flatMap((order) => order.dangers)
    // Refused dangers count as open, since the mine has to act again. The others, waiting or
    // accepted, are done from its side: of three with one untouched, one is open and two are done.
    const open = dangers.filter((danger) => ['open', 'refused'].includes(stateOf(danger))).length
    return {
      WRIT: own.flatMap(issued).filter(({ confirmStatus }) => confirmStatus === '1').length,
      DANGER: open,
      DANGER_DONE: dangers.length - open,
    }
  }

  /** What each inspection found, with the writ that names it and what became of it. */
  const findings = () =>
    current()
      .filter(({ status }) => status > 0)
      .map((record) => {
        // The newest order supplies number, dangers and opinion. Without an order they come from
        // the record: its own number, and the faults as noted on site, which have no id yet.
        const [order] = writsOf(record, '2')
        return {
          ...record,
          code: order?.code ?? record.onsiteCode,
          isConfirmed: issued(record).every(({ confirmStatus }) => confirmStatus === '2'),
          dangers: (order?.dangers ?? dangersOf(record)).map((danger) => ({ ...danger, state: stateOf(danger) })),
          opinion: order && opinionsOn(order)[0]?.form.opinion,
        }
      })
  // These functions close over the same lists, so the counts follow each call to a route. `file`
  // is handed out as well, for callers that hold an earlier inspection.
  return { inspector, mine, counts, tasksAt, findings, file }
}
export type Inspections = ReturnType<typeof createInspections>
