/*
 * Answers an authority's questions about the mines below it: counts by region, counts by
 * characteristic, and searches. row joins a mine's stored records with its own data, everyMine
 * pads the list in a large world, and rowsIn cuts it down to one area. The services then pass
 * those rows to count or found. Rows are built anew for each request, so changed records show up
 * at once. Two service tables are returned separately, and both work on the same rows.
 */
import { conditionOf } from '../../conditions'
import { byLetter } from '../../letters'
import { type Call, ok, page, type ServiceTable } from '../../service'
import { areasBelow, authority, type Mine, minesBelow, otherMine, type World } from '../../world'
import { tree } from './dictionaries'
import type { createRecords } from './records'

/** By what an authority counts its mines, and the field of their records that tells it. */
const models = [
  ['MINE_GAS_LEVEL', '瓦斯等级', 'csGasLevelCode'],
  ['ECONOMY_TYPE', '经济类型', 'csEconomicTypeCode'],
  ['PARENT_TYPE', '主管部门级别', 'csMineRelationTypeCode'],
  ['HYDROGEOLOGICAL_TYPE', '水文地质类型', 'csHydrologyTypeCode'],
  ['CORP_STATUS', '矿井状况', 'csMineStateCode'],
  ['COAL_MINE_TYPE', '煤矿类型', 'csMineTypeCode'],
  ['SECURITY_STANDARD_LEVEL', '标准化等级', 'csStandardLevelCode'],
  ['GRIME_EXPLOSIVE', '煤尘爆炸性', 'csExplosiveLevelCode'],
  ['MINE_FIRE', '煤层自燃倾向性', 'csPyrophorisityLevelCode'],
] as const
/**
 * Offered as a title beside the models but not one of them, since regions are counted by area and
 * not by a field of the record.
 */
const REGIONS = { dictCode: 'SUPERVISION_BRANCH', dictName: '区域统计' }
/**
 * Must equal the code that the dictionary gives to its first CORP_STATUS entry; otherwise no
 * producing mine is counted.
 */
const PRODUCING = 'CORP_STATUS_PRODUCE'

/**
 * Only the top level of a dictionary; an unknown code gives an empty list.
 */
const codesOf = (dictCode: string) => tree.find((dictionary) => dictionary.dictCode === dictCode)?.children ?? []
/**
 * Codes follow the place in the list: '1', '2', '3'. The names must match the insurance state in a
 * mine's conditions, because row finds the code by name.
 */
const insured = ['已投保', '未投保', '不在参保范围'].map((dictName, place) => ({ dictCode: `${place + 1}`, dictName }))

/** How many mines a large region has. */
const MANY = 2000

/** What an authority knows of its mines: summed up and listed from what they have told themselves. */
export function centerServices(world: World, { recordOf }: ReturnType<typeof createRecords>) {
  // Later fields win, so the mine's own code, name, address and position replace whatever the
  // stored records say about them.
  function row(mine: Mine) {
    const state = conditionOf(mine).insurance.insured
    return {
      ...recordOf('coalSummaryInfo', mine.code),
      ...recordOf('coalDisasterInfo', mine.code),
      ...recordOf('coalCorpBasic', mine.code),
      csOrgCode: mine.code,
      csMineCode: mine.code,
      csMineName: mine.name,
      csMineAddr: `${authority.province}${authority.city}${mine.address}`,
      csLongitude: String(mine.longitude),
      csLatitude: String(mine.latitude),
      csMineInsuredStateName: state,
      insuranceState: insured.find(({ dictName }) => dictName === state)?.dictCode,
    }
  }
  type Row = ReturnType<typeof row> & Record<string, unknown>

  /** A large region's other mines are like the known ones and lie beside them, under names of their own. */
  function everyMine(): Row[] {
    const known: Row[] = minesBelow(authority.id).map(row)
    // Known mines are repeated in turn up to MANY rows in all: with 3 known ones, index 4 copies
    // the second. Only the name is changed. The copy keeps csOrgCode, by which rowsIn places it in
    // the same area as its model.
    const others = Array.from({ length: world.large ? MANY - known.length : 0 }, (_, index) => ({
      ...(known[index % known.length] as Row),
      csMineName: otherMine(index),
    }))
    return [...known, ...others]
  }
  function rowsIn(area: string) {
    // An empty area means everything below the authority itself.
    const places = new Set(minesBelow(area || authority.id).map(({ code }) => code))
    return everyMine().filter(({ csOrgCode }) => places.has(csOrgCode))
  }

  // The query goes before the body, so the same helper serves GET and POST requests.
  const areaOf = ({ query, body }: Call) => String(query('logicOrgId') || body.logicOrgId || '')
  const count = (rows: Row[], field: string, code: string) =>
    rows.filter((mine) => String(mine[field] ?? '') === code).length

  /** The mines that a search finds. A filter without codes leaves out none. */
  function found({ body }: Call, rows: Row[]) {
    // Each of these fields can be searched by a list in the body named after it with an s:
    // csGasLevelCode by csGasLevelCodes. A mine must satisfy every list that has codes, and one
    // matching code is enough for each.
    const fields = [...models.map(([, , field]) => field), 'csCoalClassCode', 'insuranceState']
    return rows
      .filter(({ csMineName }) => csMineName.includes(body.csMineName ?? ''))
      .filter((mine) =>
        fields.every((field) => {
          const codes = (body as Record<string, unknown>)[`${field}s`] as string[] | undefined
          return !codes?.length || codes.includes(String(mine[field]))
        }),
      )
  }

  const data: ServiceTable = {
    'GET /rozuze3/center/coal/basic/getTitle': () =>
      ok([REGIONS, ...models.map(([dictCode, dictName]) => ({ dictCode, dictName }))]),
    'GET /rozuze3/center/coal/basic/getRegionalStatisticsInfoVo': (call) => {
      // The mines themselves are needed beside the rows, because the network state is read from a
      // mine's conditions and is not a field of a row.
      const area = minesBelow(areaOf(call) || authority.id)
      const rows = rowsIn(areaOf(call))
      return ok({
        csMineCodeNum: rows.length,
        csMineIndexNum: count(rows, 'csMineStateCode', PRODUCING),
        networkingNum: area.filter((mine) => conditionOf(mine).network !== '02').length,
      })
    },
    'GET /rozuze3/center/coal/basic/getRegionalIndexInfoVoList': (call) => {
      // A model that is not in the list, such as SUPERVISION_BRANCH, falls back to the mine state,
      // so indexType is then read as a state code.
      const [, , field] = models.find(([code]) => code === call.query('modelType')) ?? ['', '', 'csMineStateCode']
      const below = areasBelow(areaOf(call) || authority.id)
      return ok({
        haveOrg: below.length > 0,
        indexInfoVo: below.map(({ id, text }) => {
          const rows = rowsIn(id)
          return {
            orgName: text,
            logicOrgId: id,
            csMineCodeNum: String(rows.length),
            csMineIndexNum: count(rows, field, call.query('indexType')),
          }
        }),
      })
    },
    'GET /rozuze3/center/coal/basic/getIndexInfoVoList': (call) => {
      // Here an unknown model falls back to the first one, the gas level. Its dictionary supplies
      // the list, so codes that no mine has are still listed with 0.
      const [code, , field] = models.find(([model]) => model === call.query('modelType')) ?? models[0]
      const rows = rowsIn(areaOf(call))
      return ok({
        haveOrg: areasBelow(areaOf(call) || authority.id).length > 0,
        indexInfoVo: codesOf(code).map(({ dictCode, dictName }) => ({
          indexName: dictName,
          indexNum: count(rows, field, dictCode),
          indexCode: dictCode,
        })),
      })
    },
    'POST /rozuze3/center/coal/basic/getCentCorpBasicPage': (call) => page(call, found(call, rowsIn(areaOf(call)))),
    'GET /rozuze3/center/coal/basic/getCentCoalModelInfoVoList': () => ok(tree),
  }

  // Keeps name, code, address and insurance state name, and through the second half of the pattern
  // csLongitude and csLatitude. The alternatives are separate: the ^ belongs to the first only,
  // the $ to the second.
  const inShort = (mine: Row) =>
    Object.fromEntries(Object.entries(mine).filter(([field]) => /^csMine(Name|Code|Addr|Insured)|itude$/.test(field)))
  // The same search as in data, but grouped by letter and shortened. The insurance dictionary is
  // added to the tree here because it is not among the stored dictionaries.
  const dossier: ServiceTable = {
    'GET /rozuze3/center/coal/basic/getCentCoalModelInfoVoListZov': () =>
      ok([...tree, { dictCode: 'ZOV_INSURANCE_STATE', dictName: '投保状态', children: insured }]),
    'POST /rozuze3/center/coal/basic/getRecordAllVo': (call) => {
      const groups = byLetter(found(call, rowsIn(areaOf(call))), ({ csMineName }) => csMineName)
      return ok(groups.map(({ title, list }) => ({ sortLetters: title, recordList: list.map(inShort) })))
    },
  }
  return { data, dossier }
}
