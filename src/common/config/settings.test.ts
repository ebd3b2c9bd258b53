/*
 * Checks how a settings file becomes the shared `settings`: defaults are filled in, wrong fields
 * are named, and a missing file is told apart from an unreadable one.
 */
import { expect, it } from 'vitest'
import { applySettings, loadSettings, type Settings, settings } from './settings'

/**
 * Just the fields that have no default; leaving one out makes the settings invalid.
 */
const complete = {
  skyGateHost: 'https://gate.example/platform',
  platformClientCredentials: 'YXBwOjE=',
  userCenterClientCredentials: 'YXBwOjI=',
  serviceHotline: '400-1',
  fingerprintPassword: 'text to be encrypted',
}

it('runs as the mine edition unless the deployment says otherwise', async () => {
  await loadSettings(Promise.resolve(Response.json(complete)))
  expect(settings).toMatchObject({ ...complete, edition: 'mine', coGovernanceContacts: [] })
})

// Each row spoils one field of a complete record. `toString` shows that inherited object members
// don't pass as editions, and latitude 125.6 lies beyond the limit of 90.
it.each<[keyof Settings, unknown]>([
  ['edition', 'toString'],
  ['skyGateHost', 'gate.example'],
  ['platformClientCredentials', undefined],
  ['userCenterClientCredentials', ''],
  ['serviceHotline', ' '],
  ['fingerprintPassword', 5],
  ['coGovernanceRegion', '云台县'],
  ['coGovernanceRegion', { areaName: '云台县' }],
  ['coGovernanceContacts', [{ name: '平台服务' }]],
  ['defaultReviewOrgs', '省人民政府'],
  ['defaultLitigationOrg', 1],
  ['liveDataTicket', {}],
  ['mapKey', false],
  ['gasMapCentre', { latitude: 125.6, longitude: 25.6 }],
  ['gasMapSeams', []],
  ['directionUrl', 'javascript:alert(1)'],
])('names %s, and nothing else, when it is %j', (field, value) => {
  // The field must directly follow the colon, and no second full-width bracket may come after its
  // own. As each complaint has one such bracket, a second wrong field would break the match.
  expect(() => applySettings({ ...complete, [field]: value })).toThrow(new RegExp(`填错：${field}（[^（]*$`))
})

it.each([
  ['<!doctype html>', 404, '找不到 settings.json'],
  ['<!doctype html>', 200, 'settings.json 不是有效的 JSON'],
  ['null', 200, /skyGateHost.*platformClient.*userCenterClient.*serviceHotline.*fingerprintPassword/],
])('says what is wrong with the file %s, status %i', async (text, status, reason) => {
  // The status is checked before the body, so the same HTML gives two different reasons. The text
  // `null` is valid JSON and counts as an empty record, which names all five required fields.
  await expect(loadSettings(Promise.resolve(new Response(text, { status })))).rejects.toThrow(reason)
})
