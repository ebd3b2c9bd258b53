/*
 * Runs the services in memory and checks that what a mine saves about itself reaches an inspector
 * at another host, and that pictures stay with a record until a new list replaces them. Requests
 * go straight to app.fetch, with a token registered in the world beforehand. Both tests share one
 * app and one world, so saved records outlast a test; each test writes a different kind of record.
 */
import { expect, it } from 'vitest'
import { createServices } from '../../services'
import { people } from '../../world'

const OWN = '53910302'
const EDIT_HOST = 'mineBasicInfoMine_edit_java_host'
const { app, world } = createServices()

/** A mine, and an inspector who reads of it. */
const as = (name: string, host: string) => {
  // The host doubles as the token, so a second call for the same host would replace the person
  // behind the first.
  world.tokens.set(host, people.find((person) => person.name === name) as (typeof people)[number])
  return async (method: string, path: string, body?: object) => {
    const isFile = body instanceof FormData
    // A form gets no content type here, because Request has to set it together with the boundary
    // between the parts.
    const request = new Request(`http://services.test/services/${host}/enterprisee-services/${path}`, {
      method,
      headers: { authorization: `Bearer ${host}`, ...(!isFile && { 'content-type': 'application/json' }) },
      body: isFile ? body : body && JSON.stringify(body),
    })
    return (await app.fetch(request)).json()
  }
}
const mine = as('朱成林', EDIT_HOST)
const inspector = as('何志强', 'slenc_host')

const filledIn = async (section: string) => {
  const { data } = await mine('GET', `checkDataSetting/findCheckDataStatis/${OWN}`)
  return data.find(({ frontId }: { frontId: string }) => frontId === section).fieldFactNum
}

it('tells an inspection what the mine has saved, and counts it', async () => {
  const asked = `coalCorpBasic/viewCoalBasicInfo/${OWN}`
  expect((await inspector('GET', asked)).data).toMatchObject({ csMineAddr: '云台县长兴镇松林村' })

  // Only the address and the class count as filled, hence the 2 below: csOrgCode is no field of
  // this kind and the empty remark is skipped. Saving replaces all values, so nothing of the
  // sample is left in the count.
  const record = { csOrgCode: OWN, csMineAddr: '松林村1号', csCoalClassCode: '2', csRemark: '' }
  await mine('POST', 'coalCorpBasic/maintainCoalCorpBasic', record)
  expect((await inspector('GET', asked)).data).toMatchObject({ csMineAddr: '松林村1号', csCoalClassName: '露天煤矿' })
  expect(await filledIn('MineInfoBasic')).toBe(2)

  const others = { ...record, csOrgCode: '53910101' }
  expect(await mine('POST', 'coalCorpBasic/maintainCoalCorpBasic', others)).toMatchObject({ code: 1 })
})

it('keeps the pictures of a record until it is saved with others, and refuses those that it never got', async () => {
  const file = new FormData()
  file.append('file', new File(['picture'], 'licence.jpg', { type: 'image/jpeg' }))
  const { data: uploadFileId } = await mine('POST', 'fileOperator/upload', file)
  const category = { attachmentCategoryGroup: 'CONSTRUCT_UNIT', attachmentCategory: '2' }
  const unit = { csOrgCode: OWN, csConstructUnitName: '井巷工程队' }
  const save = (method: string, more: object) => mine(method, 'coalConstructUnit', { ...unit, ...more })

  expect(await save('POST', { businessUploadFiles: [{ ...category, uploadFileId: '1' }] })).toMatchObject({ code: 1 })
  const { data: id } = await save('POST', { businessUploadFiles: [{ ...category, uploadFileId }] })
  const stored = async () => {
    const query = new URLSearchParams({ businessKey: id, ...category })
    const { data } = await mine('GET', `fileOperator/bussinessUploadFile/viewBusinessUploadFile?${query}`)
    return data.flatMap(({ uploadFileVOS }: { uploadFileVOS: { viewUrl: string }[] }) => uploadFileVOS)
  }

  // No list is sent here, which keeps the picture; the empty list further down removes it.
  await save('PUT', { id })
  const [picture] = await stored()
  // Fetched without the helper, which would try to parse the picture as JSON.
  expect(await (await app.fetch(new Request(picture.viewUrl))).text()).toBe('picture')

  await save('PUT', { id, businessUploadFiles: [] })
  expect(await stored()).toEqual([])
})
