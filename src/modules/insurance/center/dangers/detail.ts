import { figureOf } from '@/common/utils/figureOf'
import { isTrue } from '@/common/utils/isTrue'
import { bodyOf } from '@/modules/insurance/shared/answers'
import { type Danger, type DangerDetail, type Id, zovRiskApi } from '../api'

export type LoadedDanger = DangerDetail & { srvExpertDiagnose: Danger }

export async function loadDanger(id: Id) {
  const detail = await bodyOf(zovRiskApi.getMineDiagnosedDetail(id), '获取数据失败!')
  return detail?.srvExpertDiagnose ? (detail as LoadedDanger) : undefined
}

/** 1 says that the danger is gone, 0 that it is still there. */
export type Decision = 0 | 1

const times = ({ srvDiagnoseExpertInfoCount }: DangerDetail) => figureOf(srvDiagnoseExpertInfoCount) ?? 0

/** Whether a decision has reached the service, whatever became of its answer. */
export const isStored = (decision: Decision, before: LoadedDanger, now: LoadedDanger) =>
  decision ? now.srvExpertDiagnose.isResolve === '已核销' : times(now) > times(before)

export type Action = 'edit' | Decision | 'apply'

/** What the user may do with a danger now. */
export function actionsOf(role: string, { srvExpertDiagnose: danger, msg, state }: LoadedDanger): [Action, string][] {
  if (danger.isResolve !== '未核销') return []
  if (role === '50') return danger.mineIsResolve === '未整改' ? [['apply', '已整改完成，提交申请']] : []
  if (role !== '65') return []
  const edit: [Action, string][] = msg === '可以编辑' ? [['edit', '编辑']] : []
  const decisions: [Action, string][] = [
    [0, '隐患仍存在'],
    [1, '已整改'],
  ]
  return [...edit, ...(isTrue(state) ? decisions : [])]
}
