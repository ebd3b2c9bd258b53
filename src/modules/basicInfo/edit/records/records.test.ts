/*
 * Drives the record screens by the texts of their buttons, against a test service that is started
 * once, with single API methods replaced by spies. The list helper mounts a section, and its
 * actions wait for pending promises, so expectations can follow directly. What was saved is read
 * from the arguments of the save spy, where pictures have already become references. In tests of
 * failures the order matters: a spy is changed between two taps, so that the second attempt meets
 * a different service than the first.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { Uploader } from 'vant'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { LoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import { FileUtil } from '@/platform/fileUtil'
import { answer, keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { mineBasicInfoEditApi } from '../api'
import * as dictionaries from '../dictionaries'
import SeamsAndShafts from '../sections/SeamsAndShafts.vue'
import { sections } from '../sections/sections'
import RecordList from './RecordList.vue'
import { isList } from './table'

let services: Services
// The service and the login are shared by the tests here, so a test that logs out has to sign in
// again before it goes on.
beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest()
})
// Unmounts the screens after each test, so that none left open reacts to the events of the next.
enableAutoUnmount(afterEach)

const picture = (id: string) => ({ id, fileName: `${id}.png`, path: `http://files.test/${id}` })
/**
 * Accepts every save by default. A test chains mockRejectedValueOnce to it to let the first
 * attempt fail and the next succeed.
 */
const save = () => vi.spyOn(mineBasicInfoEditApi, 'save').mockResolvedValue(undefined)
const fail = () => vi.spyOn(toast, 'fail').mockReturnValue()
let said: ReturnType<typeof fail>
beforeEach(() => {
  said = fail()
  vi.spyOn(toast, 'success').mockReturnValue()
})

type Id = keyof typeof sections
/**
 * Without rows, the list comes from the test service. Given rows have to be in place before
 * mounting, because the screen reads its list at once.
 */
async function list(id: Id, rows?: MineRecord[]) {
  if (rows) vi.spyOn(mineBasicInfoEditApi, 'list').mockResolvedValue(rows)
  const table = sections[id]
  if (!isList(table)) throw new Error(`${id} is one record`)
  // The teleport stub keeps an open form inside the wrapper, where the searches by button and
  // selector can find it.
  const screen = mount(RecordList, {
    props: { table, orgCode: '53910101' },
    global: { plugins: [router], stubs: { teleport: true } },
  })
  await flushPromises()
  return {
    screen,
    async tap(text: string) {
      // Where several buttons have the same text, the last one in the document is tapped. If there
      // is none, nothing happens.
      const buttons = screen.findAll('button').filter((button) => button.text() === text)
      await buttons.pop()?.trigger('click')
      await flushPromises()
    },
    isOpen: () => screen.find('.cover-screen').exists(),
    async removePicture() {
      screen.getComponent(Uploader).vm.$emit('delete', {}, { index: 0 })
      await flushPromises()
    },
    async photograph(name: string) {
      // Calls the uploader's callback directly, as Vant does once a file has been chosen. With
      // several boxes, the picture goes into the first.
      screen.getComponent(Uploader).props('afterRead')?.({ file: new File(['.'], name) } as never, {} as never)
      await flushPromises()
    },
  }
}

it('keeps the form as it was written until the service has accepted it', async () => {
  const { screen, tap, isOpen } = await list('MiningWorkSpace', [{ id: 7, csWorkFaceName: '1301', csOwn: '服务自带' }])
  const send = save().mockRejectedValueOnce(new Error('名称重复'))
  await tap('编辑')
  await screen.findAll('input')[1]?.setValue('1302')
  await tap('保存')
  expect(said.mock.lastCall?.[0]).toMatchObject({ message: '名称重复' })
  expect([isOpen(), screen.findAll('input')[1]?.element.value]).toEqual([true, '1302'])
  await tap('保存')
  expect(isOpen()).toBe(false)
  // csOrgCode comes from the screen and not from the row, csOwn passes through unchanged, and a
  // field without an answer goes out as ''.
  const sent = { id: 7, csOrgCode: '53910101', csWorkFaceName: '1302', csOwn: '服务自带', csMineGatherstyleCode: '' }
  expect(send.mock.lastCall).toMatchObject(['coalReturnWorkFace', sent])

  await tap('添加采煤工作面')
  await tap('保存')
  // A new record must not inherit the id 7 of the one that was saved just before.
  expect(send.mock.lastCall?.[1]).not.toHaveProperty('id')
})

// Under the same name, the retry finds record 8 and sends nothing more. Renamed to 1303, the
// record is still found by the 1301 that was sent first, and is updated under id 8.
it.each([
  ['1301', []],
  ['1303', [{ id: 8, csWorkFaceName: '1303', csOwn: '服务自带' }]],
])('stores a new record once where only the answer got lost, and was then called %s', async (name, sent) => {
  // This row already had the name of the new record, so a match by name alone could point to 7.
  // The change has to go to 8.
  const other = { id: 7, csWorkFaceName: '1301' }
  const { screen, tap } = await list('MiningWorkSpace', [other])
  const send = save().mockRejectedValueOnce(new LoggedOut())
  await tap('添加采煤工作面')
  await screen.findAll('input')[1]?.setValue('1301')
  await tap('保存')
  // From here on the list shows that the first attempt was stored, although its answer was an
  // error.
  vi.mocked(mineBasicInfoEditApi.list).mockResolvedValue([other, { id: 8, csWorkFaceName: '1301', csOwn: '服务自带' }])
  await screen.findAll('input')[1]?.setValue(name)
  await tap('保存')
  // The failed first call is cut off. toMatchObject compares the length of arrays too, so [] means
  // that no second save took place.
  expect(send.mock.calls.slice(1).map(([, record]) => record)).toMatchObject(sent)
})

it('deletes a rescue team once its user has said so, and not for ever where the answer got lost', async () => {
  const { screen, tap } = await list('EmergencyRescueTeam')
  const teams = () => screen.findAll('.row')
  const count = teams().length
  const remove = vi.spyOn(mineBasicInfoEditApi, 'remove')
  // The first question is answered with no, and the later ones with yes.
  const ask = vi.spyOn(dialog, 'ask').mockResolvedValueOnce(false).mockResolvedValue(true)
  await tap('删除')
  expect(ask).toHaveBeenCalledTimes(1)
  expect(remove).not.toHaveBeenCalled()

  loseAnswer(services, '/removeCoalEmergencyTeam')
  // The list can't be read either, so the screen can't learn that the team is gone and keeps its
  // row.
  const offline = vi.spyOn(mineBasicInfoEditApi, 'list').mockRejectedValue(new LoggedOut())
  await tap('删除')
  expect(teams()).toHaveLength(count)
  offline.mockRestore()
  await tap('删除')
  await vi.waitFor(() => expect(teams()).toHaveLength(count - 1))
  // The last tap finds the team already gone from the list. It removes the row without a second
  // request.
  expect(remove).toHaveBeenCalledTimes(1)
})

it('opens a record as it is stored now, also where the list could not be read again', async () => {
  const read = vi.spyOn(mineBasicInfoEditApi, 'list').mockResolvedValue([{ id: 7, csEmergencyName: '一队' }])
  const { screen, tap } = await list('EmergencyRescueTeam')
  save()
  await tap('编辑')
  // Strikes the read that follows the save. The row from the last successful read stays on the
  // screen.
  read.mockRejectedValueOnce(new Error('网络连接失败'))
  await tap('保存')
  expect(screen.get('.row').text()).toContain('一队')
  // 编辑 reads the list again, so the form begins with 二队 although the row on the screen still said
  // 一队.
  read.mockResolvedValue([{ id: 7, csEmergencyName: '二队' }])
  await tap('编辑')
  expect((screen.get('.mbi-form input').element as HTMLInputElement).value).toBe('二队')
})

it('takes along what is photographed while a record is sent, and leaves open what was opened meanwhile', async () => {
  const { tap, photograph, isOpen } = await list('IdAndLicenseInfo', [{ id: 7, csLicenseTypeCode: '3' }])
  vi.spyOn(mineBasicInfoEditApi, 'pictures').mockResolvedValue([])
  // Keeps the first upload pending until the test calls arrive, which leaves time to act while the
  // record is being sent.
  let arrive = (_: ReturnType<typeof picture>) => {}
  const upload = vi.spyOn(mineBasicInfoEditApi, 'upload')
  upload.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve))).mockResolvedValue(picture('2'))
  const send = save()
  await tap('编辑')
  await photograph('正本.png')
  await tap('保存')
  // Taken while the first upload is still running. sendPictures looks for unsent files again after
  // each round, so this one is uploaded before the record is saved.
  await photograph('副本.png')
  await tap('取消')
  await tap('添加证照信息')
  arrive(picture('1'))
  await flushPromises()
  expect(send.mock.lastCall?.[1]).toMatchObject({ uploadFiles: [{ uploadFileId: '1' }, { uploadFileId: '2' }] })
  // The end of the earlier save must not close the form that was opened in the meantime.
  expect(isOpen()).toBe(true)
})

it('sends no unit whose stored pictures are unknown, and joins them with those just taken', async () => {
  const { tap, photograph } = await list('SupervisionOrg', [{ id: 7, csSupervisionUnitName: '安川监理' }])
  vi.spyOn(mineBasicInfoEditApi, 'categories').mockResolvedValue([{ dictCode: 1, dictName: '资质证书' }])
  vi.spyOn(mineBasicInfoEditApi, 'upload').mockResolvedValue(picture('new'))
  // Fails when the form opens and again when it is saved. A save now would make the service remove
  // the stored pictures, as they would be missing from the list.
  const ask = vi.spyOn(mineBasicInfoEditApi, 'pictures').mockRejectedValue(new Error('网络连接失败'))
  const send = save()
  await tap('编辑')
  await photograph('证书.png')
  await tap('保存')
  expect(send).not.toHaveBeenCalled()

  // The next attempt loads the stored picture and puts it before the new one, hence old before new
  // in the references.
  ask.mockResolvedValue([picture('old')])
  await tap('保存')
  const reference = {
    attachmentCategoryGroup: 'SUPERVISION_UNIT',
    attachmentCategoryGroupName: '监理单位',
    attachmentCategory: '1',
    attachmentCategoryName: '资质证书',
  }
  // An exact comparison, which also shows that the box's own property, SUPERVISION_UNIT/1, doesn't
  // travel with the record.
  expect(send.mock.lastCall?.[1]).toEqual({
    id: 7,
    csOrgCode: '53910101',
    csSupervisionUnitName: '安川监理',
    businessUploadFiles: [
      { ...reference, uploadFileId: 'old' },
      { ...reference, uploadFileId: 'new' },
    ],
  })
})

it('asks again for the boxes of a new unit that were lost', async () => {
  const { screen, tap } = await list('SupervisionOrg', [])
  // The failed first request leaves a notice in the form. A tap on it asks again and must bring
  // the box.
  const ask = vi.spyOn(mineBasicInfoEditApi, 'categories').mockRejectedValueOnce(new Error('网络连接失败'))
  ask.mockResolvedValue([{ dictCode: 1, dictName: '营业执照' }])
  await tap('添加监理单位')
  await screen.get('.cover-screen .van-notice-bar').trigger('click')
  await flushPromises()
  expect(screen.get('.cover-screen').text()).toContain('营业执照')
  expect(screen.find('.cover-screen .van-notice-bar').exists()).toBe(false)
})

it('takes the name of a newly chosen type along with a drawing and its pictures', async () => {
  const stored = { id: 7, csDrawingSummary: '主井', csDrawingTypeCode: 'A', csDrawingTypeName: '旧图' }
  const { screen, tap } = await list('MineBluePrint', [stored])
  vi.spyOn(mineBasicInfoEditApi, 'pictures').mockResolvedValue([picture('1'), picture('2')])
  const type = { id: 'B', value: 'B', text: '井上下对照图', label: '井上下对照图' }
  vi.spyOn(dictionaries, 'getMbiDict').mockReturnValue([type])
  const download = vi.spyOn(FileUtil, 'download').mockResolvedValue({})
  const send = save()
  await tap('编辑')
  await screen.findAll('.download')[1]?.trigger('click')
  expect(download.mock.lastCall?.slice(0, 3)).toEqual(['http://files.test/2', '主井_2.png', 'Download'])
  await screen.get('.mbi-form textarea').trigger('click')
  await tap(type.label)
  await tap('保存')
  const names = { csDrawingTypeName: type.label, csDrawingTypeCodeName: type.label }
  // Both stored pictures move from type A to B, because the category is read from the record when
  // it is sent and not when the pictures were loaded.
  const reference = { attachmentCategory: 'B', attachmentCategoryName: type.label }
  expect(send.mock.lastCall?.[1]).toMatchObject({ ...names, businessUploadFiles: [reference, reference] })
})

it.each<[Id, string, string]>([
  ['IdAndLicenseInfo', '请选择证照类型', 'csLicenseType'],
  ['MineBluePrint', '请选择图纸类型', 'csDrawingType'],
])('%s: pictures are stored under a type alone, and by its name', async (id, problem, type) => {
  // The row has the name of a type but no code. Pictures are filed under the code, so saving is
  // refused until a type is chosen.
  const { screen, tap, photograph } = await list(id, [{ id: 7, [`${type}Name`]: '旧类型' }])
  vi.spyOn(mineBasicInfoEditApi, 'upload').mockResolvedValue(picture('9'))
  vi.spyOn(dictionaries, 'getMbiDict').mockReturnValue([{ id: 'B', value: 'B', text: '新类型', label: '新类型' }])
  const send = save()
  await tap('编辑')
  await photograph('正本.png')
  await tap('保存')
  expect(said.mock.lastCall?.[0]).toMatchObject({ message: problem })
  expect(send).not.toHaveBeenCalled()

  await screen.get('.mbi-form textarea').trigger('click')
  await tap('新类型')
  await tap('保存')
  // The two sections send their pictures under different properties, so both are taken out and the
  // one that is present is checked.
  const { uploadFiles, businessUploadFiles, ...record }: MineRecord = send.mock.lastCall?.[1] ?? {}
  expect(record).toMatchObject({ [`${type}Code`]: 'B', [`${type}Name`]: '新类型' })
  const reference = { attachmentCategory: 'B', attachmentCategoryName: '新类型', uploadFileId: '9' }
  expect(uploadFiles ?? businessUploadFiles).toMatchObject([reference])
})

it('counts no picture as saved that never arrived', async () => {
  const { tap, photograph } = await list('IdAndLicenseInfo', [{ id: 7, csLicenseTypeCode: '3' }])
  vi.spyOn(mineBasicInfoEditApi, 'pictures').mockResolvedValue([])
  const upload = vi.spyOn(mineBasicInfoEditApi, 'upload').mockRejectedValue(new Error('网络连接失败'))
  const send = save()
  await tap('编辑')
  await photograph('许可证.png')
  await tap('保存')
  // The record isn't sent without its picture. The picture stays in the form, and the next tap
  // uploads it again.
  expect(send).not.toHaveBeenCalled()
  upload.mockResolvedValue(picture('9'))
  await tap('保存')
  expect(send.mock.lastCall?.[1]).toMatchObject({ uploadFiles: [{ uploadFileId: '9' }] })
})

it('takes the address of a picture that comes without a code', async () => {
  const path = 'http://files.test/9'
  // The answer carries data but no code. The address must still be taken from it, and the name
  // from the file.
  answer(services, '/getUploadFileUrl/', { data: path })
  expect(await mineBasicInfoEditApi.upload(new File(['.'], '正本.png'))).toMatchObject({ fileName: '正本.png', path })
})

it('sends a licence without a type without a list of pictures, which nobody could ask for', async () => {
  // Without a type there is no category to ask by, so nothing is marked as awaited. An empty field
  // is then left out instead of being sent as [], and the null of the row is dropped as well.
  const { tap, photograph, removePicture } = await list('IdAndLicenseInfo', [{ id: 7, uploadFiles: null }])
  const ask = vi.spyOn(mineBasicInfoEditApi, 'pictures')
  vi.spyOn(mineBasicInfoEditApi, 'upload').mockResolvedValue(picture('9'))
  const send = save()
  await tap('编辑')
  await photograph('拍错.png')
  await removePicture()
  await tap('保存')
  expect(ask).not.toHaveBeenCalled()
  expect(send.mock.lastCall?.[1]).not.toHaveProperty('uploadFiles')
})

// A failure or an unreadable answer shows a message or a retry, and no button for adding. An
// answer without a failure code whose list is missing or null counts as an empty list.
it.each<[Id, unknown, string]>([
  ['MineBluePrint', { code: 1, msg: '系统维护中' }, '系统维护中'],
  ['MineBluePrint', { code: 1, msg: '系统维护中', records: null }, '系统维护中'],
  ['MiningWorkSpace', { code: 1, msg: '系统维护中' }, '系统维护中'],
  ['MineBluePrint', '<html>', '重试'],
  ['MineBluePrint', {}, '添加煤矿图纸'],
  ['MineBluePrint', { records: null }, '添加煤矿图纸'],
])('%s, answered with %j: %s', async (id, body, text) => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  answer(services, 'Page?', body)
  const { screen } = await list(id)
  expect(screen.text()).toContain(text)
  expect(screen.text().includes('添加')).toBe(text.startsWith('添加'))
})

it('lists the latest report first, comparing years as numbers', async () => {
  // Texts and numbers are mixed on purpose: 2021 has to come before '2020', and the row without a
  // year goes last.
  const years = ['2019', 2021, null, '2020']
  const { screen } = await list(
    'DiggingWorkspaceYearReport',
    years.map((csReportingYear, id) => ({ id: id + 1, csReportingYear })),
  )
  expect(screen.findAll('.row > span').map((year) => year.text())).toEqual(['2021', '2020', '2019', '--'])
})

it('counts the shafts that are listed, and warns of more that lead air', async () => {
  const record = reactive<MineRecord>({ csInwellNum: '1', csReturnwellNum: 1, csShaftNum: 9 })
  // Undefined means that no list came, so the stored 9 must stay. Two listed shafts then replace
  // it by 2.
  const lists = vi.spyOn(mineBasicInfoEditApi, 'list').mockResolvedValue(undefined)
  const open = () => mount(SeamsAndShafts, { props: { record, orgCode: '53910101' }, global: { plugins: [router] } })
  open()
  await flushPromises()
  expect(record.csShaftNum).toBe(9)
  lists.mockResolvedValue([{ id: 1 }, { id: 2 }])
  open()
  await flushPromises()
  expect([record.csShaftNum, said.mock.calls]).toEqual([2, []])
  // Before this, 1 + 1 shafts lead air, which 2 listed ones allow. Now it is 2 + 1 = 3, which is
  // too many. The values are added as numbers, although some are texts.
  record.csInwellNum = '2'
  await flushPromises()
  expect(said).toHaveBeenCalledWith('超出井筒数')
})

it('waits for its writer where his session ran out', async () => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  const row = { id: 7, csSupervisionUnitName: '安川监理' }
  vi.spyOn(mineBasicInfoEditApi, 'categories').mockResolvedValue([{ dictCode: 1, dictName: '资质证书' }])
  vi.spyOn(mineBasicInfoEditApi, 'pictures').mockResolvedValue([picture('old')])
  const interrupted = await list('SupervisionOrg', [row])
  await interrupted.tap('编辑')
  window.dispatchEvent(new Event('input'))
  await interrupted.screen.get('.mbi-form input').setValue('安川监理公司')
  // The session ends while the form is still open, and the screen is taken away afterwards. What
  // was typed has to outlast both.
  await useAuthorization().logout(true)
  interrupted.screen.unmount()
  await signInForTest()

  const { screen, tap } = await list('SupervisionOrg', [row])
  const send = save()
  await tap('编辑')
  // The row still has the old name, so this text can come only from the kept draft.
  expect((screen.get('.mbi-form input').element as HTMLInputElement).value).toBe('安川监理公司')
  await tap('保存')
  // The stored picture must still be in the list after the interruption, or the service would
  // remove it.
  expect(send.mock.lastCall?.[1]).toMatchObject({ businessUploadFiles: [{ uploadFileId: 'old' }] })
})
