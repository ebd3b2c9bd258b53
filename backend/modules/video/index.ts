/*
 * Answers requests about the mines' cameras at two levels. The regional host sums up the mines of
 * an area: how many are linked, how their online rate went, and how many cameras each has running.
 * The host of a single mine lists its cameras by profession and adds the addresses of their
 * pictures. Mines come from listedMines or mineFor, cameras from camerasOf, so the counts on both
 * levels rest on the same source.
 */
import { type Camera, camerasOf, professions } from '../../cameras'
import { daysBefore } from '../../clock'
import { areaFor, type Call, type ModuleServices, mineFor, ok, pageOf, type Samples } from '../../service'
import { cameraViews, viewsOf } from '../../stream'
import { linkOf, onlineRate } from '../../transmission'
import { areasBelow, authority, count, listedMines, type Mine } from '../../world'

/**
 * Serves as table key, as the host for picture addresses and within the sample's hlsUrl, so the
 * three have to change together.
 */
const MINE_HOST = 'industrialVideoMine_host_java'
const VIDEO = 'MKTXJSXT'

/** The mines' cameras: how many there are, and what they see. */
const video: ModuleServices = (world) => {
  // A mine counts as indexed unless its link state is '02'. The chart below uses the same test for
  // its connected mines.
  const summaryOf = (mines: Mine[]) => ({
    csMineCodeNum: mines.length,
    csMineIndexNum: mines.filter((mine) => linkOf(mine, VIDEO) !== '02').length,
  })
  const onlineOf = (cameras: Camera[]) => cameras.filter(({ online }) => online).length
  // A call that names no known mine gets an empty list, so the handlers below need no refusal of
  // their own.
  const camerasFor = (call: Call) => {
    const mine = mineFor(call)
    return mine ? camerasOf(world, mine) : []
  }

  return {
    industrialVideo_host_java: {
      'GET /rozuze3/center/video/info/getCentTransChartVo': (call) => {
        const mines = listedMines(world, areaFor(call))
        const connected = mines.filter((mine) => linkOf(mine, VIDEO) !== '02')
        // Averages the rate over connected mines only. With none of them the sum is 0 and the
        // divisor 1, which gives 0 instead of NaN.
        const rateOn = (day: string) =>
          connected.reduce((sum, mine) => sum + onlineRate(world, mine, VIDEO, day), 0) / (connected.length || 1)
        // The seven full days before today, oldest first: index 0 is 7 days back, index 6 is
        // yesterday.
        const days = count(7, (index) => daysBefore(world.today(), 7 - index))
        return ok({
          centTransVo: {
            abnormalCount: mines.filter((mine) => linkOf(mine, VIDEO) === '01').length,
            normalCount: mines.filter((mine) => linkOf(mine, VIDEO) === '00').length,
          },
          chartModel: { series: [{ data: days.map((day) => ({ label: day, value: rateOn(day) })) }] },
        })
      },
      'GET /rozuze3/center/video/info/getRegionalIndexInfoAllVo': (call) => {
        // An area with nothing below it still gets its own summary; only haveOrg turns false and
        // the list of sub-areas is empty.
        const below = areasBelow(areaFor(call))
        return ok({
          haveOrg: below.length > 0,
          indexInfoVo: {
            ...summaryOf(listedMines(world, areaFor(call))),
            regionalIndexInfoVos: below.map(({ id, text }) => ({
              logicOrgId: id,
              orgName: `${authority.name}${text}`,
              ...summaryOf(listedMines(world, id)),
            })),
          },
        })
      },
      'POST /rozuze3/center/video/info/getVideoCameraPage': (call) => {
        // A missing name becomes the empty string, which every name includes, so nothing is
        // filtered out.
        const found = listedMines(world, areaFor(call)).filter(({ name }) => name.includes(call.body.csMineName ?? ''))
        const { records, total } = pageOf(call, found)
        return ok({
          total,
          records: records.map((mine) => {
            // Cameras are looked up after paging, hence only for the mines on the page. Offline is
            // the remainder: 12 cameras with 9 online leave 3.
            const cameras = camerasOf(world, mine)
            const onlineNum = onlineOf(cameras)
            return { orgCode: mine.code, csMineName: mine.name, onlineNum, offlineNum: cameras.length - onlineNum }
          }),
        })
      },
    },

    [MINE_HOST]: {
      ...cameraViews,
      'GET /enterprisee-services/videoInitDict/tree': (call) => {
        const cameras = camerasFor(call)
        return {
          records: professions.map(({ code, name }) => {
            // Professions without cameras stay in the tree with zero counts.
            const own = cameras.filter(({ profession }) => profession === code)
            return {
              dictCode: code,
              dictName: name,
              total: own.length,
              online: onlineOf(own),
              childNode: own.map(({ id }) => ({ id })),
            }
          }),
        }
      },
      'GET /enterprisee-services/cameraSetting/cameraSettingPage': (call) => {
        // An empty type selects all cameras. In the rows online is a code, 0 for running and 1 for
        // not. The blank snapPicUrlCloud is spread last so that it overrides whatever viewsOf
        // gave; it hits rows 1, 4, 7 of the filtered list, so the same camera may differ between
        // filters.
        const type = call.query('professionTypeCode')
        return {
          records: camerasFor(call)
            .filter(({ profession }) => !type || profession === type)
            .map((camera, index) => ({
              locationTypeCode: camera.place,
              locationTypeName: camera.placeName,
              sourceName: camera.name,
              online: camera.online ? 0 : 1,
              networkOperatorCode: camera.operator,
              ...viewsOf(call.hostUrl(MINE_HOST), camera.name, camera.online),
              // Not every camera has sent a picture.
              ...(index % 3 === 1 && { snapPicUrlCloud: '' }),
            })),
        }
      },
    },
  }
}

export default video

/**
 * These queries supply the parameters that the two pages are opened with.
 */
export const samples: Samples = {
  '/industrialVideoNew/list': { query: { orgId: '9001' } },
  '/industrialVideo/videoPage': { query: { hlsUrl: `/services/${MINE_HOST}/cloud/1.m3u8` } },
}
