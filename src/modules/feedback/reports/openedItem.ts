import { useRoute } from 'vue-router'
import { dbLocal } from '@/common/storage/moduleDb'
import { feedback } from '../module'

/** The item that a screen was opened with, or else the one opened last. */
export function useOpenedItem() {
  const { id } = useRoute().query
  if (id) dbLocal(feedback).dbSet('qid', String(id))
  return dbLocal(feedback).dbGet<string>('qid') ?? ''
}
