import { isLoggedOut } from '../session'

/**
 * Sends the decisions on a record, so that none counts twice. A decision whose answer got lost may have arrived all the
 * same: the next one waits until `isDecided` has answered, and is not sent if the record is decided on.
 *
 * Answers with the failure where the record is decided on in spite of it, by this user or by somebody else.
 */
export function decideOnce(isDecided: () => Promise<boolean>) {
  let failure: unknown
  return async (send: () => Promise<unknown>) => {
    if (failure && (await isDecided())) return failure
    try {
      await send()
      failure = undefined
    } catch (error) {
      failure = error
      if (isLoggedOut(error) || !(await isDecided().catch(() => false))) throw error
    }
    return failure
  }
}
