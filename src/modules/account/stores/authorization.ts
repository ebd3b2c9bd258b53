/*
 * Joins the session's fields with the actions of the login, the password reset and the logout.
 * Each of these gets the same `store`, so they share their state through its fields.
 */
import { computed } from 'vue'
import { deleteDraftsOf } from '@/common/storage/drafts'
import { moduleStore } from '@/common/store/moduleStore'
import { logins } from './logins'
import { logout } from './logout'
import { passwordReset } from './passwordReset'
import { type LoginFunc, sessionFields } from './sessionFields'

/** The session of the signed-in user. */
export const useAuthorization = moduleStore('Authorization', sessionFields, (store) => {
  // The `?? ''` keeps a missing user from becoming the text 'undefined'.
  const userId = computed(() => String(store.userInfo.userDTO?.id ?? ''))

  return {
    mineCode: computed(() => store.mineInfo.mineCode),
    mineName: computed(() => store.mineInfo.mineName),
    userId,
    isLocked: computed(() => {
      // Only the first kind decides, and an empty list counts as PHONE_NUM. After a restart
      // ['FACE', 'PHONE_NUM'] is locked until the token is renewed and everything is loaded.
      const [kind = 'PHONE_NUM'] = store.loginFunc
      return kind !== 'PHONE_NUM' && !(store.tokenRefreshed && store.allUserInfoLoadFinished)
    }),

    ...logins(store),
    ...passwordReset(store),
    logout: (toLogin?: boolean) => logout(store, toLogin),

    /** By the user's own wish. Any other end of his session leaves him what he had not saved. */
    async signOut() {
      // Must come before the logout, which empties the user info that userId is derived from.
      deleteDraftsOf(userId.value)
      await logout(store, true)
    },

    // The newest kind goes first, where isLocked reads it.
    addLoginFunc(kind: LoginFunc) {
      if (!store.loginFunc.includes(kind)) store.SET_LOGIN_FUNC([kind, ...store.loginFunc])
    },

    // Keeps at least one kind, so the user is never left without a way to log in.
    removeLoginFunc(kind: LoginFunc) {
      if (store.loginFunc.length > 1) store.SET_LOGIN_FUNC(store.loginFunc.filter((listed) => listed !== kind))
    },
  }
})
