import { figureOf } from '@/common/utils/figureOf'
import type { Figure } from '../../api'

export interface Rating {
  score?: Figure
  grade?: Figure
}

const grades: Record<string, string | undefined> = { 1: '低', 2: '中', 3: '高', 4: '极高' }

/** How an insurer rates a mine; nobody may take a missing answer for a good one. */
export const ratingText = (rating?: Rating | null) =>
  `${rating ? (grades[String(rating.grade)] ?? '未知') : '--'} ${figureOf(rating?.score) ?? '--'}分`
