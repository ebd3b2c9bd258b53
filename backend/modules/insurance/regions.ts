import { areas, authority, type Mine, type Person, serviceFirm } from '../../world'

export const PROVINCE = { provCode: '530000', provName: authority.province }
export const CITY = { cityCode: '530900', cityName: authority.city }
export const counties = areas.map(({ id, text }, index) => ({
  id,
  countyCode: String(530921 + index),
  countyName: text,
}))
export const countyOf = ({ area }: Mine) => counties.find(({ id }) => id === area)

/** Whether a mine lies in the region that a request names by the codes of its parts. */
export function isIn(mine: Mine, query: (name: string) => string) {
  const names = (field: string, code = '') => !query(field) || query(field).split(',').includes(code)
  return (
    names('provList', PROVINCE.provCode) &&
    names('cityList', CITY.cityCode) &&
    names('countyList', countyOf(mine)?.countyCode)
  )
}

/** An authority watches like an insurer; the firm has a manager and its experts. */
function roleOf({ org, duty }: Person, mine?: Mine) {
  if (mine) return '50'
  if (org !== serviceFirm.code) return '30'
  return duty.includes('经理') ? '60' : '65'
}

/** What the insurance service knows of a user. */
export function insuranceUser(user: Person, mine?: Mine) {
  const countys = mine ? [countyOf(mine)] : counties
  const citys = [{ ...CITY, countys: countys.map((county) => ({ ...county, id: undefined })) }]
  const neighbour = {
    cityCode: '530500',
    cityName: '临江市',
    countys: [{ countyCode: '530521', countyName: '白水县' }],
  }
  return {
    userRoleCode: roleOf(user, mine),
    realname: mine?.shortName ?? user.name,
    phone: user.phone,
    mineId: mine?.code,
    orgCode: user.org,
    orgName: user.org === serviceFirm.code ? serviceFirm.name : authority.name,
    depth: mine ? 3 : 1,
    onLineRegion: [{ ...PROVINCE, citys: mine ? citys : [...citys, neighbour] }],
  }
}
