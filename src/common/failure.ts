import type { AxiosError } from 'axios'
import { LoggedOut } from './session'

/** An error with words of its own. Web views before version 93 drop a `cause` that is given to the constructor. */
export const failure = (text: string, cause: unknown): Error => Object.assign(new Error(text), { cause })

/** Gives a failed call the words that its user understands: `call.catch(saying('加载失败'))`. */
export const saying = (text: string) => (cause: unknown) => {
  throw failure(text, cause)
}

const REQUEST_TIMEOUT = 408

/**
 * Whether nobody can tell if the service has done what it was asked: no answer came, or none that it gave itself, or the
 * session had ended by then. A refusal is an answer.
 */
export function isUnanswered(error: unknown): boolean {
  if (!(error instanceof Error)) return false
  const { isAxiosError, response, cause } = error as AxiosError
  if (isAxiosError) return !response || response.status >= 500 || response.status === REQUEST_TIMEOUT
  return error instanceof LoggedOut || isUnanswered(cause)
}
