/*
 * Checks who gets a press of the back button, by real events on the document, and which number is
 * taken from a free text.
 */
import { expect, it } from 'vitest'
import { dialled, onBackButton } from './shell'

it('gives a press of the back button to the uppermost view alone', () => {
  const pressed: string[] = []
  const press = () => document.dispatchEvent(new Event('backbutton'))
  const leaveList = onBackButton(() => pressed.push('list'))
  const closePicker = onBackButton(() => pressed.push('picker'))
  const closeDialog = onBackButton(() => pressed.push('dialog'), true)
  // Comes last yet ranks below the dialog, so the order from the top is dialog, form, picker,
  // list.
  const leaveForm = onBackButton(() => pressed.push('form under the dialog'))
  press()
  closeDialog()
  press()
  leaveForm()
  press()
  closePicker()
  press()
  leaveList()
  // Nobody is left to take this press, so it adds nothing.
  press()
  expect(pressed).toEqual(['dialog', 'form under the dialog', 'picker', 'list'])
})

// A number needs a digit and at least two more signs: "24" and the "21" of "*21*" are too short
// and are passed over.
it.each([
  ['(0874) 312-0000', '0874312-0000'],
  ['13800000001/13900000001', '13800000001'],
  ['电话：+86 138 0000 0001 转2', '+8613800000001'],
  ['24小时值班：０８７４－３１２００００', '0874-3120000'],
  ['0874—3120000转802', '0874-3120000'],
  ['*21*13900000001#', '13900000001'],
  ['*#06#', ''],
  ['无', ''],
])('dials %j as %j', (phone, number) => {
  expect(dialled(phone)).toBe(number)
})
