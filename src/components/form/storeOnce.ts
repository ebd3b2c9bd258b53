import { isUnanswered } from '@/common/failure'
import type { Doubt } from '@/common/storage/drafts'

/** How to store something that must not be there twice. */
export interface Trial<Id> {
  /**
   * The ids of what this try would leave behind: all rows like it, or the one record under its key, if that is the
   * user's. What was to be deleted counts, under its own id, once it is gone.
   */
  look: () => Promise<Id[]>
  /** Where a key of its own tells the record from all others, nothing like it can have been there before. */
  hasOwnKey?: boolean
  /** Stores it, over the earlier version if there is one, and answers its id where the service tells it. */
  send: (stored?: Id) => Promise<Id | undefined>
  /**
   * For services that can't change a stored one: what was edited since is a new one, or the user reads that his earlier
   * version stands, and is led to it.
   */
  edited?: 'anew' | ((stored: Id) => Promise<never>)
}

/**
 * Sends a `version` of something, unless an earlier try whose answer got lost has stored it. What is known of such a try
 * lies in `kept`, and is written down before each request: the app may end in the middle of it.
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
  // Without an answer nobody knows, and nothing is sent.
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
    // A refusal answers its own try, not the one before.
    if (!isUnanswered(error)) remember(isFirst ? undefined : last)
    throw error
  }
}
