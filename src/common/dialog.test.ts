import { expect, it, vi } from 'vitest'
import { ask, askText } from './dialog'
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

it.each([
  ['确认', '运输大巷'],
  ['取消', undefined],
])('after "%s" the answer to a question for a text is %s', async (button, text) => {
  const answer = askText('请输入名称', '比如')
  const field = await vi.waitFor(() => {
    const found = document.querySelector<HTMLInputElement>('[aria-label="请输入名称"]')
    expect(found?.value).toBe('比如')
    return found as HTMLInputElement
  })
  field.value = '运输大巷'
  field.dispatchEvent(new Event('input'))
  const buttons = [...document.querySelectorAll<HTMLElement>('.van-dialog button')]
  buttons.find(({ textContent }) => textContent === button)?.click()
  expect(await answer).toBe(text)
})
