import { expect, it } from 'vitest'
import { onBackButton } from './shell'

it('gives a press of the back button to the uppermost view alone', () => {
  const pressed: string[] = []
  const press = () => document.dispatchEvent(new Event('backbutton'))
  const leaveList = onBackButton(() => pressed.push('list'))
  const closePicker = onBackButton(() => pressed.push('picker'))
  const closeDialog = onBackButton(() => pressed.push('dialog'), true)
  const leaveForm = onBackButton(() => pressed.push('form under the dialog'))
  press()
  closeDialog()
  press()
  leaveForm()
  press()
  closePicker()
  press()
  leaveList()
  press()
  expect(pressed).toEqual(['dialog', 'form under the dialog', 'picker', 'list'])
})
