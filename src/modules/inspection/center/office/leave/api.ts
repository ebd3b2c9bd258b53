/*
 * Holds the calls for leave and the shapes of their answers: applying and searching one's own
 * applications, deciding on those of others, and counting who was at work or away. The counts come
 * first as totals, then as the persons behind one category, then as one person's month. Calls made
 * while somebody types can be told to stay quiet.
 */
import { path } from '@/common/request/service'
import { type PageOf, slenc } from '../../api'
import { slencClockInApi } from '../signIn/api'

export interface LeaveApplication {
  leaveType: number
  startTime: string
  endTime: string
  /** In whole hours. */
  durationTime?: number
  cause: string
  /** The pictures, as JSON text. */
  files?: string
}

export interface Leave extends LeaveApplication {
  id: string
  userName: string
  deptName?: string | null
  createTime: string
  /**
   * Number or text, so the status tables look it up as text: 0 is refused, 1 and 2 wait for a
   * decision, 999 is granted.
   */
  status: string | number
}

/** How many persons were at work, and away for each reason. */
export interface AttendanceCounts {
  /**
   * Typed as numbers, but attendanceOf parses each one, because it also has to cope with text and
   * null.
   */
  allCount: number
  normal: number
  personalAffairs: number
  sickLeave: number
  goOut: number
  interior: number
}

export interface CountedPerson {
  userId: string
  userName: string
  deptName?: string
}

export interface PersonMonth {
  slenClockInList?: { clockInDate: string; clockInTime: string; locationName?: string }[] | null
  /**
   * Compare `leaveType` as text: both '1' and 2 have to be understood.
   */
  slenLeaveList?: { startTime: string; leaveType: string | number }[] | null
}

interface CategoryQuery {
  /** The reason; empty for all. */
  type: string
  time: string
  name: string
}

export const slencLeaveApi = {
  attenceSubmit: (application: LeaveApplication) => slenc.post(path`/vx-slen-c/slenLeave/addSlenLeave`, application),
  /** `quietly` is for searching while somebody types: a loading toast would disturb him. */
  attenceMeList: (search: { leaveType: string; cause: string }, quietly = false) =>
    slenc.get<PageOf<Leave> | null>(path`/vx-slen-c/slenLeave/slenLeavePage`, search, { doLoading: !quietly }),

  approvelist: (page: { current: number; size: number; type: string }) =>
    slenc.get<PageOf<Leave>>(path`/vx-slen-c/slenLeave/getLeavepproveAPage`, page),
  approveDetail: (id: string) => slenc.get<Leave>(path`/vx-slen-c/slenLeave/${id}`),
  // The decision goes out by GET, and `type` is the text "true" or "false", not a boolean.
  approveSubmit: (decision: { relevanceId: string; approvalOpinion: string; type: 'true' | 'false' }) =>
    slenc.get(path`/vx-slen-c/slenLeave/submiteLeave`, decision),

  /** Of a day (`type` 1), or of the month that begins on it (2). */
  approveMonth: (time: string, type?: 1 | 2) =>
    slenc.get<AttendanceCounts>(path`/vx-slen-c/slenLeave/slenLeaveCalculate`, { time, type }),
  slenLeaveMonth: (query: CategoryQuery, quietly: boolean) =>
    slenc.get<CountedPerson[] | null>(path`/vx-slen-c/slenLeave/slenLeaveMonth`, query, { doLoading: !quietly }),
  slenLeaveDay: (query: CategoryQuery, quietly: boolean) =>
    slenc.get<CountedPerson[] | null>(path`/vx-slen-c/slenLeave/slenLeaveDay`, query, { doLoading: !quietly }),
  slenLeavePerson: (userId: string, time: string) =>
    slenc.get<PersonMonth>(path`/vx-slen-c/slenLeave/slenLeavePerson`, { userId, time }),
  // Borrowed from the sign-in calls, with the second argument fixed at 1.
  getteamSlenClockInfo: (date: string) => slencClockInApi.getTeamSign(date, 1),
}
