/*
 * Holds example queries and parameters for opening the screens. Its ids are written out by hand
 * and follow the patterns by which the other modules build theirs, so a change to those patterns
 * has to be repeated here. The one site it reads comes from a default world, created on import.
 */
import { fileOf } from '../../files'
import type { Samples } from '../../service'
import { createWorld } from '../../world'
import { seamsOf } from './plan'
import { mileageOf } from './videos'

/** What the home hands over when its video is tapped. */
const [, drilled] = seamsOf(createWorld())[0]?.sites ?? []
/**
 * The comma above skips the first site, so `drilled` is `tz-2` at 420 metres. The check before
 * `mileageOf` is needed because a missing seam or site leaves it undefined.
 */
const videos = { workName: drilled?.roadway.name, historyVideoItems: drilled && [mileageOf(drilled)] }

/** The exploration that the samples show, as lists hand it on. */
const shown = {
  id: 'tz-2',
  workName: '3105运输顺槽',
  status: 'Uploaded',
  surveyWaterMileage: 420,
  surveyWaterDate: drilled?.startTime,
  orgName: '探水一队',
  className: '早班',
  isAddAcceptanceCheck: true,
  planUsers: [{ workUserName: '张建军', personType: 0 }],
}

/**
 * Objects travel as JSON text, since a query value is text. Hole 201 is the first of site 2,
 * `jj-25` the newest tunnelling report, as those ids count down, and `jh-next-1` the plan marked
 * as first, hence its `first` of '1'.
 */
export const samples: Samples = {
  '/ts/holeDetails': { query: { title: '3105运输顺槽 420米处', drainId: shown.id } },
  '/ts/holeInfo': { query: { title: '3105运输顺槽 420米处 1孔', acceptanceId: '201', holeDetailId: 'kx-201' } },
  '/ts/abnormalDetail': { query: { row: JSON.stringify(shown) } },
  '/ts/drillDetail': { query: { title: '3105运输顺槽 420米处', drainId: 'tz-2', moduleName: 'all' } },
  '/ts/drillVideo': { query: { videoId: '201' } },
  '/ts/tunnelingReportDetails': { query: { id: 'jj-25' } },
  '/ts/survey/gisDetail': { query: { dillData: JSON.stringify({ drainId: 'tz-2' }) } },
  '/ts/checkAccpetDetail': { query: { id: 'ys-tz-5' } },
  '/ts/planDetail': { query: { id: 'jh-next-1', first: '1' } },
  '/ts/designDetail': { query: { id: 'sj-2' } },
  '/ts/designChangeHostoryList': { query: { id: 'sj-2' } },
  '/ts/designChangedetail': {
    query: { workName: '3105运输顺槽', param: JSON.stringify({ designAlter: { id: 'bg-3' } }) },
  },
  '/ts/designPdf': { query: { ...fileOf('探放水设计汇编.pdf'), index: '0' } },
  '/ts/explorationView': {
    query: {
      pdfName: '探水钻孔验收表',
      pdfUrl: 'services/tanshui_host/CSLE_REPORT/GetReport?type=a.cpt&drainId=tz-2',
    },
  },
  '/ts/planNotice': { query: { noticeType: 'stopTunnelingNotice', dataId: 'jh-tz-2' } },
  '/ts/explorationSearchResult': { query: { params: JSON.stringify({ workName: '3105' }) } },
  '/ts/explorationDetail/:id': { params: { id: 'tz-2' } },
  '/ts/explorationVideoList': { query: { id: 'tz-2', workName: '3105运输顺槽' } },
  '/ts/geophyscialDetail': { query: { id: 'wt-tz-2' } },
  '/ts/videoListDetail': { query: { id: 'tz-2', mile: '420米处', workName: '3105运输顺槽', tunnelId: '3105' } },
  '/ts/videoListDetailNew': { query: { param: JSON.stringify(videos) } },
}
