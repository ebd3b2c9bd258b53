/*
 * Fills the archive with example inspections, using the same addWrit and addOpinion steps as the
 * rest of the module. addSamples runs once at the start and leaves one mine with a finished review
 * and another with an order still in progress. addPast files a group's earlier inspections later,
 * on demand, marked with a groupId that keeps them off the current desks. In both cases the record
 * goes in first, then the order, then the opinion that refers to it.
 */
import { daysBefore } from '../../../clock'
import { department, headOf, type Mine, mines, people } from '../../../world'
import { isOfGroup } from '../office/groups'
import type { Archive, Danger, Item, SiteRecord, Writ } from './archive'
import { addOpinion } from './reviews'
import { addWrit } from './writs'

/** An earlier inspection, of which only the outcome is known. */
export interface Past {
  id: string
  groupId: string
  mine: Mine
  day: string
  members: { id: string; name: string }[]
  code: string
  /**
   * Left empty, addPast files the record alone, without an order.
   */
  found: Pick<Danger, 'accidentContent' | 'hiddenTrouble'>[]
  /** When the inspectors came back. */
  reviewed?: string
  /** What they said then. */
  opinion?: string
}

/** What a group writes into each of its orders. */
const ordered = {
  decisions: '限期整改，逾期不改的依法处理',
  reviewOrg: '云岭省人民政府,国家矿山应急管理部门',
  litigationOrg: '安川市人民法院',
  reexamineName: department.name,
}

/**
 * actuality follows from the findings: "1" with at least one, "0" with none.
 */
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

/**
 * Holds what current and past records share. The caller still has to add id, onsiteCode and
 * planItemList.
 */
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

/** An order of today. The mine has filed all of its dangers but one as put right. */
function addOrder(archive: Archive, mine: Mine) {
  const today = archive.now().slice(0, 10)
  const record: SiteRecord = {
    ...recordAt(mine, today, people.filter(isOfGroup)),
    id: archive.nextId(),
    onsiteCode: archive.nextCode('4'),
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
  archive.records = [record, ...archive.records]
  const order = addWrit(archive, record, '2')
  // ordersWith and documentsOf pass over a writ whose status is 0, so the order has to be marked
  // as generated.
  order.status = 1
  // A negative count goes forward: an order of the 4th runs until 18:00 on the 10th.
  Object.assign(order.form, ordered, { rectificationPeriod: `${daysBefore(today, -6)} 18:00:00` })
  // The items above hold one, two and no findings, three in all. The first two become waiting and
  // the third stays open, so the mine has something left to do.
  for (const danger of order.dangers.slice(0, 2)) {
    Object.assign(danger, {
      rectifyMeasure: '已更换并复检合格',
      deptName: '机电科',
      accomplisherName: '王大勇',
      accomplishTime: archive.now(),
    })
  }
  return order
}

/** Ends an inspection well: all is put right, reviewed, and confirmed by the mine. */
function finish(archive: Archive, order: Writ) {
  // Read once, so that confirmation, review and opinion bear the same time.
  const now = archive.now()
  order.record.confirmed = true
  order.confirmTime = now
  // The verdict alone settles the state, so the danger that addOrder left without a measure counts
  // as accepted too.
  for (const danger of order.dangers)
    Object.assign(danger, { refuse: 'false', reexamineUser: '何志强', reexamineTime: now })
  const form = { decisionId: order.id, docNum: archive.nextCode('5'), opinion: '隐患已全部整改到位' }
  addOpinion(archive, order, form, { confirmTime: now })
}

/** What is there when a server starts. */
export function addSamples(archive: Archive) {
  // Takes the first and the fourth mine, and skips one that does not exist. The finished one is
  // added first, so the order in progress ends up ahead of it in the list of records.
  const [underReview, , , reviewed] = mines
  if (reviewed) finish(archive, addOrder(archive, reviewed))
  if (underReview) addOrder(archive, underReview)
}

/** Draws up the writs of an earlier inspection, once somebody asks for them. */
export function addPast(archive: Archive, past: Past) {
  const { id, groupId, mine, day, members, code, found, reviewed, opinion } = past
  // Searches call this again for the same inspections, and this check keeps their writs from
  // doubling.
  if (archive.records.some((record) => record.id === id)) return
  const dangers = found.map(({ accidentContent, hiddenTrouble }): [string, string] => [accidentContent, hiddenTrouble])
  const record: SiteRecord = {
    ...recordAt(mine, day, members),
    id,
    groupId,
    confirmed: true,
    onsiteCode: code.replace('应急责改', '应急检记'),
    planItemList: [item('1021', '采掘工作面', dangers, members[0]?.name ?? '')],
  }
  // Appended at the end, behind the current records, whereas addOrder puts its new record in
  // front.
  archive.records = [...archive.records, record]
  if (!found.length) return

  // The past order already has a number. It is set aside under the record's id and type "2" before
  // addWrit is called.
  archive.writCodes[`${id} 2`] = code
  const order = addWrit(archive, record, '2')
  const createTime = `${day} 16:00:00`
  // The order is dated to the afternoon of its inspection day, so that a search by period finds it
  // there and not on the day somebody asked.
  Object.assign(order, { status: 1, createTime, confirmTime: createTime })
  Object.assign(order.form, ordered)
  if (!reviewed) return

  for (const danger of order.dangers)
    Object.assign(danger, { rectifyMeasure: '已整改', refuse: 'false', reexamineTime: reviewed })
  const form = { decisionId: order.id, docNum: code.replace('应急责改', '应急复查'), opinion }
  // The opinion keeps the order's number with only the kind of writ swapped in the text, and is
  // dated to the return visit instead of now.
  addOpinion(archive, order, form, { createTime: reviewed, confirmTime: reviewed })
}
