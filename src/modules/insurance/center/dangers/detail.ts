import { isTrue } from '@/common/utils/isTrue'
import { bodyOf } from '@/modules/insurance/shared/answers'
import { type Danger, type DangerDetail, type Id, type Identification, zovRiskApi } from '../api'
import { useZarov } from '../store'

export type LoadedDanger = DangerDetail & { srvExpertDiagnose: Danger }

export async function loadDanger(id: Id) {
  const detail = await bodyOf(zovRiskApi.getMineDiagnosedDetail(id), '获取数据失败!')
  return detail?.srvExpertDiagnose ? (detail as LoadedDanger) : undefined
}

/** 1 says that the danger is gone, 0 that it is still there. */
export type Decision = 0 | 1

/** Whether the user himself has seen the danger: the service tells it by the name under which it knows him. */
export const isOwn = ({ expertName }: Identification) => expertName === useZarov().zov_userInfo.realname

/** One entry for each time that the record shows this decision of the user: he may have seen a danger often. */
export function tracesOf(decision: Decision, { srvExpertDiagnose, srvDiagnoseExpertInfos }: LoadedDanger) {
  if (decision) return srvExpertDiagnose.isResolve === '已核销' ? [0] : []
  return (srvDiagnoseExpertInfos ?? []).filter(isOwn).map((_, place) => place)
}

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
