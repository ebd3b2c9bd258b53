import axios, { AxiosError, type AxiosInstance, type AxiosRequestConfig, type AxiosResponse } from 'axios'
import { loadingHere } from '../loadingHere'
import { router } from '../router/router'
import { currentSession, LoggedOut } from '../session'
import { toast } from '../toast'
import { LogUtil } from '../utils/logUtil'
import { longNumbersAsText } from '../utils/longNumbers'
import { ParamUtil } from '../utils/paramUtil'

/** The body of nearly every service answer: `code` 0 is success, otherwise `msg` is the reason. */
export interface ResponseEnvelope<T = unknown> {
  code: number
  msg?: string
  data: T
}

export interface RequestOptions
  extends Pick<
    AxiosRequestConfig,
    'url' | 'method' | 'params' | 'data' | 'headers' | 'responseType' | 'onUploadProgress' | 'signal'
  > {
  /** Show a loading toast while the request runs. */
  doLoading?: boolean
  loadingMsg?: string
  /** Send no access token. */
  anon?: boolean
  /** For services outside the platform: they learn neither user nor mine, and the screen alone says how it went. */
  plain?: boolean
  /** In milliseconds. */
  timeout?: number
  /** For polls, whose failure the user need not know: the next one tries again. */
  silent?: boolean
  /** A refusal of this request says nothing about the session. */
  keepSession?: boolean
}

const PLAIN: RequestOptions = { anon: true, keepSession: true, doLoading: false, silent: true }
const TIMEOUT = 20_000
const LOADING_TIME = 20_000
const SLOW = 1000

export const httpStatusMessages: Record<number, string> = {
  400: '请求错误',
  401: '请求未授权',
  403: '拒绝访问',
  404: '请求地址出错',
  405: '不支持的请求方式',
  408: '请求超时',
  500: '服务器内部错误',
  501: '服务未实现',
  502: '网关错误',
  503: '服务不可用',
  504: '网关超时',
  505: 'HTTP版本不受支持',
}

/** On these screens the user is about to sign in anyway, and is not sent elsewhere. */
const SIGN_IN_SCREENS = ['Login', 'login-authenticationPage']

let requests = 0

/** How many promises an answer may pass through before a screen asks for the next thing. */
const STEPS = 100

/**
 * Above 0 while a screen that the user has left goes on after an answer: what it asks for then belongs to that screen.
 * Promises follow each other without a pause, so no tap on the next screen can fall in between. With a timer one could.
 */
let goingOnAside = 0
async function goOnAside() {
  goingOnAside += 1
  for (let step = 0; step < STEPS; step++) await undefined
  goingOnAside -= 1
}

/**
 * Whether the user has left the screen that waits for an answer. A failure would then read like one of the next screen.
 */
function watchLeaving() {
  if (goingOnAside) return () => true
  const { path } = router.currentRoute.value
  return () => router.currentRoute.value.path !== path
}

function begin({ doLoading = true, ...options }: RequestOptions, isLeft: boolean) {
  const id = ++requests
  const start = Date.now()
  const closeLoading = doLoading && !isLeft ? loadingHere(options.loadingMsg, LOADING_TIME) : undefined
  return (error?: Error) => {
    closeLoading?.()
    const time = Date.now() - start
    if (time <= SLOW) return
    const outcome = error ? 'error occurred' : 'finished'
    const lines = [`id: ${id}`, `url: ${options.url}`, ...(error ? [`error: ${error.message}`] : [])]
    LogUtil.groupCollapsedLog(`🚗 request:${id} ${outcome} in ${time} ms`, lines)
  }
}

function prepare({ headers, data, ...options }: RequestOptions): AxiosRequestConfig {
  const session = currentSession()
  const sent: AxiosRequestConfig['headers'] = { ...headers }
  if (session?.accessToken && !options.anon) sent.Authorization = `Bearer ${session.accessToken}`
  if (session?.mineCode && !options.plain) sent.mineCode = session.mineCode
  const asForm = options.method?.toLowerCase() === 'post' && sent.serialize
  return {
    url: options.url,
    method: options.method,
    params: options.params,
    data: asForm ? ParamUtil.serialize(data) : data,
    headers: sent,
    responseType: options.responseType,
    onUploadProgress: options.onUploadProgress,
    signal: options.signal,
    timeout: options.timeout ?? TIMEOUT,
  }
}

/**
 * An error that is written to the console would show the token there, or a login's password. The next user of a shared
 * phone could read them.
 */
function forgetRequest(error: AxiosError) {
  for (const holder of [error, error.response ?? {}])
    for (const part of ['config', 'request', 'event']) Reflect.deleteProperty(holder, part)
}

function messageOfFailure({ message, code, response }: AxiosError) {
  if (message.includes('timeout') || code === 'ECONNABORTED') return '接口请求超时'
  if (response) return httpStatusMessages[response.status] ?? '未知错误'
  return message
}

/**
 * Ends the session in which the refused request was sent, and answers whether it did. A session that began later goes
 * on.
 */
async function endSession(refusedToken: string | undefined) {
  const session = currentSession()
  if (!refusedToken || session?.accessToken !== refusedToken) return false
  const route = String(router.currentRoute.value.name)
  await session.logout(!SIGN_IN_SCREENS.includes(route)).catch(console.error)
  return true
}

export function requestThrough(client: AxiosInstance) {
  return async <Body = unknown>(asked: RequestOptions): Promise<AxiosResponse<Body>> => {
    const options = asked.plain ? { ...PLAIN, ...asked } : asked
    const hasLeft = watchLeaving()
    const finish = begin(options, hasLeft())
    const token = currentSession()?.accessToken
    const outlivedSession = () => Boolean(token) && !options.anon && currentSession()?.accessToken !== token
    let answer: AxiosResponse<Body>
    try {
      answer = await client.request<Body>(prepare(options))
    } catch (reason) {
      const error = reason as AxiosError
      forgetRequest(error)
      error.message = messageOfFailure(error)
      finish(error)
      const endsSession = error.response?.status === 401 && !options.keepSession && (await endSession(token))
      const isLate = outlivedSession()
      // Even a poll says why the user has to sign in again; whatever its screen says after that must not cover it.
      const isGivenUp = axios.isCancel(reason)
      if (endsSession || !(options.silent || isLate || isGivenUp || hasLeft())) toast.fail(error)
      if (isLate) error.cause = new LoggedOut()
      if (hasLeft()) goOnAside()
      throw error
    }
    finish()
    // What one user asked for must not reach the stores once the next one may be signed in.
    if (outlivedSession()) throw new LoggedOut()
    if (hasLeft()) goOnAside()
    return answer
  }
}

export const client = axios.create({
  withCredentials: true,
  transformResponse: [
    (body: unknown) => (typeof body === 'string' ? longNumbersAsText(body) : body),
    ...[axios.defaults.transformResponse ?? []].flat(),
  ],
})
// Users read this reason, which the HTTP client gives in English.
client.interceptors.response.use(undefined, (error: AxiosError) => {
  if (error.code === AxiosError.ERR_NETWORK) error.message = '网络连接失败'
  throw error
})

/**
 * The one way to a service: the whole HTTP answer, or a rejection whose reason the user has then been shown, as long as he
 * is on the screen that asked. What changes something is sent by `useAction`, which tells him wherever he is.
 */
export const request = requestThrough(client)
