import { isUnanswered } from '@/common/failure'
import type { Doubt } from '@/common/storage/drafts'

/** How to store something that must not be there twice. */
export interface Trial<Id> {
  /**
   * The ids of the user's records like this one, as they are now. After a lost answer, one that was not there before the
   * first try is taken for the one that was sent. For a deletion: the id of the record, once that is gone.
   */
  look: () => Promise<Id[]>
  /** The record has a key that no other has, so nothing like it can have been there before. */
  hasOwnKey?: boolean
  /** Stores it, over the earlier version if there is one, and answers its id where the service tells it. */
  send: (stored?: Id) => Promise<Id | undefined>
  /**
   * For services that can't change a stored record. With 'anew', what was edited since is sent as a new one. A function
   * tells the user that his earlier version is stored, and leads him to it. Without either, `send` has to overwrite the
   * record whose id it gets.
   */
  edited?: 'anew' | ((stored: Id) => Promise<never>)
}

/**
 * Sends a `version` of something, unless an earlier try whose answer got lost has stored it. What is known of that try
 * is kept in `kept`, and written down before each request: the app may end in the middle of it.
 */
export async function storeOnce<Id extends string | number>(
  kept: { doubt?: Doubt },
  write: () => void,
  version: string,
  { look, hasOwnKey, send, edited }: Trial<Id>,
): Promise<Id | undefined> {
  function remember(doubt?: Doubt) {
    kept.doubt = doubt
    write()
  }
  const last = kept.doubt
  // Without an answer to this, nobody knows what is stored. It rejects then, and nothing is sent.
  const there = last || !hasOwnKey ? await look() : []
  const stored = last && there.find((id) => !last.before.includes(String(id)))
  if (stored !== undefined && version === last?.version) {
    remember()
    return stored
  }
  if (stored !== undefined && typeof edited === 'function') {
    remember()
    return edited(stored)
  }

  const isFirst = !last || (stored !== undefined && edited === 'anew')
  if (isFirst) remember({ version, before: there.map(String) })
  // Either version may be the one that arrives.
  else remember({ ...last, version: version === last.version ? version : '' })
  try {
    const id = await send(edited ? undefined : stored)
    remember()
    return id
  } catch (error) {
    // A refusal is an answer to this try, not to the one before.
    if (!isUnanswered(error)) remember(isFirst ? undefined : last)
    throw error
  }
}
