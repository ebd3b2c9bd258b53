/** Codes may come as numbers. */
type Code = string | number

export interface County {
  countyCode: Code
  countyName?: string | null
}
export interface City {
  cityCode: Code
  cityName?: string | null
  countys?: County[] | null
}
export interface Province {
  provCode: Code
  provName?: string | null
  citys?: City[] | null
}

/** The insurance record of the signed-in user: who he is to the insurers, and the regions that he works for. */
export interface ZovUserInfo {
  userRoleCode?: Code
  realname?: string | null
  phone?: Code | null
  mineId?: Code | null
  orgCode?: Code | null
  orgName?: string | null
  /** How far down his regions reach: 0 for the nation, 3 for a county. */
  depth?: Code
  onLineRegion?: Province[] | null
}

const roles = {
  insurer: ['30', '35', '40'],
  /** An organisation whose experts serve the mines. */
  firm: ['60'],
  expert: ['65'],
  mine: ['50', '70'],
}
export type Role = keyof typeof roles

/** What the user is to the insurers, if anything. */
export const roleOf = ({ userRoleCode }: ZovUserInfo) =>
  (Object.keys(roles) as Role[]).find((role) => roles[role].includes(String(userRoleCode)))

export const hasRecord = (user: ZovUserInfo) => Object.keys(user).length > 0
