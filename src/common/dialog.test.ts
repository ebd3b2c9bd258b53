/*
 * Checks how a dialog ends: by its buttons, by the back button, by a step in history, by the way
 * to the login or by the next question. The dialogs are drawn into the document, so the helpers
 * read and press them there as a user would, while fake timers cover the pause that follows each
 * closing.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ask, askText, tellUntilAnswered } from './dialog'
import { route } from './router/route'
import { loadRouterConfigs, router } from './router/router'

vi.useFakeTimers()
const screen = async () => ({ template: '' })
loadRouterConfigs([
  route('/login', 'Login', '登录页面', screen, { anon: true }),
  route('/help', 'help', '说明', screen, { anon: true }),
])

const pressBack = () => document.dispatchEvent(new Event('backbutton'))
beforeEach(async () => {
  await router.push('/help')
  // Vitest runs a function returned from here after the test, so a question that is still open,
  // such as the intruding one, does not reach the next test.
  return pressBack
})

const intrusions: [what: string, happen: () => unknown][] = [
  ['a step back in history', () => window.dispatchEvent(new PopStateEvent('popstate'))],
  ['the way to the login', () => router.push('/login')],
  ['another question', () => ask({ message: '确定退出当前账号吗？' })],
]

/** The text of the open dialog. */
function shown() {
  const dialog = document.querySelector<HTMLElement>('.van-dialog')
  // A closed dialog may stay in the document with display none, so its old text must not count as
  // shown.
  return dialog?.style.display === 'none' ? undefined : dialog?.querySelector('.van-dialog__message')?.textContent
}

function press(button: string) {
  const buttons = [...document.querySelectorAll<HTMLElement>('.van-dialog button')]
  buttons.find(({ textContent }) => textContent === button)?.click()
}

it.each([['the back button', pressBack], ...intrusions])('%s cancels a question', async (_what, happen) => {
  const answer = ask({ message: '重新编辑会删除已生成的相关文书，请确认！' })
  happen()
  expect(await answer).toBe(false)
})

it.each(intrusions)('what nobody may miss comes again after %s, until it is answered', async (_what, happen) => {
  const answer = tellUntilAnswered('1201工作面瓦斯超限')
  await vi.runAllTimersAsync()
  expect(shown()).toBe('1201工作面瓦斯超限')
  happen()
  // 100 ms is less than the 500 ms that must pass after a closing, so the message cannot be back
  // yet.
  await vi.advanceTimersByTimeAsync(100)
  expect(shown()).not.toBe('1201工作面瓦斯超限')
  // Where a question took its place.
  press('取消')
  await vi.runAllTimersAsync()
  expect(shown()).toBe('1201工作面瓦斯超限')
  pressBack()
  expect(await answer).toBe(false)
})

it('what nobody may miss takes no place', async () => {
  const question = ask({ message: '确定删除？' })
  // This waits for the open question to be answered and settled, so the first press below answers
  // the question and the second one the message.
  const answer = tellUntilAnswered('1201工作面瓦斯超限')
  await vi.runAllTimersAsync()
  press('确认')
  expect(await question).toBe(true)
  await vi.runAllTimersAsync()
  press('确认')
  expect(await answer).toBe(true)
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
  // Setting the value from code raises no event, and askText learns of typed text by the input
  // event alone.
  field.dispatchEvent(new Event('input'))
  press(button)
  expect(await answer).toBe(text)
})
