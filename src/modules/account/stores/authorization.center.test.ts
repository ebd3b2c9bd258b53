/*
 * Signs an authority in to the center edition and checks its products, its tree of areas and the
 * refusals special to this edition. Both tests share one started service and its stores.
 */
import { expect, it } from 'vitest'
import { answer, signInForTest, startForTest } from '@/testing'
import { useAuthorization, useLogicOrg } from '../store'

const services = await startForTest('center')

it('signs an authority in with its products in order and the areas that it watches', async () => {
  await signInForTest('周建国')
  const products = useAuthorization().allowedProducts.map(({ productFlag }) => productFlag)
  expect(products).toEqual(['ZAROV', 'SLEN', 'MWPAN'])

  const { orgConfig, flattedOrgTree } = useLogicOrg()
  expect(orgConfig).toMatchObject({ logicOrgRootId: '9000', logicOrgCode: '5391', logicOrgTreeCode: '5391' })
  expect(orgConfig.orgTree).toHaveLength(1)
  expect(Object.keys(flattedOrgTree)).toEqual(['9000', '9001', '9002', '9003', '9031', '9032'])
  // Only the mine edition takes the user's organisation as the current mine, so an authority has
  // no mine code after the login.
  expect(useAuthorization().mineCode).toBe('')
})

// Good tokens with an empty product list are refused before the user is loaded. For the tree, a
// successful answer without usable data and a failed one give different words.
it.each([
  ['/oauth/token', { access_token: 'a', refresh_token: 'r', azureOwlProductVos: [] }, '没有可用产品'],
  ['/getLogicSelectTree', { code: 0, data: null }, '获取逻辑机构信息失败'],
  ['/getLogicSelectTree', { code: 0, data: {} }, '获取逻辑机构信息失败'],
  ['/getLogicSelectTree', { code: 1 }, '获取逻辑机构树失败'],
])('refuses the login when %s answers %j', async (path, body, words) => {
  // Ends the session of the test before, so the empty token below speaks of this login.
  await useAuthorization().logout()
  answer(services, path, body)
  await expect(signInForTest('周建国')).rejects.toThrow(words)
  expect(useAuthorization().accessToken).toBe('')
})
