/*
 * Splits a group's members by whether they have signed in, and turns one member's sign-ins into
 * the facts of a card. A null, missing or empty list counts as not signed in.
 */
import type { SignInFacts } from '../SignInCard.vue'
import type { SignedPerson } from '../signIn/api'

export const FAILED = '获取组内打卡信息失败'

export const hasSigned = ({ userClockIns }: SignedPerson) => Boolean(userClockIns?.length)

export const bySignIn = (persons: SignedPerson[]) => ({
  signed: persons.filter(hasSigned),
  unsigned: persons.filter((person) => !hasSigned(person)),
})

/** When and where somebody signed in last, and how often. */
export function lastSignIn({ userName, userClockIns }: SignedPerson, right?: string): SignInFacts {
  // The first entry is taken as the latest, so the list has to come newest first.
  const [last] = userClockIns ?? []
  return {
    title: last?.userName ?? userName,
    right,
    rows: [
      ['签到时间：', last?.createTime ?? last?.clockInTime],
      ['签到次数：', `今日已签到${userClockIns?.length}次`],
      ['签到地点：', last?.locationName],
    ],
  }
}
