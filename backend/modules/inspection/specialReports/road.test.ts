/*
 * Sends requests to the whole service app, as a mine's reporter and as an inspector, and checks
 * what each side may do with a special report. Every test gets services of its own on a fixed
 * clock, so no change carries over from one to the next. The first test takes each kind in its
 * table along the same road of inquiry, report, withdrawal, refusal and confirmation; its steps
 * build on each other, as the status left by one decides what the next may do. The second follows
 * a report that nobody asked for.
 */
import { beforeEach, expect, it } from 'vitest'
import { createServices, type Services } from '../../../services'
import { people } from '../../../world'

let services: Services
beforeEach(() => {
  // The days in the table below hang on this moment: 2026-03-04 is today and 2026-03-03 the last
  // whole day.
  services = createServices({ now: () => new Date('2026-03-04T10:00:00+08:00') })
  // A person's id serves as the token, which is what the requests below carry as bearer.
  for (const person of people) services.world.tokens.set(person.id, person)
})

const as =
  (name: string, host: string) =>
  async (address: string, body?: unknown): Promise<{ code: number; msg: string; data: Record<string, unknown> }> => {
    const [method, path] = address.split(' ')
    const request = new Request(`http://services.test/services/${host}/vx-slen-c/${path}`, {
      method,
      headers: {
        authorization: `Bearer ${people.find((person) => person.name === name)?.id}`,
        'content-type': 'application/json',
      },
      body: body ? JSON.stringify(body) : undefined,
    })
    return (await services.app.fetch(request)).json()
  }
const mine = as('朱成林', 'spec_report_host')
const inspector = as('何志强', 'slenc_host')

/**
 * Monthly kinds are asked with a full day too: the road cuts 2026-03-04 down to 2026-03 for them.
 */
const ask = (codes: string[], reportDate = '2026-03-04') =>
  inspector('POST slenSpecialPush', {
    reportDate,
    mineCode: '53910302',
    specialPushItems: codes.map((pushItmeCode) => ({ pushItmeCode })),
  })
const listOf = async (code: string) =>
  (await mine(`GET slenSpecialPushItem/pushItemListPage?type=${code}`)).data.records as { pushId: string }[]
const toWrite = () => services.world.waiting.get('SPEC_REPORT')?.(people.find(({ name }) => name === '朱成林') as never)

const face = { workfaceId: 'f1', workfaceType: '1', dayDriveLength: '6.20' }
const taken = {
  takeName: '李建军',
  specReportFireDeviceTakeItemVOList: [{ fireDeviceCode: 'firepowder', fireDeviceName: '火药', fireDeviceNum: '18' }],
}

// Where `shown` is missing, the report itself is expected back. A face of type "1" is a heading,
// so it returns under pickWFaces and leaves digWfaces empty. Kind 5 is asked for today but
// answered for the day before.
it.each([
  {
    code: '1',
    day: '2026-03-04',
    post: 'specReportDigWorkface',
    report: { specReportDigWorkfaces: [face] },
    read: 'specReportDig/getByPid',
    shown: { pickWFaces: [face], digWfaces: [] },
  },
  {
    code: '2',
    day: '2026-03-04',
    post: 'specReportFireDevice/add',
    report: { status: 2, specReportFireDeviceTakeVOList: [taken] },
    read: 'specReportFireDevice/supervise',
    shown: { fire: { fireDevsInfo: [{ takerId: '李建军', operation: '领用', deviceNum: '18' }] } },
  },
  { code: '3', day: '2026-03', post: 'specReportEmploy/add', report: { playersNumber: 0 }, read: 'specReportEmploy' },
  {
    code: '4',
    day: '2026-03',
    post: 'specReportElecConsume/add',
    report: { type: '工用' },
    read: 'specReportElecConsume',
  },
  {
    code: '5',
    day: '2026-03-03',
    post: 'specReportUndermineOperator/add',
    report: { peopleInfo: [{ shiftName: '早班', operatorPosNum: 12 }] },
    read: 'specReportUndermineOperator',
    shown: { peopleInfo: [{ operatorPosNum: 12, datasource: '系统自动获取' }] },
  },
])('takes report $code from the inquiry to the verdict', async ({ code, day, post, report, read, shown }) => {
  expect(await ask([code])).toMatchObject({ code: 0 })
  const [item] = await listOf(code)
  const id = item?.pushId
  const submit = () => mine(`POST ${post}`, { ...report, reportDate: day })
  const withdraw = () => mine(`PUT slenSpecialPushItem/withdraw?id=${id}`)
  const decide = (status: number) => inspector('PUT slenSpecialPushItem/agree', { ids: [id], status })
  /** Digging reports come without an envelope, and as an empty list where there is none. */
  const seen = async () => {
    const answer = await inspector(`GET ${read}/${id}`)
    return code === '1' ? answer : answer.data
  }
  const none = code === '1' ? [] : null
  expect(await seen()).toEqual(none)
  expect(await withdraw()).toMatchObject({ code: 1, msg: '汇报尚未提交' })
  expect(toWrite()).toBe(1)

  expect(await submit()).toMatchObject({ code: 0 })
  // The item keeps its id even for kind 5, whose period moves from 2026-03-04 to the 2026-03-03
  // that was answered.
  expect(await listOf(code)).toMatchObject([{ pushId: id, reportDate: day, status: 2, createUser: '朱成林' }])
  expect(await seen()).toMatchObject({ ...(shown ?? report), reportDate: day, createName: '朱成林' })
  expect(await submit()).toMatchObject({ code: 1, msg: expect.stringMatching('已汇报') })
  // This has to ask for `day`: for kind 5 the default date would find no item any more and begin a
  // new one.
  expect(await ask([code], day)).toMatchObject({ code: 1, msg: expect.stringMatching('已汇报') })

  expect(await withdraw()).toMatchObject({ code: 0 })
  // Withdrawing resets status and signature but leaves the old report on the item, so the reading
  // must not go by the report alone.
  expect(await seen()).toEqual(none)
  expect(await submit()).toMatchObject({ code: 0 })

  expect(await decide(3)).toMatchObject({ code: 0 })
  expect(await listOf(code)).toMatchObject([{ status: 3, confirmName: '何志强' }])
  expect(await submit()).toMatchObject({ code: 0 })
  // A new answer starts from an empty signature, which takes the name of the refusing inspector
  // away.
  expect(await listOf(code)).toMatchObject([{ status: 2, confirmName: null }])

  expect(await decide(999)).toMatchObject({ code: 0 })
  expect(await listOf(code)).toMatchObject([{ status: 999, confirmName: '何志强' }])
  expect(await decide(3)).toMatchObject({ code: 1, msg: expect.stringMatching('已核查') })
  expect(await withdraw()).toMatchObject({ code: 1, msg: '汇报已确认，不能撤回' })
  expect(toWrite()).toBe(0)
})

it('keeps what a mine only saved from the inspectors, and a correction by item in the report of its day', async () => {
  const file = (report: object) =>
    mine('POST specReportFireDevice/add', {
      reportDate: '2026-03-03',
      specReportFireDeviceTakeVOList: [taken],
      ...report,
    })
  const known = async () => {
    const { data } = await inspector('GET slenSpecialPushItem/pushApprovalPage?type=1&size=500')
    return (data.records as { mineName: string }[]).filter(({ mineName }) => mineName.includes('长兴'))
  }
  expect(await file({ status: 0 })).toMatchObject({ msg: 'success' })
  // Nobody asked for this day and the report is only saved, so the item is not `known` to
  // inspectors, while the mine's own list has it.
  expect(await known()).toEqual([])
  const [item] = await listOf('2')

  const { data: record } = await mine(`GET specReportFireDevice/${item?.pushId}`)
  const [entry] = record.fireDevsInfo as { usageList: object[] }[]
  const corrected = (deviceNum: string) => ({
    ...record,
    fireDevsInfo: [{ ...entry, deviceNum, usageList: [{ ...entry?.usageList[0], num: '12.5' }] }],
  })
  // The uses come to 12.5, so an entry of 18 is refused and one of 12.5 is taken.
  expect(await mine('POST specReportFireDevice/add', corrected('18'))).toMatchObject({ code: 1 })
  expect(await mine('POST specReportFireDevice/add', corrected('12.5'))).toMatchObject({ msg: 'success' })
  expect(await known()).toHaveLength(1)
  const { data: day } = await mine('GET specReportFireDevice/getAllInfo/2026-03-03')
  // The correction also submits the saved report. Detonators, which nobody entered, come as "0"
  // before the powder.
  expect(day).toMatchObject({
    status: 2,
    specReportFireDeviceTakeVOList: [
      { takeName: '李建军', specReportFireDeviceTakeItemVOList: [{ fireDeviceNum: '0' }, { fireDeviceNum: '12.5' }] },
    ],
  })
})
