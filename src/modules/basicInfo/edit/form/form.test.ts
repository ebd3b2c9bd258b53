/*
 * Checks field validation by calling problemOf directly, and the drawn form by mounting MbiForm
 * around a reactive record. Dictionary fields take their entries from the shared lists object,
 * which a spy on getMbiDict serves. Tests of one mounted field go through open, whose helpers tap
 * the picker and work out by withNames what would be sent. Form and helpers share one record, so
 * the screen and the saved data can be compared after the same taps.
 */
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick, reactive } from 'vue'
import { toast } from '@/common/toast'
import type { DictItem } from '@/common/utils/dictUtil'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import * as dictionaries from '../dictionaries'
import { withNames } from './codes'
import { type FieldConfig, problemOf } from './fields'
import MbiForm from './MbiForm.vue'

const option = (id: string, label: string, children?: DictItem[]): DictItem => ({
  id,
  value: id,
  text: label,
  label,
  children,
})
/**
 * Reactive, so that a list which is put back after mounting reaches a form that is already drawn.
 */
const lists = reactive<Record<string, DictItem[]>>({})
beforeEach(() => {
  // Restores HAZARD after the test that deletes it. Keys that aren't set here, such as YES_NO,
  // give an empty list through the spy.
  Object.assign(lists, {
    HAZARD: [option('1', '瓦斯'), option('2', '水害'), option('3', '冲击地压')],
    AREA: [
      option('53', '云岭省', [option('5309', '安川市', [option('530921', '青石县'), option('530922', '河湾县')])]),
    ],
  })
  vi.spyOn(dictionaries, 'getMbiDict').mockImplementation((key) => lists[key] ?? [])
})

/**
 * One character over the limit of 100. LONG.slice(1) has exactly 100 and passes.
 */
const LONG = 'a'.repeat(101)
// An empty message means no problem. For NUM_LETTER, undefined passes but '' is refused. TELPHONE
// also takes a number: 16600000001 passes, while '12800000001' fails in spite of its 11 digits.
it.each<[Partial<FieldConfig>, unknown, string]>([
  [{}, '', ''],
  [{ required: true }, '', '请填写名称'],
  [{ type: 'DICT', required: true }, '', '请选择名称'],
  [{ type: 'UPLOAD', required: true }, [], '请上传名称'],
  [{ type: 'NUM_LETTER' }, undefined, ''],
  [{ type: 'NUM_LETTER' }, '', '请输入名称'],
  [{ type: 'NUM_LETTER' }, '91A-1', '只能输入数字和字母'],
  [{ type: 'NUM_LETTER' }, LONG, '应输入100位字符以内'],
  [{ type: 'NUM_LETTER' }, LONG.slice(1), ''],
  [{ type: 'TELPHONE' }, null, '请填写手机号'],
  [{ type: 'TELPHONE' }, 16600000001, ''],
  [{ type: 'TELPHONE' }, '12800000001', '请填写正确的11位手机号'],
  [{ type: 'MOBILE' }, '', '请填写电话号码'],
  [{ type: 'MOBILE' }, '0871-6650110', ''],
  [{ type: 'MOBILE' }, '66501100', ''],
  [{ type: 'MOBILE' }, '0871-665011', '请填写正确的电话号码'],
])('%j of %j: "%s"', (field, value, problem) => {
  expect(problemOf({ prop: 'name', label: '名称', ...field }, value)).toBe(problem)
})

/**
 * The record is a copy, so a test can still compare with the object it passed in. The given field
 * is spread last and may replace the default prop and type.
 */
function open(field: Partial<FieldConfig>, stored: MineRecord) {
  const record = reactive({ ...stored })
  const fields: FieldConfig[] = [{ prop: 'csXCode', type: 'DICT', ...field }]
  const form = mount(MbiForm, { props: { record, groups: [{ children: fields }] } })
  return {
    record,
    form,
    shown: () => form.get('textarea').element.value,
    /** Opens the picker, and taps one after the other. */
    async choose(...labels: string[]) {
      await form.get('textarea').trigger('click')
      for (const label of labels) {
        // Buttons are looked up anew for each label, because a tap can bring up the next level. A
        // label that isn't found is passed over silently.
        await form
          .findAll('.inline-select button')
          .find((button) => button.text() === label)
          ?.trigger('click')
      }
    },
    sent: () => withNames(record, fields),
  }
}

it('changes nothing by being opened, and saves the name beside the code', async () => {
  // The code 530999 isn't in the AREA list, so the text shown has to come from the stored name.
  const county = { csXCode: '530999', csXName: '旧县' }
  const { record, shown, choose, sent } = open({ dictKey: 'AREA' }, county)
  expect(shown()).toBe('旧县')
  expect(sent()).toEqual({ ...county, csXCodeName: '旧县' })
  await choose('云岭省', '安川市')
  // Two of three levels are no choice yet, so the record still holds 530999.
  expect(record).toEqual(county)
  await choose()
  await choose('云岭省', '安川市', '青石县')
  expect(shown()).toBe('青石县')
  expect(sent()).toEqual({ csXCode: '530921', csXCodeName: '青石县', csXName: '青石县' })
  await choose('云岭省', '安川市', '云岭省', '请选择')
  expect(sent()).toMatchObject({ csXCode: '530921', csXCodeName: '青石县' })
})

it.each<[string, Partial<FieldConfig>, string[], string, string]>([
  [
    'the whole way',
    { dictKey: 'AREA', fullValue: true, fullLabel: true },
    ['云岭省', '安川市', '青石县'],
    '53,5309,530921',
    '云岭省-安川市-青石县',
  ],
  ['an entry with others below it', { dictKey: 'AREA', ignoreChildren: true }, ['云岭省'], '53', '云岭省'],
  [
    'several, in the order of the list',
    { dictKey: 'HAZARD', multiple: true },
    ['冲击地压', '瓦斯'],
    '1,2,3',
    '瓦斯,水害,冲击地压',
  ],
])('takes %s', async (_, field, taps, csXCode, csXCodeName) => {
  // With 2 already stored, tapping 3 and then 1 adds to it. The result is 1,2,3, in the order of
  // the list and not of the taps.
  const { choose, shown, sent } = open(field, { csXCode: field.multiple ? '2' : '' })
  await choose(...taps)
  expect(shown()).toBe(csXCodeName)
  expect(sent()).toMatchObject({ csXCode, csXCodeName })
})

it('takes the name away with the last choice', async () => {
  const { choose, sent } = open({ dictKey: 'HAZARD', multiple: true }, { csXCode: '2', csXName: '水害' })
  await choose('水害')
  expect(sent()).toEqual({ csXCode: '', csXCodeName: '', csXName: '' })
})

it('keeps the name of the service where the lists are missing', () => {
  // The two stored names differ and HAZARD has no 9: csXName wins, and replaces csXCodeName in
  // what is sent.
  const stored = { csXCode: '9', csXCodeName: '旧名', csXName: '火灾' }
  const { shown, sent } = open({ dictKey: 'HAZARD' }, stored)
  expect([shown(), sent()]).toEqual(['火灾', { ...stored, csXCodeName: '火灾' }])
})

it('fills once the lists have come', async () => {
  const hazards = lists.HAZARD
  delete lists.HAZARD
  const { shown } = open({ dictKey: 'HAZARD', multiple: true }, { csXCode: '1,3' })
  expect(shown()).toBe('1,3')
  lists.HAZARD = hazards ?? []
  await nextTick()
  expect(shown()).toBe('瓦斯,冲击地压')
})

it('reads an unanswered question as no, and saves it unanswered', () => {
  // Null is shown as 否 but sent as '', so looking at a question doesn't answer it.
  const { shown, sent } = open({ dictKey: 'YES_NO' }, { csXCode: null })
  expect([shown(), sent()]).toEqual(['否', { csXCode: '', csXCodeName: '' }])
})

it('reads a flag as it is stored, also as true', () => {
  const { shown, sent } = open({ prop: 'csXFlag', dictKey: 'YES_NO' }, { csXFlag: true })
  expect([shown(), sent()]).toEqual(['是', { csXFlag: true, csXFlagName: '是' }])
})

it('leaves a stored text whole that is no plain figure', () => {
  const { record, form } = open({ type: 'NUMBER' }, { csXCode: '约3.2米' })
  expect([form.get('input').element.value, record.csXCode]).toEqual(['约3.2米', '约3.2米'])
})

// Full-width signs become plain ones, while grouping commas and units are dropped. Later points
// and minus signs go too: -1.2.3- becomes -1.23.
it.each([
  ['－120。5', '-120.5'],
  ['1,385.5米', '1385.5'],
  ['-1.2.3-', '-1.23'],
])('takes %s for the figure %s', async (typed, csXCode) => {
  const { record, form } = open({ type: 'NUMBER', signed: true }, { csXCode: 5 })
  // The stored number stays a number until something is typed. After that the record holds a text.
  expect(record.csXCode).toBe(5)
  await form.get('input').setValue(typed)
  expect([form.get('input').element.value, record.csXCode]).toEqual([csXCode, csXCode])
})

// Confirming without turning a wheel must give back the stored text. For 1998, wheelsOf starts the
// years at 1998, because that is earlier than five years ago.
it.each<[FieldConfig['type'], string]>([
  ['DATE', '1958-05-01'],
  ['DATETIME', '1987-03-04 08:30:15'],
  ['TIME', '08:30:15'],
  ['YEAR_MONTH', '2058-12'],
  ['YEAR', '1998'],
])('a %s that is only looked at stays %s', async (type, csXCode) => {
  const { record, form, choose } = open({ type }, { csXCode })
  await choose()
  await form.get('.van-picker__confirm').trigger('click')
  await nextTick()
  expect(record.csXCode).toBe(csXCode)
})

it('stops at the first problem and shows it at its field', async () => {
  vi.spyOn(toast, 'fail').mockReturnValue()
  const scroll = vi.spyOn(Element.prototype, 'scrollIntoView').mockReturnValue()
  // Nothing is filled in: a is optional and passes, b fails first, and the empty phone number c
  // must add no second message.
  const children: FieldConfig[] = [
    { prop: 'a', label: '甲' },
    { prop: 'b', label: '乙', required: true },
    { prop: 'c', type: 'TELPHONE' },
  ]
  const form = mount(MbiForm, { props: { record: reactive({}), groups: [{ children }] } })
  await expect((form.vm as unknown as { validate: () => Promise<void> }).validate()).rejects.toThrow('请填写乙')
  await nextTick()
  expect(form.findAll('.van-field__error-message').map((text) => text.text())).toEqual(['请填写乙'])
  expect(scroll).toHaveBeenCalledOnce()
})
