/*
 * Holds the dictionaries of mine characteristics and translates between their codes and names. The
 * compact table is expanded once, at loading, into tree, which is served to clients, and then
 * flattened into entries, which is used for lookups. dictionaryOf links a record's field to its
 * dictionary, and several fields may share one. coded turns names into codes, and namesOf works
 * the other way to put names beside stored codes; both go through translate.
 */
import { ok, type ServiceTable } from '../../service'

/** A name alone, or one with others below it. "name=CODE" gives it a code that other services know. */
type Named = string | [name: string, below: string[]]

/**
 * Splits at every single space, so a name that contains a space has to be written as an array
 * element instead.
 */
const words = (text: string) => text.split(' ')

/** Entries are numbered by their place, as mines have stored them: new ones go to the end. */
const dictionaries: Record<string, [name: string, entries: Named[]]> = {
  COAL_CLASS: ['煤矿分类', words('井工煤矿 露天煤矿')],
  COAL_MINE_TYPE: ['煤矿类型', words('生产矿井 新建矿井 改扩建矿井 资源整合矿井')],
  ECONOMY_TYPE: ['经济类型', words('国有重点 国有地方 集体 私营 股份制')],
  AFFILIATE_GROUP: ['所属集团', words('云岭能源投资集团 安川煤业集团 无')],
  SUPERVISION_BRANCH: ['监察机构', words('云岭局安川监察执法处 云岭局临江监察执法处')],
  PARENT_TYPE: ['政府监管部门', words('省级监管 市级监管 县级监管')],
  XKZ_STATUS: ['许可证状态', words('有效 暂扣 过期 注销')],
  SECURITY_STANDARD_LEVEL: ['安全生产标准化等级', words('一级 二级 三级 未达标')],
  CORP_STATUS: ['矿井状况', words('正常生产=CORP_STATUS_PRODUCE 正常建设 停产 停建 关闭')],
  MINE_SCALE: ['矿井规模', words('大型 中型 小型')],
  MINE_MINETYPE: ['开采类型', words('井工开采 露天开采')],
  MINE_MINESTYLE: ['开拓方式', words('立井 斜井 平硐 综合')],
  MAIN_VENTILATION_MODE: ['通风方式', words('中央并列式 中央分列式 对角式 混合式 U型 Y型')],
  MAIN_TRANSPORT_MODE: ['运输方式', words('带式输送机 轨道运输 无轨胶轮车')],
  POWER_STYLE: ['供电方式', words('双回路 单回路')],
  MINE_TUNNELSUPPORTSTYLE: ['支护方式', words('锚网索 U型钢 砌碹 液压支架 裸体')],
  MINE_GATHERSTYLE: ['采煤工艺', [['综采', words('综采一次采全高 综采放顶煤 综采分层')], '普采', '炮采']],
  DRIVE_STYLE: ['掘进工艺', words('综掘 炮掘机装 炮掘人工装')],
  DISASTER_TYPE: ['主要灾害类型', words('瓦斯 水害 火灾 煤尘 顶板 冲击地压')],
  MINE_GAS_LEVEL: ['瓦斯等级', words('低瓦斯 高瓦斯 煤与瓦斯突出')],
  MINE_FIRE: ['自然倾向性', words('容易自燃 自燃 不易自燃')],
  GRIME_EXPLOSIVE: ['煤尘爆炸性', words('有爆炸性 无爆炸性')],
  MINE_GEOLOGICAL_: ['地质类型', ['简单', '中等', ['复杂', words('构造复杂 煤层不稳定 水文复杂')], '极复杂']],
  GROUND_PRESSURE: ['冲击倾向性', words('无 弱 强')],
  HYDROGEOLOGICAL_TYPE: ['水文地质类型', words('简单 中等 复杂 极复杂')],
  WATER_DAMAGE_TYPE: ['水害类型', words('地表水 老空水 顶板水 底板水 断层水')],
  SHIGU_TYPE: ['事故类型', ['顶板', ['瓦斯', words('瓦斯爆炸 煤与瓦斯突出 瓦斯窒息')], '机电', '运输', '水害', '火灾']],
  SAFETY_SYSTEM_TYPE: ['子系统类型', words('安全监控 人员定位 通信联络 压风自救 供水施救 工业视频')],
  LICENSE_TYPE: ['证照类型', words('营业执照 采矿许可证 安全生产许可证 矿长安全资格证')],
  PAPER_TYPE: ['图纸类型', words('采掘工程平面图 通风系统图 井上下对照图 避灾路线图')],
  CONSTRUCT_UNIT: ['施工单位', words('营业执照 资质证书 安全生产许可证 项目经理证')],
  SUPERVISION_UNIT: ['监理单位', words('营业执照 资质证书')],
}

/**
 * children is null, not an empty list, for an entry with nothing below it.
 */
interface Entry {
  dictCode: string
  dictName: string
  children: Entry[] | null
}

/** An entry with others below it has a code that no other dictionary knows. */
const entriesOf = (dictionary: string, named: Named[], prefix = ''): Entry[] =>
  named.map((entry, index) => {
    // Without "=" the code is the prefix and the place counted from 1. A given code still uses up
    // its place: in CORP_STATUS the first entry is CORP_STATUS_PRODUCE and the second is '2', not
    // '1'.
    if (typeof entry === 'string') {
      const [dictName = '', dictCode = `${prefix}${index + 1}`] = entry.split('=')
      return { dictCode, dictName, children: null }
    }
    const [dictName, below] = entry
    // In MINE_GATHERSTYLE the first entry has others below it and becomes MINE_GATHERSTYLE_1, its
    // first child MINE_GATHERSTYLE_1_1, while the plain second entry is just '2'. Giving a plain
    // entry children therefore changes its code, and records stored with the old one no longer
    // find it.
    const dictCode = `${dictionary}_${index + 1}`
    return { dictCode, dictName, children: entriesOf(dictCode, below, `${dictCode}_`) }
  })

/**
 * Keeps the order in which the dictionaries are written above, which is also the order clients
 * receive.
 */
export const tree = Object.entries(dictionaries).map(([dictCode, [dictName, named]]) => ({
  dictCode,
  dictName,
  children: entriesOf(dictCode, named),
}))

/**
 * Goes depth first, each entry before those below it, so that a code or name is found at whatever
 * level it stands.
 */
const allOf = (entries: Entry[]): Entry[] => entries.flatMap((entry) => [entry, ...allOf(entry.children ?? [])])
/**
 * Built from tree, so it has to come after it. Codes such as '1' occur in many dictionaries, which
 * is why the entries are kept apart by dictionary and not in one common map.
 */
const entries = new Map(tree.map(({ dictCode, children }) => [dictCode, allOf(children)]))

/** Which dictionary a stored code is from. */
const dictionaryOf: Record<string, string> = {
  csCoalClassCode: 'COAL_CLASS',
  csMineTypeCode: 'COAL_MINE_TYPE',
  csEconomicTypeCode: 'ECONOMY_TYPE',
  csAffiliateGroupCode: 'AFFILIATE_GROUP',
  csMonitorAgencyCode: 'SUPERVISION_BRANCH',
  csMineRelationTypeCode: 'PARENT_TYPE',
  csXkzStatusCode: 'XKZ_STATUS',
  csStandardLevelCode: 'SECURITY_STANDARD_LEVEL',
  csMineStateCode: 'CORP_STATUS',
  csMineClassCode: 'MINE_SCALE',
  csDigTypeCode: 'MINE_MINETYPE',
  csDevelopTypeCode: 'MINE_MINESTYLE',
  csVentilationMehtodCode: 'MAIN_VENTILATION_MODE',
  csMineVentilatestyleCode: 'MAIN_VENTILATION_MODE',
  csTransmitTypeCode: 'MAIN_TRANSPORT_MODE',
  csPowerTypeCode: 'POWER_STYLE',
  csMineTunnelsupportstyleCode: 'MINE_TUNNELSUPPORTSTYLE',
  csMineGatherstyleCode: 'MINE_GATHERSTYLE',
  csMineDrivestyleCode: 'DRIVE_STYLE',
  csGeohazardTypeCode: 'DISASTER_TYPE',
  csGasLevelCode: 'MINE_GAS_LEVEL',
  csPyrophorisityLevelCode: 'MINE_FIRE',
  csExplosiveLevelCode: 'GRIME_EXPLOSIVE',
  csGeologyTypeCode: 'MINE_GEOLOGICAL_',
  csRockburstCode: 'GROUND_PRESSURE',
  csHydrologyTypeCode: 'HYDROGEOLOGICAL_TYPE',
  csFloodTypeCode: 'WATER_DAMAGE_TYPE',
  csLastAccidentTypeCode: 'SHIGU_TYPE',
  csHismaxAccidentTypeCode: 'SHIGU_TYPE',
  csSubsystemTypeCode: 'SAFETY_SYSTEM_TYPE',
  csLicenseTypeCode: 'LICENSE_TYPE',
  csDrawingTypeCode: 'PAPER_TYPE',
}

/** One or several codes become names, or the other way round; what the dictionary lacks stays as it is. */
function translate(field: string, value: unknown, from: 'dictCode' | 'dictName', to: 'dictCode' | 'dictName') {
  // A field without a dictionary gives undefined here, and its value goes back untouched, whatever
  // its type. Numbers are left alone even in fields that have one.
  const known = entries.get(dictionaryOf[field] ?? '')
  if (!known || typeof value === 'number') return value
  // In a field with a dictionary, null and undefined become an empty text. Several values are
  // separated by commas: for csGeohazardTypeCode, '瓦斯,水害' becomes '1,2' and is joined with commas
  // again.
  const parts = String(value ?? '').split(',')
  // The first match wins, so names must be unique within a dictionary, nested entries included,
  // for a name to come back from its code unchanged. A part that is not found is kept, so
  // translating what is already coded does no harm unless a code equals some name.
  return parts.map((part) => known.find((entry) => entry[from] === part)?.[to] ?? part).join()
}

/** Sample records are written with names. */
export const coded = (values: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(values).map(([field, value]) => [field, translate(field, value, 'dictName', 'dictCode')]),
  )

/** The names that the service tells beside the codes: `csGasLevelName` to `csGasLevelCode`. */
export const namesOf = (values: Record<string, unknown>) =>
  Object.fromEntries(
    Object.keys(dictionaryOf)
      .filter((field) => field in values)
      .map((field) => [
        field.replace(/Code$/, 'Name'),
        translate(field, String(values[field] ?? ''), 'dictCode', 'dictName'),
      ]),
  )

/**
 * Searches nested entries too. Undefined if the group or the category is unknown.
 */
export const nameOfCategory = (group: string, category: string) =>
  entries.get(group)?.find(({ dictCode }) => dictCode === category)?.dictName

/**
 * The first service sends all dictionaries. The second sends only the entries of one, without its
 * own code and name, and succeeds without data when the code is unknown.
 */
export const dictionaryServices: ServiceTable = {
  'GET /enterprisee-services/dict/initDict/findTreeInitDict': () => ok(tree),
  'GET /enterprisee-services/dict/initDict/getInitDictByCode': ({ query }) =>
    ok(tree.find(({ dictCode }) => dictCode === query('dictCode'))?.children),
}
