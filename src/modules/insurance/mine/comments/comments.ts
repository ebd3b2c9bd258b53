/*
 * Prepares the comments a mine writes on the experts of an order and finds the first gap in them.
 * commentsOn fills in who is rated and by whom and leaves scores at 0 and text empty; problemOf
 * takes just these values as missing, so the two must change together.
 */
import type { ZovUserInfo } from '@/modules/insurance/shared/user'
import type { ExpertComment } from '../api'

/** As much of an order as a comment needs. */
export interface CommentedOrder {
  uuid?: string | number
  servicePlanThirds?: { thirdCode?: string | number | null; thirdPartyOrg?: string | null }[] | null
}

/**
 * The order decides which gap is named first. The constant types let field index the scores of an
 * ExpertComment.
 */
export const ratings = [
  { field: 'serviceAttitudeScore', label: '服务态度：', name: '服务态度' },
  { field: 'serviceQualityScore', label: '服务质量：', name: '服务质量' },
  { field: 'serviceContentScore', label: '服务内容：', name: '服务内容' },
] as const

/** An empty comment for each expert. */
export const commentsOn = ({ uuid, servicePlanThirds }: CommentedOrder, user: ZovUserInfo): ExpertComment[] =>
  (servicePlanThirds ?? []).map(({ thirdCode, thirdPartyOrg }) => ({
    expertId: String(thirdCode ?? ''),
    expertName: thirdPartyOrg ?? '',
    serviceId: String(uuid ?? ''),
    corpId: String(user.mineId ?? ''),
    corpName: user.realname ?? '',
    serviceAttitudeScore: 0,
    serviceQualityScore: 0,
    serviceContentScore: 0,
    serviceContent: '',
  }))

/** What is still missing, expert by expert; empty when nothing is. */
export function problemOf(comments: ExpertComment[]) {
  for (const comment of comments) {
    // A score of 0 means not yet rated, so 0 can't be given as a rating.
    const rating = ratings.find(({ field }) => !comment[field])
    if (rating) return `请对${comment.expertName}的${rating.name}进行评分`
    if (!comment.serviceContent) return `请填写${comment.expertName}的服务感受`
  }
  return ''
}
