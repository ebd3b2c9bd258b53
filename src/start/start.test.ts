/*
 * Runs the registration of modules against a mocked configuration request, and clears the
 * configuration while that registration is still under way.
 */
import MockAdapter from 'axios-mock-adapter'
import { expect, it } from 'vitest'
import { appConfig } from '@/common/config/appConfig'
import { applySettings } from '@/common/config/settings'
import { constantRepo } from '@/common/constant/constantRepo'
import { RequestUtil } from '@/common/request/mock'
import { client } from '@/common/request/request'
import { sampleSettings } from '../../backend/settings'
import { install } from './start'

it('registers every enabled module, even if a refused login empties the configuration before they arrive', async () => {
  applySettings(sampleSettings('https://gate.example', 'mine'))
  const configuration = {
    moduleKeyList: ['ADDRESS_BOOK', 'YYGL'],
    appModuleConfigList: [{ type: 'api_host', code: 'a', value: 'https://a' }],
  }
  // Answers every matching request, not just the first, so the configuration can be loaded again
  // after the clearing.
  new MockAdapter(client).onGet(/loadConfig/).reply(...RequestUtil.responseSuccess(configuration))
  await appConfig.loadConfig(true)
  install()
  const complete = constantRepo.complete()
  appConfig.clear()
  await complete
  // The order counts too: UNION_APP, which the configuration doesn't name, comes first.
  expect([...constantRepo.MODULE.keys()]).toEqual(['UNION_APP', 'ADDRESS_BOOK', 'YYGL'])
})
