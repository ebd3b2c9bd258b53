/*
 * Has the screens named in `panels` photographed, sets them side by side on one HTML page and
 * saves a picture of its body. The page is written into the folder of the pictures, so that their
 * relative addresses work from there. A screen that fails ends the script before `docs/app.png` is
 * touched.
 */
import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { pictureOf } from '../e2e/pictures'
import { AppInfoRepo } from '../src/common/config/editions'
import { showPictures, takePictures } from './pictures'

/** Takes `docs/app.png` anew: what the README shows of the app. */
const FOLDER = '.run/cover'

/**
 * Each `screen` is a path, a space and a label. The order here is that of the picture, and the
 * last two of a panel are cut to their upper part.
 */
const panels = [
  {
    edition: 'mine',
    users: '煤矿',
    screens: [
      { field: 'home', screen: '/platform/main 首页' },
      { field: 'safety', screen: '/safe/index' },
      { field: 'dispatch', screen: '/hd/home' },
      { field: 'production', screen: '/output/index' },
    ],
  },
  {
    edition: 'center',
    users: '监管部门',
    screens: [
      { field: 'home', screen: '/platform/main 一张图' },
      { field: 'people', screen: '/peopleLocationNew/index' },
      { field: 'inspection', screen: '/slenc/home' },
      { field: 'home', screen: '/platform/mineDoc' },
    ],
  },
] as const

/** As wide as a README's column; twice as many points, for today's screens. */
const WIDTH = 840
/**
 * The body of 840 thus becomes a picture 1680 points wide.
 */
const SHARPNESS = 2

/**
 * A panel gets (840 - 16) / 2 = 412, and each of its pictures (412 - 28 - 12) / 2 = 186.
 */
const STYLE = `
  body { display: grid; grid-template-columns: 1fr 1fr; gap: 16px; width: ${WIDTH}px; margin: 0; font-family: sans-serif }
  section { display: grid; grid-template-columns: 1fr 1fr; gap: 12px; padding: 14px 14px 0; border-radius: 16px }
  #mine { background: #dbeafb }
  #center { background: #d9ece8 }
  h2 { grid-column: 1 / -1; margin: 0; color: #1d2733; font-size: 18px; line-height: 24px }
  small { margin-left: 6px; color: #48566a; font-size: 14px; font-weight: normal }
  img { display: block; width: 100%; border-radius: 10px }
  /* The lower ones look over the edge: their upper halves tell enough. */
  img:nth-last-child(-n + 2) { aspect-ratio: 390 / 430; border-radius: 10px 10px 0 0; object-fit: cover; object-position: top }
`

/**
 * Screen names hold spaces and Chinese signs, which `encodeURI` escapes while it keeps the
 * slashes.
 */
const draw = ({ edition, users, screens }: (typeof panels)[number]) =>
  `<section id="${edition}"><h2>${AppInfoRepo[edition].name}<small>${users}</small></h2>${screens
    .map((screen) => `<img src="${encodeURI(pictureOf(edition, screen))}">`)
    .join('')}</section>`

rmSync(FOLDER, { recursive: true, force: true })
/**
 * `/platform/main 首页` becomes `/platform/main`: `takePictures` joins its list with spaces, so no
 * entry may hold one.
 */
const paths = panels.flatMap(({ screens }) => screens.map(({ screen }) => screen.split(' ')[0] ?? ''))
if (!takePictures(FOLDER, paths)) throw new Error('有页面未正常显示，docs/app.png 未更新')

const html = `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><style>${STYLE}</style>${panels.map(draw).join('')}`
// The gap between the panels and their round corners stay transparent.
await showPictures(join(FOLDER, 'cover.html'), html, SHARPNESS, (page) =>
  page.locator('body').screenshot({ path: 'docs/app.png', omitBackground: true }),
)
