import { AppInfoRepo, type EditionKey } from './editions'

export type MapService =
  | 'tileCache'
  | 'baiduTiles'
  | 'baiduImagery'
  | 'gaodeTiles'
  | 'gaodeImagery'
  | 'tianditu'
  | 'tiandituToken'
  | 'geoq'
  | 'amap'
  | 'amapKey'
  | 'routing'

/** What a deployment sets, so that one build serves any deployment. */
export interface Settings {
  edition: EditionKey
  /** Base URL of the configuration server; every other address comes from there. */
  skyGateHost: string
  /** Client id and secret at the login service of the platform, in Base64. */
  platformClientCredentials: string
  /** Client id and secret at the login service of the user centre, in Base64. */
  userCenterClientCredentials: string
  serviceHotline: string
  /** The region whose co-governance is shown: its label and division codes. */
  coGovernanceRegion: Record<'areaName' | 'provCode' | 'cityCode' | 'countyCode', string>
  coGovernanceContacts: { name: string; phone: string }[]
  /** The browser key of the outside map service; without one the app draws a map of its own. */
  mapKey: string
  /** The map service's page that shows the way to a mine. */
  directionUrl: string
  /** The map server that draws the mines' own plans; without one only the features over them are shown. */
  geoserverUrl: string
  /** Where the gas map begins, in degrees; without it, at the first roadway that it draws. */
  gasMapCentre?: Record<'latitude' | 'longitude', number>
  /** The code under which the map server draws the waters on the gas map; without it, the mine's own. */
  gasMapWaterOrg: string
  /** The seams of the gas map: their codes and what they are called. */
  gasMapSeams: Record<'mineLayer' | 'filename', string>[]
  /** Hosts and keys of the outside services that maps take tiles, places and routes from. */
  mapServices: Partial<Record<MapService, string>>
  /** The court that a new writ names unless the service does. */
  defaultLitigationOrg: string
  /** The two bodies of reconsideration that a new writ names unless the service does. */
  defaultReviewOrgs: string[]
  /** Opens the mines' live data to an inspection. */
  liveDataTicket: string
  /** Client id and secret at the service that checks the data of the mines, in Base64. Without them it isn't asked. */
  dataQualityCredentials: string
  /** Client id and secret at the service that watches the mines' machines, in Base64. */
  keyEquipmentCredentials: string
  /** The code of the province in which a service begins with the pledge of integrity; without one it begins so nowhere. */
  insuranceProvince: string
  /** The firm whose rules the experts promise to keep. */
  insuranceFirm: string
  /** Where a mine insures itself, on a computer. */
  insurancePortal: string
  /** The division codes of the region whose mines the list of risks shows. */
  insuranceRegion: Record<'provCode' | 'cityCode', string>
  /** The years that insurance lists and statistics offer; the last one is shown first. */
  insuranceYears: string[]
  /** Handed to the fingerprint plugin, which asks for some text to encrypt. */
  fingerprintPassword: string
}

const isText = (value: unknown) => typeof value === 'string'
const text = (value: unknown) => isText(value) && String(value).trim() !== ''

const isAddress = (value: unknown) => text(value) && /^https?:\/\/[^/]/.test(String(value))
const isRecordOfTexts = (value: unknown) =>
  Boolean(value) && typeof value === 'object' && !Array.isArray(value) && Object.values(value as object).every(isText)
const noRegion = { areaName: '', provCode: '', cityCode: '', countyCode: '' }
const hasTexts = (fields: string[]) => (value: unknown) =>
  fields.every((field) => isText((value as Record<string, unknown> | null)?.[field]))
const isWithin = (limit: number, value: unknown) => typeof value === 'number' && Math.abs(value) <= limit
const isPlace = (value: unknown) => {
  const { latitude, longitude } = (value ?? {}) as Record<string, unknown>
  return isWithin(90, latitude) && isWithin(180, longitude)
}
const isListOf = (fits: (value: unknown) => boolean) => (value: unknown) => Array.isArray(value) && value.every(fits)

const rules: Record<keyof Settings, { fits: (value: unknown) => boolean; wanted: string; unset?: unknown }> = {
  edition: {
    fits: (value) => Object.keys(AppInfoRepo).includes(String(value)),
    wanted: 'mine、center 或 tsz',
    unset: 'mine',
  },
  skyGateHost: { fits: isAddress, wanted: 'http(s) 地址' },
  platformClientCredentials: { fits: text, wanted: '文本' },
  userCenterClientCredentials: { fits: text, wanted: '文本' },
  serviceHotline: { fits: text, wanted: '电话号码' },
  coGovernanceRegion: {
    fits: hasTexts(Object.keys(noRegion)),
    wanted: '含 areaName、provCode、cityCode、countyCode 的记录',
    unset: noRegion,
  },
  coGovernanceContacts: { fits: isListOf(hasTexts(['name', 'phone'])), wanted: '含 name、phone 的列表', unset: [] },
  mapKey: { fits: isText, wanted: '文本', unset: '' },
  defaultLitigationOrg: { fits: isText, wanted: '文本', unset: '' },
  defaultReviewOrgs: { fits: isListOf(isText), wanted: '机构名称的列表', unset: [] },
  liveDataTicket: { fits: isText, wanted: '文本', unset: '' },
  dataQualityCredentials: { fits: isText, wanted: '文本', unset: '' },
  keyEquipmentCredentials: { fits: isText, wanted: '文本', unset: '' },
  directionUrl: { fits: isAddress, wanted: 'http(s) 地址', unset: 'https://api.map.baidu.com/direction' },
  geoserverUrl: { fits: (value) => value === '' || isAddress(value), wanted: 'http(s) 地址', unset: '' },
  gasMapCentre: {
    fits: (value) => value === undefined || isPlace(value),
    wanted: '含 latitude、longitude 的记录，以度为单位',
  },
  gasMapWaterOrg: { fits: isText, wanted: '文本', unset: '' },
  gasMapSeams: {
    fits: (value) => isListOf(hasTexts(['mineLayer', 'filename']))(value) && (value as object[]).length > 0,
    wanted: '含 mineLayer、filename 的列表，至少一项',
    unset: [{ mineLayer: 'ma00', filename: '3号煤层' }],
  },
  mapServices: { fits: isRecordOfTexts, wanted: '文本的记录', unset: {} },
  insuranceProvince: { fits: isText, wanted: '文本', unset: '' },
  insuranceFirm: { fits: isText, wanted: '文本', unset: '' },
  insurancePortal: { fits: isText, wanted: '文本', unset: '' },
  insuranceRegion: {
    fits: hasTexts(['provCode', 'cityCode']),
    wanted: '含 provCode、cityCode 的记录',
    unset: { provCode: '', cityCode: '' },
  },
  insuranceYears: {
    fits: (value) => isListOf((year) => /^\d{4}$/.test(String(year)))(value) && (value as unknown[]).length > 0,
    wanted: '年份的列表',
    unset: ['2018', '2019', '2020'],
  },
  fingerprintPassword: { fits: text, wanted: '文本' },
}

export let settings: Settings

/** Takes the settings as read; fails with every missing or wrong field named. */
export function applySettings(raw: Partial<Record<keyof Settings, unknown>>) {
  const wrong: string[] = []
  const read = Object.entries(rules).map(([field, { fits, wanted, unset }]) => {
    const value = raw[field as keyof Settings] ?? unset
    if (!fits(value)) wrong.push(`${field}（应为${wanted}）`)
    return [field, value]
  })
  if (wrong.length) throw new Error(`settings.json 缺少或填错：${wrong.join('、')}`)
  settings = Object.fromEntries(read) as unknown as Settings
}

/** Takes the answer to the request for the file, or nothing where the network lost it. */
export async function loadSettings(asked: Promise<Response | undefined>) {
  const answer = await asked
  if (!answer) throw new Error('网络连接失败')
  if (!answer.ok) throw new Error('找不到 settings.json')
  let raw: unknown
  try {
    raw = await answer.json()
  } catch {
    throw new Error('settings.json 不是有效的 JSON')
  }
  applySettings(raw && typeof raw === 'object' ? raw : {})
}
