import { expect, it } from 'vitest'
import { onBackButton } from './shell'

it('gives a press of the back button to the uppermost view alone', () => {
  const pressed: string[] = []
  const press = () => document.dispatchEvent(new Event('backbutton'))
  const leaveList = onBackButton(() => pressed.push('list'))
  const closePicker = onBackButton(() => pressed.push('picker'))
  press()
  closePicker()
  press()
  leaveList()
  press()
  expect(pressed).toEqual(['picker', 'list'])
})
