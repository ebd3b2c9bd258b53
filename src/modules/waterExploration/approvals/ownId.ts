import { contentOf } from '../answers'
import { tanshuiApi } from '../api'

const KEY = 'KEY_USERID'

/** The id by which the approval services know the user. It is forgotten with his session. */
export async function askOwnId() {
  const id = (await contentOf(tanshuiApi.getUserInfo()))?.userDTO?.id
  if ((id ?? '') === '') throw new Error('获取用户信息失败')
  try {
    localStorage.setItem(KEY, String(id))
  } catch (error) {
    console.error(error)
  }
  return String(id)
}

/** A message may open a record before the id has been asked for. */
export const ownId = async () => localStorage.getItem(KEY) || askOwnId()
