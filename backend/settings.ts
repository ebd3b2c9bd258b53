import { clients } from './modules/UNION_APP'

/** The settings of a deployment whose services answer at `origin`. */
export const sampleSettings = (origin: string, edition: string) => ({
  edition,
  skyGateHost: `${origin}/services/union_app_host`,
  platformClientCredentials: clients.platform,
  userCenterClientCredentials: clients.userCenter,
  serviceHotline: '400-826-0119',
  coGovernanceRegion: '云台县',
  fingerprintPassword: 'owl-sample-password',
})
