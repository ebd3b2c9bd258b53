import { expect, it } from 'vitest'
import { ask } from './dialog'
import { route } from './router/route'
import { loadRouterConfigs, router } from './router/router'

const screen = async () => ({ template: '' })

it.each([
  ['a step back in history', () => window.dispatchEvent(new PopStateEvent('popstate'))],
  ['the back button', () => document.dispatchEvent(new Event('backbutton'))],
  ['the way to the login', () => router.push('/login')],
  ['another question', () => ask({ message: '确定退出当前账号吗？' })],
])('%s cancels a question', async (_what, happen) => {
  loadRouterConfigs([
    route('/login', 'Login', '登录页面', screen, { anon: true }),
    route('/help', 'help', '说明', screen, { anon: true }),
  ])
  await router.push('/help')
  const answer = ask({ message: '重新编辑会删除已生成的相关文书，请确认！' })
  happen()
  expect(await answer).toBe(false)
})
