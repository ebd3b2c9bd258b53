/*
 * Supplies the list of parent enterprises, padded with generated ones for a large world and sorted
 * by Chinese name.
 */
import { PLACES } from '../../world'

/** The enterprises that a mine may belong to. */
export const parents = [
  { csOrgCode: 'QY0001', csEnterpriseName: '安川煤业集团有限公司' },
  { csOrgCode: 'QY0002', csEnterpriseName: '青石县宏远煤业有限公司' },
  { csOrgCode: 'QY0003', csEnterpriseName: '云岭能源投资集团有限公司' },
  { csOrgCode: 'QY0004', csEnterpriseName: '云岭矿业开发（集团）有限责任公司' },
  { csOrgCode: 'QY0005', csEnterpriseName: '河湾县新源煤业有限公司' },
]

/**
 * The total, with the fixed parents included.
 */
const MANY = 3000
const TRADES = ['矿业', '煤业', '能源', '煤电']

export function enterprisesOf(large: boolean) {
  // Generated codes start at QY1001, clear of the fixed ones, and the running number keeps names
  // distinct even when place and trade repeat.
  const others = Array.from({ length: large ? MANY - parents.length : 0 }, (_, index) => ({
    csOrgCode: `QY${String(index + 1001)}`,
    csEnterpriseName: `${PLACES[index % PLACES.length]}${TRADES[index % 4]}第${index + 1}有限公司`,
  }))
  return [...parents, ...others].sort((one, other) => one.csEnterpriseName.localeCompare(other.csEnterpriseName, 'zh'))
}
