/*
 * Checks where the documents of an exploration lead: the links to reports, the choice between the
 * phone's viewer and a screen of the app, and which documents an account offers. What can be
 * opened depends on three things that the tests set up themselves: the configured host, the
 * registered routes and the cordova plugin. The last table covers phones that can't show
 * documents.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { appConfig } from '@/common/config/appConfig'
import { router } from '@/common/router/router'
import { hosts } from '../module'
import { showsNoDocuments } from '../oldPhone'
import { accountDocument, documentsOf, flaggedDocuments, reportLink } from './accountDocuments'
import { canOpen, fileDocument, openDocument } from './openDocument'

const HOST = 'https://ts.example.com'
const account = { id: 'a&b', checkPlanId: 7 }
/**
 * The slash here and the ampersand in the account's id show that both are encoded in the link, as
 * %2F and %26.
 */
const call = { orgCode: '53/01', time: 1000 }

const addScreen = (path: string) => router.addRoute({ path, component: {} })

// One test empties the host configuration, so it is set anew each time. The returned function
// removes routes and the cordova global, which would otherwise make documents open in later tests.
beforeEach(() => {
  appConfig.apiHostConfig = { [hosts.tanshuiHost]: HOST }
  return () => {
    router.clearRoutes()
    vi.unstubAllGlobals()
  }
})

it.each([
  ['安全确认移交表', `cpds-wz/53%2F01/TFS_TransferDetection.cpt&host=${HOST}&drainId=a%26b&t=1000`],
  ['原始记录班报表', 'cpds-wz/53%2F01/primitive_class.cpt&drainId=a%26b&t=1000'],
] as const)('asks for the report %s', (title, query) => {
  expect(reportLink(title, account.id, call)).toBe(`${HOST}/CSLE_REPORT/GetReport?type=${query}`)
})

it('shows files in the viewer of the phone, then in that of the app, and notices always in their own', () => {
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  const file = fileDocument('钻探工程总结', '/files/1.pdf')
  const notice = accountDocument('停止掘进通知单', account, call)
  expect([file, notice].map(canOpen)).toEqual([false, false])

  for (const path of ['/ts/explorationView', '/ts/planNotice']) addScreen(path)
  openDocument(file)
  expect(push).toHaveBeenLastCalledWith({
    path: '/ts/explorationView',
    query: { pdfUrl: `${HOST}/files/1.pdf`, pdfName: '钻探工程总结' },
  })

  // With the plugin present the file goes to the viewer although its screen exists. A notice has
  // no url, so it still goes to its screen.
  const open = vi.fn()
  vi.stubGlobal('cordova', { plugins: { PdfViewer: { open } } })
  openDocument(file)
  expect(open).toHaveBeenCalledExactlyOnceWith(`${HOST}/files/1.pdf`, '钻探工程总结')
  openDocument(notice)
  expect(push).toHaveBeenLastCalledWith({
    path: '/ts/planNotice',
    query: { noticeType: 'stopTunnelingNotice', dataId: '7' },
  })

  // Viewer and screens are still there, but without a host the addresses are null, and canOpen
  // refuses those first.
  appConfig.apiHostConfig = {}
  expect(
    [fileDocument('钻探工程总结', '/files/1.pdf'), accountDocument('探水钻孔验收表', account, call)].map(canOpen),
  ).toEqual([false, false])
})

// False, '0' and a missing flag leave a document out. The summary has no flag, so documentsOf
// keeps it, and canOpen drops it where '' or [] gives no fileUrl.
it.each([
  [{ isAddStopNotice: false, isAddSurveyNotice: '0', drillingEngineeringSummary: '' }, ['原始记录班报表']],
  [{ isAddAcceptanceCheck: true, drillingEngineeringSummary: [] }, ['探水钻孔验收表', '原始记录班报表']],
  [{ drillingEngineeringSummary: { fileUrl: '/files/1.pdf' } }, ['钻探工程总结', '原始记录班报表']],
])('offers of an exploration with %j what it has', (has, titles) => {
  for (const path of ['/ts/explorationView', '/ts/planNotice']) addScreen(path)
  const documents = documentsOf({ ...account, ...has }, [...flaggedDocuments, '钻探工程总结', '原始记录班报表'], call)
  expect(documents.filter(canOpen).map(({ title }) => title)).toEqual(titles)
})

// The make must stand right before the model and its Build, and the version must be 5.0: 5.1.1 and
// 10 are new enough.
it.each([
  ['Linux; Android 5.0.2; vivo X6D Build/LRX21M', true],
  ['Linux; U; Android 5.0; zh-cn; vivo Y51 Build/LRX22C', true],
  ['Linux; Android 5.1.1; vivo X7 Build/LMY47V', false],
  ['Linux; Android 10; vivo 1904 Build/QP1A', false],
  ['Linux; Android 5.0.2; Redmi Note 3 Build/LRX22G; vivo', false],
  ['Linux; Android 5.0.2; vivo X6D', false],
])('knows from "%s" whether the phone shows documents', (phone, isOld) => {
  expect(showsNoDocuments(`Mozilla/5.0 (${phone}) AppleWebKit/537.36`)).toBe(isOld)
})
