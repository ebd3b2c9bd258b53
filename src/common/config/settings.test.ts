import { expect, it } from 'vitest'
import { applySettings, settings } from './settings'

const complete = {
  skyGateHost: 'https://gate.example/platform',
  platformClientCredentials: 'YXBwOjE=',
  userCenterClientCredentials: 'YXBwOjI=',
  serviceHotline: '400-1',
  fingerprintPassword: 'text to be encrypted',
}

it('runs as the mine edition unless the deployment says otherwise', () => {
  applySettings(complete)
  expect(settings).toMatchObject({ ...complete, edition: 'mine', coGovernanceContacts: [] })
})

it('names every field that is missing or wrong', () => {
  const wrong = {
    ...complete,
    edition: 'toString',
    coGovernanceRegion: '云台县',
    skyGateHost: 'gate.example',
    serviceHotline: undefined,
  }
  expect(() => applySettings(wrong)).toThrow(/edition.*skyGateHost.*serviceHotline.*coGovernanceRegion/)
  expect(() => applySettings(wrong)).not.toThrow(/platformClientCredentials/)
})
