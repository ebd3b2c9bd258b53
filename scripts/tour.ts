/*
 * Takes pictures through `takePictures`, then reads the folders to learn what there is and builds
 * a page per edition and sheets of up to twelve pictures from it. Since the folders decide, a run
 * for some fields also shows the pictures that earlier runs left for the others. Old pictures go
 * first, then new ones are taken, and the sheets come last.
 */
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { showPictures, takePictures } from './pictures'

/** A picture of every screen, or of those of the fields that are named, and sheets that show them side by side. */
const FOLDER = 'tour'
const SHEETS = join(FOLDER, 'sheets')
const EDITIONS = ['mine', 'center']
/** Two rows of six: on larger sheets no text can be read. */
const PER_SHEET = 12

/**
 * The width equals that of the window in `showPictures`; a picture gets (2000 - 32 - 80) / 6,
 * about 315.
 */
const STYLE = `
  body { width: 2000px; margin: 0; background: #dfe5ec; color: #1d2733; font: 14px/20px sans-serif }
  section { display: grid; grid-template-columns: repeat(6, 1fr); gap: 16px; padding: 16px }
  h2 { grid-column: 1 / -1; margin: 0; font-size: 20px }
  figure { margin: 0; overflow: hidden }
  figcaption { overflow: hidden; text-overflow: ellipsis; white-space: nowrap }
  img { display: block; width: 100%; aspect-ratio: 390 / 844; border-radius: 8px }
`

/**
 * A missing folder counts as empty, so an edition without pictures gets a page without sheets.
 */
const list = (folder: string) => (existsSync(folder) ? readdirSync(folder).sort() : [])

/**
 * 30 pictures of a field make three sheets, ending in -1 to -3, the last with six pictures; up to
 * 12 make one sheet without a number.
 */
function sheetsOf(edition: string, field: string) {
  const pictures = list(join(FOLDER, edition, field))
  const count = Math.ceil(pictures.length / PER_SHEET)
  return Array.from({ length: count }, (_, index) => ({
    name: `${edition}-${field}${count > 1 ? `-${index + 1}` : ''}`,
    pictures: pictures
      .slice(index * PER_SHEET, (index + 1) * PER_SHEET)
      .map((file) => ({ name: file.replace('.png', ''), address: encodeURI(`${edition}/${field}/${file}`) })),
  }))
}

type Sheet = ReturnType<typeof sheetsOf>[number]

const draw = ({ name, pictures }: Sheet) =>
  `<section id="${name}"><h2>${name}</h2>${pictures
    .map(
      ({ name, address }) =>
        `<figure><figcaption>${name}</figcaption><a href="${address}"><img loading="lazy" src="${address}"></a></figure>`,
    )
    .join('')}</section>`

async function makeSheets(edition: string) {
  const sheets = list(join(FOLDER, edition)).flatMap((field) => sheetsOf(edition, field))
  const html = `<!doctype html><meta charset="utf-8"><title>${edition}</title><style>${STYLE}</style>${sheets.map(draw).join('')}`
  await showPictures(join(FOLDER, `${edition}.html`), html, 1, async (page) => {
    for (const { name } of sheets) {
      const sheet = page.locator(`#${name}`)
      // Lazy pictures outside the window might not be loaded yet and would be blank on the sheet.
      // They are made eager and awaited; one that can't be decoded ends the script.
      await sheet.locator('img').evaluateAll((images) =>
        Promise.all(
          (images as HTMLImageElement[]).map((image) => {
            image.loading = 'eager'
            return image.decode()
          }),
        ),
      )
      await sheet.screenshot({ path: join(SHEETS, `${name}.png`) })
    }
  })
}

const fields = process.argv.slice(2)
/**
 * Checked before anything is deleted, so a mistyped field costs no pictures.
 */
const unknown = fields.filter((field) => !existsSync(join('src/modules', field)))
if (unknown.length) throw new Error(`src/modules 中没有：${unknown.join('、')}`)

// Pictures of the other fields stay.
const old = fields.length
  ? EDITIONS.flatMap((edition) => fields.map((field) => join(FOLDER, edition, field)))
  : [FOLDER]
// The sheets go in any case: fewer pictures than before would otherwise leave sheets with high
// numbers behind.
for (const folder of [...old, SHEETS]) rmSync(folder, { recursive: true, force: true })

/**
 * A failure is kept for the exit code, while the sheets are still made from the pictures that were
 * taken.
 */
const isWell = takePictures(FOLDER, fields)
// This also creates `tour` itself, into which `makeSheets` writes its pages, if no picture did.
mkdirSync(SHEETS, { recursive: true })
for (const edition of EDITIONS) await makeSheets(edition)
console.log(`\n图片在 ${FOLDER}/，总览见 ${FOLDER}/mine.html、${FOLDER}/center.html 与 ${SHEETS}/`)
process.exitCode = isWell ? 0 : 1
