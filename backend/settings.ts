import { dayText } from './clock'
import { clients } from './modules/account'
import { qualityLogin } from './modules/dataQuality/mine'
import { machineLogin } from './modules/keyEquipment'

/** This year and the two before it. */
const years = () => [2, 1, 0].map((ago) => String(Number(dayText(Date.now()).slice(0, 4)) - ago))

/** The settings of a deployment whose services answer at `origin`. */
export const sampleSettings = (origin: string, edition: string) => ({
  edition,
  skyGateHost: `${origin}/services/union_app_host`,
  platformClientCredentials: clients.platform,
  userCenterClientCredentials: clients.userCenter,
  serviceHotline: '400-826-0119',
  coGovernanceRegion: { areaName: '云岭省-安川市', provCode: '530000', cityCode: '530900', countyCode: '530921' },
  coGovernanceContacts: [
    { name: '平台服务', phone: '400-826-0119' },
    { name: '安责险咨询', phone: '0871-6500119' },
  ],
  defaultLitigationOrg: '安川市人民法院',
  defaultReviewOrgs: ['云岭省人民政府', '国家矿山应急管理部门'],
  dataQualityCredentials: qualityLogin,
  keyEquipmentCredentials: machineLogin,
  liveDataTicket: 'ABCDEFGHIJKLMNOPQRSTUVWXYZ',
  geoserverUrl: `${origin}/services/geo_server_host`,
  insuranceProvince: '530000',
  insuranceFirm: '安川矿山安全技术服务有限公司',
  insurancePortal: 'https://insurance.example',
  insuranceRegion: { provCode: '530000', cityCode: '530900' },
  insuranceYears: years(),
  gasMapSeams: [
    { mineLayer: 'ma00', filename: '3号煤层' },
    { mineLayer: 'ma15', filename: '15号煤层' },
  ],
  fingerprintPassword: 'owl-sample-password',
})
