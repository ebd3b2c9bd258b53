/*
 * Runs requestThrough over an axios client of its own, whose adapter answers from registered
 * handlers, so headers, toasts and session checks work as for real calls without a network.
 */
import axios from 'axios'
import MockAdapter from 'axios-mock-adapter'
import { requestThrough } from './request'

const client = axios.create()

/** Answers `mockRequest` by handlers of the developer's own: `mock.onGet('/x').reply(...RequestUtil.responseSuccess([]))`. */
export const mock = new MockAdapter(client)
export const mockRequest = requestThrough(client)

type Reply = [status: number, body: { code: number; msg: string; data: unknown }]

export const RequestUtil = {
  response: (data: unknown = {}, msg = '', code = 0): Reply => [200, { code, msg, data }],
  responseSuccess: (data: unknown = {}, msg = '成功') => RequestUtil.response(data, msg, 0),
  // A refusal in the body still comes with status 200, so mockRequest resolves and its caller has
  // to look at the code.
  responseError: (data: unknown = {}, msg = '请求失败', code = 1) => RequestUtil.response(data, msg, code),
}
