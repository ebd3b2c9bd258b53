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
  expect(settings).toEqual({ ...complete, edition: 'mine', coGovernanceRegion: '' })
})

it('names every field that is missing or wrong', () => {
  const wrong = { ...complete, edition: 'toString', skyGateHost: 'gate.example', serviceHotline: undefined }
  expect(() => applySettings(wrong)).toThrow(/edition.*skyGateHost.*serviceHotline/)
  expect(() => applySettings(wrong)).not.toThrow(/platformClientCredentials/)
})
