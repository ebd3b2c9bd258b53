import { APP_CONFIG } from '@/common/config/appConfig'
import { router } from '@/common/router/router'
import { dropCachedViews } from '@/common/router/viewCache'
import { DRAFTS } from '@/common/storage/drafts'
import { clearDB, type DbOwner, dbLocal } from '@/common/storage/moduleDb'
import { store as rootStore } from '@/common/store/store'
import { account } from '../module'
import { useAppConfig } from './appConfig'
import type { SessionFields } from './sessionFields'

/** What belongs to the phone. Each lock and each draft knows its user by itself. */
const OUTLIVES_LOGOUT: [owner: DbOwner, key: string][] = [
  [account, 'gesture'],
  [account, 'faceSecret'],
  [APP_CONFIG, 'registrationID'],
  [DRAFTS, 'list'],
]

/** Leaves nothing of this user to the next one, but the account name and what belongs to the phone. */
export function clearBeforeLogout(store: SessionFields) {
  const { username } = store.accountInfo
  const lasting = OUTLIVES_LOGOUT.map(([owner, key]) => ({ owner, key, value: dbLocal(owner).dbGet(key) }))
  rootStore.clear()
  clearDB('local')
  clearDB('session')
  rootStore.resetFields()
  dropCachedViews()
  for (const { owner, key, value } of lasting) if (value !== undefined) dbLocal(owner).dbSet(key, value)
  store.SET_ACCOUNT_INFO({ username })
  useAppConfig().loadPlatformConfig(true).catch(console.error)
}

export async function logout(store: SessionFields, toLogin = false) {
  clearBeforeLogout(store)
  if (!toLogin || router.currentRoute.value.name === 'Login') return
  await router.replace('/').catch(() => window.location.reload())
}
