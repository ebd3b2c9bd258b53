import { useRoute } from 'vue-router'
import { dbLocal } from '@/common/storage/moduleDb'
import { YYGL } from '../module'

/** The item that a screen was opened with, or else the one opened last. */
export function useOpenedItem() {
  const { id } = useRoute().query
  if (id) dbLocal(YYGL).dbSet('qid', String(id))
  return dbLocal(YYGL).dbGet<string>('qid') ?? ''
}
