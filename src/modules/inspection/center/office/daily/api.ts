import { type Bare, path } from '@/common/request/service'
import type { Figure } from '@/modules/inspection/shared/reportRecords'
import { type PageOf, slenc } from '../../api'

/** How far the reports of one kind have been confirmed, with the reports behind each count. */
export interface Confirmed {
  shouldConfirmed?: Figure
  haveConfirmed?: Figure
  noConfirmed?: Figure
  haveConfirmedPushId?: (string | number)[] | null
  noConfirmedPushId?: (string | number)[] | null
}

export interface CheckedMine {
  mineCode: string
  mineName: string
  todayFindProblemCount?: Figure
  todayReexamineProblemCount?: Figure
  existingProblemsCount?: Figure
  signMineInfoDto?: { shiftLeader?: string | null } | null
  specialReportConfirmsInfoDto?: {
    /** When the mine was last checked before. */
    lastTimeDate?: string | null
    minePersonnel?: Confirmed | null
    device?: Confirmed | null
    mining?: Confirmed | null
  } | null
}

/** What a group did on a day. The answer is null for a day on which it did nothing. */
export interface DayReport {
  signInfoDto?: { normal?: Figure; goOut?: Figure; inWork?: Figure; takeLeave?: Figure } | null
  checkMineInfoDtos?: CheckedMine[] | null
}

export interface DayAttendance {
  inMinePerson?: string | null
  downholeMinePerson?: string | null
  clockInUserDtos?:
    | {
        userName: string
        position?: string | null
        mineName?: string | null
        clockInTime?: string | null
        locationName?: string | null
        positioningCard?: string | null
        wellRoute?: string | null
      }[]
    | null
}

export interface Problem {
  /** "1" is major. */
  hiddenTrouble?: string | number | null
  createTime?: string | number | null
  handCode?: string | null
  accidentContent?: string | null
  /** What the inspectors said at the re-check. */
  opinion?: string | null
}

/** The tables in a mine's report of one day: shifts underground, detonators, powder, heading faces or coal faces. */
export type ReportTable = 'peopleInfo' | 'tubeInfos' | 'fireInfos' | 'pickWFaces' | 'digWfaces'
export type ReportRow = Record<string, Figure | undefined>
export type MineReport = { reportDate?: string | null } & { [Table in ReportTable]?: ReportRow[] | null }

interface GroupDay {
  date: string
  deptId: string
}

const reports = (to: ReturnType<typeof path>) => (pids: string) => slenc.get<MineReport[] | null>(to, { pids })
const problems = (to: ReturnType<typeof path>) => (query: object) => slenc.get<PageOf<Problem> | null>(to, query)

export const slencDailyReportApi = {
  index: (day: GroupDay) => slenc.get<DayReport | null>(path`/vx-slen-c/report/dayReport`, day),
  signInfo: (day: GroupDay) => slenc.get<DayAttendance | null>(path`/vx-slen-c/report/signInfo`, day),
  /**
   * The day as a document, or a refusal. This may take long, so only the viewer shows progress and failures: somebody
   * who leaves meanwhile isn't disturbed.
   */
  pdf: (day: { signDate: string; deptId: string }) =>
    slenc.get<Bare<ArrayBuffer>>(path`/vx-slen-c/pdf/export`, day, {
      responseType: 'arraybuffer',
      doLoading: false,
      silent: true,
      timeout: 60_000,
    }),

  minePersonnel: reports(path`/vx-slen-c/report/minePersonnel`),
  device: reports(path`/vx-slen-c/report/device`),
  mining: reports(path`/vx-slen-c/report/mining`),

  findProblem: (search: object) => slenc.post<PageOf<Problem> | null>(path`/vx-slen-c/report/findProblem`, search),
  getFindQuestionByDate: problems(path`/vx-slen-c/slenCheckUpOnsite/getFindQuestionByDate`),
  getReexamineQuestionByDate: problems(path`/vx-slen-c/slenHandlingDecision/getReexamineQuestionByDate`),
}
