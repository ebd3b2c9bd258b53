import { toast } from '../toast'
import { listOf } from './unwrap'

/** Dictionaries load unseen; that one is missing is still worth a word, since choices will lack it. */
export const readDictionary = <Row>(call: Parameters<typeof listOf<Row>>[0]) =>
  listOf(call).catch((error) => {
    toast.hint(error)
    throw error
  })
