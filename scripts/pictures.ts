import { execFileSync, spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { chromium, type Page } from '@playwright/test'
import { findChromium, provideBrowser } from './chromium'

/**
 * Takes a picture of each screen into `folder`, by edition and field. `screens` are the fields and paths that are wanted;
 * none means all. Answers whether every screen showed what it should.
 */
export function takePictures(folder: string, screens: string[]) {
  provideBrowser()
  // A build of its own: files that are saved meanwhile would make the running app begin anew.
  const build = mkdtempSync(join(tmpdir(), 'pictures-'))
  try {
    const options = ['--bypass-lock', '--emptyOutDir', '--logLevel', 'error']
    execFileSync('npx', ['vite', 'build', '--outDir', build, ...options], { stdio: 'inherit' })
    const env = { ...process.env, APP_BUILD: build, TOUR_PICTURES: resolve(folder), TOUR_SCREENS: screens.join(' ') }
    // Videos and messages take their time before a picture.
    const limits = ['--retries', '0', '--timeout', '900000']
    const tests = ['playwright', 'test', 'tour', '-g', 'opens', ...limits]
    return spawnSync('npx', tests, { env, stdio: 'inherit' }).status === 0
  } finally {
    rmSync(build, { recursive: true, force: true })
  }
}

/** Opens a page that shows pictures, kept as `file` beside them. */
export async function showPictures(
  file: string,
  html: string,
  sharpness: number,
  use: (page: Page) => Promise<unknown>,
) {
  writeFileSync(file, html)
  const browser = await chromium.launch({ executablePath: findChromium() })
  try {
    const page = await browser.newPage({ deviceScaleFactor: sharpness, viewport: { width: 2000, height: 1500 } })
    await page.goto(`file://${resolve(file)}`)
    await use(page)
  } finally {
    await browser.close()
  }
}
