/*
 * Builds the app and a bare page into a temporary folder, measures both in one Chromium, and
 * prints a report. The two builds come first, because the measurements load their output.
 * compareStarts sets the app against the bare page, while the functions from pauses get the app
 * alone. Results stay in constants until the browser is closed and the folder is gone, and a
 * single text at the end shows them all.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from 'unplugin-vue-components/resolvers'
import components from 'unplugin-vue-components/vite'
import { build } from 'vite'
import { findChromium } from '../scripts/chromium'
import {
  measureAccidents,
  measureAddressBook,
  measureAlarms,
  measureBasicInfo,
  measureCameras,
  measureContractors,
  measureCurves,
  measureDispatch,
  measureEvents,
  measureExperts,
  measureFiles,
  measureGasMap,
  measureGasReport,
  measureLeaders,
  measureMachine,
  measureMineRecords,
  measureMines,
  measurePeople,
  measurePersons,
  measureQuality,
  measureRanking,
  measureRegionCurve,
  measureSelectors,
  measureSensors,
  measureSignIns,
  measureSurvey,
  measureTicks,
} from './pauses'
import { compareStarts, type Start } from './starts'

/** How long an answer takes at a mine with a weak network, in milliseconds. */
const YARD = 400

/**
 * A fresh folder for each run keeps these bundles apart from the project's own output and from
 * those of another run.
 */
const folder = mkdtempSync(join(tmpdir(), 'bench-'))
const outputs = { app: join(folder, 'app'), bare: join(folder, 'bare') }
// No config file is named, so Vite finds the project's own in the working directory, and only the
// output folder differs from a usual build. The bare page's root is a relative path as well, so
// the script has to be started from the project's root.
await build({ logLevel: 'error', build: { outDir: outputs.app } })
// The bare page takes the framework as it comes, without what the app's own build leaves out.
await build({
  logLevel: 'error',
  configFile: false,
  root: 'bench/bare',
  plugins: [vue(), components({ dirs: [], dts: false, resolvers: [VantResolver()] })],
  build: { outDir: outputs.bare, target: 'chrome87' },
})

/**
 * One browser serves all measurements, so launching it costs time only once and falls into none of
 * the results.
 */
const browser = await chromium.launch({ executablePath: findChromium() })

/**
 * The same two bundles are compared twice, here without a delay of the script's own and then with
 * YARD. That is why the report gives their sizes only once, from this run.
 */
const near = await compareStarts(browser, outputs)
const yard = await compareStarts(browser, outputs, YARD)
/**
 * From here on each measurement is awaited before the next begins. Run side by side, they would
 * compete for the processor and lengthen each other's pauses.
 */
const book = await measureAddressBook(browser, outputs.app)
const persons = await measurePersons(browser, outputs.app)
/**
 * Some measurements, like this one, give a single number; others give an object with one time for
 * each action. The report has to read each in its own shape.
 */
const ticks = await measureTicks(browser, outputs.app)
const leaders = await measureLeaders(browser, outputs.app)
const signIns = await measureSignIns(browser, outputs.app)
const files = await measureFiles(browser, outputs.app)
const experts = await measureExperts(browser, outputs.app)
/**
 * Gives two groups of times, one for choosing mines and one for choosing experts, each with its
 * own line in the report.
 */
const selectors = await measureSelectors(browser, outputs.app)
const alarms = await measureAlarms(browser, outputs.app)
const basicInfo = await measureBasicInfo(browser, outputs.app)
const contractors = await measureContractors(browser, outputs.app)
const mineRecords = await measureMineRecords(browser, outputs.app)
const gasReport = await measureGasReport(browser, outputs.app)
const ranking = await measureRanking(browser, outputs.app)
const sensors = await measureSensors(browser, outputs.app)
const mines = await measureMines(browser, outputs.app)
const quality = await measureQuality(browser, outputs.app)
const accidents = await measureAccidents(browser, outputs.app)
const cameras = await measureCameras(browser, outputs.app)
/**
 * Besides times, the result holds players, a count that the report prints without a unit. The
 * pictures of cameras and the clips of events are such counts too.
 */
const dispatch = await measureDispatch(browser, outputs.app)
const events = await measureEvents(browser, outputs.app)
const regionCurve = await measureRegionCurve(browser, outputs.app)
const people = await measurePeople(browser, outputs.app)
const curves = await measureCurves(browser, outputs.app)
const machine = await measureMachine(browser, outputs.app)
const survey = await measureSurvey(browser, outputs.app)
const gasMap = await measureGasMap(browser, outputs.app)
// Everything the report needs is in memory by now. The browser goes first, as it is what used the
// files that the next line deletes.
await browser.close()
rmSync(folder, { recursive: true })

/**
 * Counts 1000 bytes to a kB, not 1024, and rounds to whole ones: 1,234,567 bytes become "1235 kB".
 */
const kB = (bytes: number) => `${(bytes / 1000).toFixed(0)} kB`
/**
 * Script and style count together for the ratio, while the line printed beside it shows them
 * apart.
 */
const bytes = ({ script, style }: Start) => script + style
const weight = ({ script, style }: Start) => `${kB(script)} script + ${kB(style)} style`
const ms = (time: number) => `${time.toFixed(0)} ms`
const time = ({ time }: Start) => ms(time)
/**
 * The first value is the app's and the second the bare page's, so 700 against 500 gives "1.40
 * times", and less than 1 means that the app does better. It takes the unrounded values, so it can
 * differ slightly from what the rounded ones beside it suggest.
 */
const ratio = (a: number, b: number) => `${(a / b).toFixed(2)} times`
// The goals are only text for the reader: no value is compared with them, and missing one does not
// make the run fail. Most amounts, such as 20,000 people or 2,000 mines, are written out here too,
// so whoever changes what a measurement loads must also change its line.
console.log(`
Until the login screen can be used, against a bare page with the same framework and controls:
  bytes           ${ratio(bytes(near.app), bytes(near.bare))}   ${weight(near.app)}; bare: ${weight(near.bare)}   (goal: at most 1.40)
  time            ${ratio(near.app.time, near.bare.time)}   ${time(near.app)}; bare: ${time(near.bare)}
  in a mine's yard, ${YARD} ms to each answer
                  ${ratio(yard.app.time, yard.bare.time)}   ${time(yard.app)}; bare: ${time(yard.bare)}   (goal: at most 1.50)

The longest pause on a phone six times slower than this machine:
  an address book of 20,000 people: opening ${ms(book.open)}, searching ${ms(book.search)}, scrolling ${ms(book.scroll)}
  a shift of 1,500 persons: opening ${ms(persons.open)}, scrolling ${ms(persons.scroll)}
  500 reports: ticking all of them ${ms(ticks)}
  choosing shift leaders among 3,000 people: opening ${ms(leaders.open)}, unfolding two departments ${ms(leaders.unfold)}, ticking all ${ms(leaders.ticks)}
  the sign-ins of 2,000 inspectors: opening ${ms(signIns.open)}, unfolding a county ${ms(signIns.unfold)}, scrolling ${ms(signIns.scroll)}
  5,000 personnel files: opening ${ms(files.open)}, going to a letter ${ms(files.jump)}, scrolling ${ms(files.scroll)}
  2,000 experts: opening ${ms(experts.open)}, a tap on a letter ${ms(experts.jump)}
  choosing among 2,000 mines: opening ${ms(selectors.mines.open)}, a tick ${ms(selectors.mines.tick)}
  choosing among 2,000 experts: opening ${ms(selectors.experts.open)}, a tick ${ms(selectors.experts.tick)}
  1,000 alarms: scrolling through them ${ms(alarms)}
  a mine's basic information, 3,300 regions: opening it ${ms(basicInfo.build)}, a section ${ms(basicInfo.open)}, choosing a county ${ms(basicInfo.choose)}, searching among 3,000 enterprises ${ms(basicInfo.search)}
  30 contractors with 120 certificates: opening ${ms(contractors.open)}, unfolding all ${ms(contractors.unfold)}
  the records of 2,000 mines: by their letters ${ms(mineRecords.letters)}, going to a letter ${ms(mineRecords.jump)}, page by page ${ms(mineRecords.pages)}
  a gas report of 2,000 mines: opening ${ms(gasReport.home)}, finding one ${ms(gasReport.picker)}, ticking all ${ms(gasReport.ticks)}, scrolling through 2,000 rows ${ms(gasReport.rows)}
  1,000 mines by their use of the app: opening and scrolling ${ms(ranking)}
  400 sensors with their trends: scrolling through them ${ms(sensors)}
  2,000 mines: scrolling through them ${ms(mines)}
  how good the data of 2,000 mines are: opening ${ms(quality.open)}, scrolling through them ${ms(quality.scroll)}, coming back to the last ${ms(quality.back)}
  the accidents of 2,000 mines, 200 pages: scrolling through them ${ms(accidents.scroll)}, coming back to the last ${ms(accidents.back)}
  900 cameras: opening with ${cameras.pictures} pictures ${ms(cameras.open)}, scrolling through them ${ms(cameras.scroll)}
  60 cameras that an analysis watches: opening ${ms(dispatch.open)}, scrolling through them ${ms(dispatch.scroll)}, ${dispatch.players} videos at most
  195 events with clips: opening ${ms(events.open)}, scrolling through them with ${events.clips} players at most ${ms(events.scroll)}
  a sensor's 15 days, 130,000 readings: drawing ${ms(regionCurve)}
  the people of a month, 8,600 counts: drawing ${ms(people.draw)}, zooming ${ms(people.zoom)}
  curves of 155,000 readings: drawing ${ms(curves.draw)}, zooming ${ms(curves.zoom)}
  a machine's 400 values: scrolling through them ${ms(machine.scroll)}, a poll ${ms(machine.poll)}; a day of one, 86,400 readings: drawing ${ms(machine.draw)}
  a seam's map with 200 drill sites: building ${ms(survey.build)}, tapping a site ${ms(survey.tap)}, opening it ${ms(survey.open)}
  a gas map with 2,000 boreholes: drawing ${ms(gasMap.draw)}, dragging ${ms(gasMap.drag)}, zooming ${ms(gasMap.zoom)}`)
