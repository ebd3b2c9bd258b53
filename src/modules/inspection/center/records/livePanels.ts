/*
 * Turns a mine's live data into cards, with one panel for each supported tag of a check item. The
 * caller looks up the tag, which may give undefined, and calls load with the mine's code and the
 * day of the inspection. load asks the service, checks the answer and maps each entry to a card. A
 * refusal throws, so an empty list means that the service had no entries. Alarms and shifts need
 * the day, while the other two panels ignore it.
 */
import { listOf } from '@/common/request/unwrap'
import { dateFormat } from '@/common/utils/dateFormat'
import { isTrue } from '@/common/utils/isTrue'
import { momentOf } from '@/common/utils/momentOf'
import { type MineLeader, type SpecialWorker, slencOnsiteApi } from '../recordApi'

export interface LiveCard {
  title: string
  mark?: { text: string; colour?: string }
  rows: [label: string, value: string | number][]
}

interface Panel {
  title: string
  /** The heading says how many there are. */
  counts?: boolean
  /** Every entry shows all it has. */
  unfolded?: boolean
  load: (mineCode: string, day: string) => Promise<LiveCard[]>
}

const GOOD = 'var(--good)'
const BAD = 'var(--danger)'

/** These services answer 200 for success. A refusal has no reason, and must not look like "no alarms". */
const entriesOf = <Row>(call: Parameters<typeof listOf<Row>>[0]) =>
  listOf(call, '加载信息失败', { success: 200, ownText: true })

/** Without the day of the inspection, the service would answer for another day. */
function dayOfInspection(day: string) {
  if (!day) throw new Error('请先选择开始时间')
  return day
}

/** The day may come as "/Date(1588561321007)/", which no browser reads. */
function leaderCertificate({ ps_person_dutyname: name, ps_person_dutydate: day }: MineLeader) {
  // A name without a day stands alone, and a day without a name gives an empty text.
  if (!name || !day) return name ?? ''
  const moment = momentOf(day)
  // A day that momentOf can't read is passed to dateFormat as it came, not as an invalid date.
  return `${name}（${dateFormat(Number.isNaN(moment.getTime()) ? day : moment, 'yyyy-MM-dd')}）`
}

/** A certificate that ends today is no longer good. The day may be followed by a time. */
function certificateOf({ ps_person_dutydateStr: ends }: SpecialWorker, now = Date.now()) {
  if (!ends) return { text: '无证', colour: BAD }
  // "2026/3/5 0:00:00" gives 2026, 3 and 5, and the numbers of the time are dropped. A text
  // without digits falls back to a year long past and so reads as expired.
  const [year = 0, month = 1, day = 1] = (ends.match(/\d+/g) ?? []).map(Number)
  // Months count from 0 here. The midnight that begins the last day is compared with now, so a
  // certificate until 5 March is good through the fourth and expired from the first moment of the
  // fifth.
  return new Date(year, month - 1, day).getTime() > now
    ? { text: '合格', colour: GOOD }
    : { text: '证照过期', colour: 'var(--warn)' }
}

/** By the tag that a check item carries. */
export const livePanels: Record<string, Panel | undefined> = {
  '/Syn/SLENApi/LoadLeaderInfoLst': {
    title: '矿领导',
    load: async (mineCode) =>
      (await entriesOf(slencOnsiteApi.loadCheckItemDetailMineLeader(mineCode))).map((leader) => ({
        title: leader.ps_person_duty,
        mark: { text: leader.ps_person_name },
        rows: [
          ['性别', leader.ps_person_sex],
          ['学历', leader.ps_person_edu],
          ['工作地点', leader.ps_work_place],
          ['证照', leaderCertificate(leader)],
        ],
      })),
  },
  '/Syn/SLENApi/LoadHistoryAlarms': {
    title: '报警信息',
    counts: true,
    unfolded: true,
    // A missing day throws before the request is made. As load is async, the caller gets this as a
    // rejection.
    load: async (mineCode, day) =>
      (await entriesOf(slencOnsiteApi.loadCheckItemDetailAlarm(mineCode, dayOfInspection(day)))).map((alarm) => ({
        title: alarm.ss_transducer_type_name,
        mark: { text: alarm.ss_alarm_stime },
        rows: [
          ['监测数值：', alarm.ss_transducer_value],
          ['地址：', alarm.ss_transducer_point],
          ['报警持续时间：', `${alarm.ss_alarm_duration ?? '--'}s`],
        ],
      })),
  },
  '/Person/Persons/LoadPersons': {
    title: '带班领导信息',
    load: async (mineCode, day) => {
      const call = slencOnsiteApi.loadCheckItemDetailSupervisorLeader(mineCode, dayOfInspection(day))
      const { data: shifts } = await call
      // This answer has no code to check, so being a list is its only sign of success.
      if (!Array.isArray(shifts)) throw new Error('加载信息失败')
      // All leaders of a shift share its card, with five rows for each: two leaders give ten rows.
      // A shift without a list of leaders has no rows.
      return shifts.map((shift) => ({
        title: `${shift.enter_date ?? ''} ${shift.ss_class_name ?? ''}`,
        mark: isTrue(shift.is_exist_leader)
          ? { text: '有领导带班', colour: GOOD }
          : { text: '无领导带班', colour: BAD },
        rows: (shift.HisLeaderInMineList ?? []).flatMap((leader): LiveCard['rows'] => [
          [leader.ps_person_name, leader.ps_person_post],
          ['人员卡编号', leader.ps_person_card],
          ['入井时间', leader.ps_mine_entertime],
          ['出井时间', leader.ps_mine_outtime],
          ['下井时长', leader.ps_enter_duration],
        ]),
      }))
    },
  },
  '/Syn/SLENApi/LoadRealSpecexpLst': {
    title: '特种作业人员信息',
    unfolded: true,
    load: async (mineCode) =>
      (await entriesOf(slencOnsiteApi.loadCheckItemDetailSpecialWorker(mineCode))).map((worker) => {
        // The day is shown as the service wrote it. Without it the row is left out, and the mark
        // reads 无证.
        const ends = worker.ps_person_dutydateStr
        const certificate: LiveCard['rows'] = ends ? [['证照', `${worker.ps_person_dutyname ?? ''}（${ends}）`]] : []
        return {
          title: worker.ps_person_name,
          mark: certificateOf(worker),
          rows: [
            ['岗位', worker.ps_person_post],
            ['区域班组', worker.ps_person_dept],
            ['卡号', worker.ps_person_card],
            ['职务', worker.ps_person_duty],
            ...certificate,
          ],
        }
      }),
  },
}
