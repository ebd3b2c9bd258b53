/*
 * Signs an inspector in at a mine with a fixed position and a photo, through a failed upload and a
 * lost answer, and checks that one sign-in comes of it. `signedDays` reads the count on the home
 * page before and after, and leaves the browser there, so the test opens the sign-in page after
 * the first reading.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, test } from '../../app'
import { button, pickMine } from '../steps'

/**
 * The page shows these with five decimals, as 102.71230, but sends the longitude as '102.7123'.
 */
const HERE = { longitude: 102.7123, latitude: 25.6234 }
test.use({ edition: 'center', geolocation: HERE, permissions: ['geolocation'] })

const signedDays = async (page: Page) => {
  await page.goto('./#/slenc/home')
  const days = await page.getByText(/已签到 \d+天/).textContent()
  return Number(days?.match(/\d+/)?.[0])
}

const takePhoto = async (page: Page) => {
  // The wait for the file chooser starts along with the tap, or its event could be missed.
  const [camera] = await Promise.all([page.waitForEvent('filechooser'), button(page, '拍照').click()])
  expect(await camera.element().getAttribute('capture')).toBe('environment')
  await camera.setFiles('docs/app.png')
}

test('an inspector signs in at a mine once, and his home counts it', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  const daysBefore = await signedDays(page)
  await page.goto('./#/slenc/signIn/index')
  await expect(page.getByText('102.71230, 25.62340')).toBeVisible()
  await page.getByRole('button', { name: /未签到/ }).click()

  await button(page, '提交').click()
  await expect(page.getByText('请选择检查煤矿')).toBeVisible()
  await page.getByLabel('定位卡卡号').fill('61003')
  // The photo fails to upload here and is sent along with the sign-in later, so the route is
  // lifted before submitting.
  await page.route('**/slenFile/uploadFile', (route) => route.abort())
  await takePhoto(page)
  await expect(page.getByText('上传失败')).toBeVisible()
  await expect(page.getByText('尚未上传，提交时一并上传')).toBeVisible()
  await pickMine(page, /宏远煤矿/, '检查煤矿')
  await page.unroute('**/slenFile/uploadFile')

  const records: Record<string, string>[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/addSlenClockIn')) records.push(request.postDataJSON())
  })
  // The service stores it, but its answer never arrives.
  await page.route('**/addSlenClockIn', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await button(page, '提交').dblclick()
  await expect(page.getByText('签到失败')).toBeVisible()
  // The answer is still cut off, yet this round ends in 已签到1次. Two double taps leave one request
  // in `records`, so the app finds the stored sign-in without sending it again.
  await button(page, '提交').dblclick()
  await expect(page.getByRole('button', { name: /已签到1次/ })).toBeVisible()
  expect(records).toEqual([
    expect.objectContaining({ locationLongitude: '102.7123', mineCode: '53910101', positioningCard: '61003' }),
  ])
  // The files travel as JSON text inside the record; an id shows that the failed photo was
  // uploaded after all.
  expect(JSON.parse(records[0]?.file ?? '')).toEqual([{ file_id: expect.any(String), file_name: 'app.png' }])
  expect(await signedDays(page)).toBe(daysBefore + 1)
})
