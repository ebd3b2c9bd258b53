import type { ExplorationVideo, MileageVideoGroup } from '../api'
import { resolveTanshuiFileUrl } from '../documents/fileUrl'

export const mileageText = ({ surveyWaterMileage }: MileageVideoGroup) => `${surveyWaterMileage ?? '--'}米处`
export const hasVideos = ({ videoItems }: MileageVideoGroup) => Boolean(videoItems?.length)

export const sourceOf = ({ videoUrl, mimeType }: ExplorationVideo) => ({
  url: resolveTanshuiFileUrl(videoUrl),
  type: mimeType,
  starts: true,
})

/** How many mileages stand below the player. */
export const BESIDE = 3
/** The first mileage that stands below the player: the one that is shown, unless it is among the last. */
export const besideFrom = (place: number, count: number) => Math.max(Math.min(place, count - BESIDE), 0)

/**
 * The mileage that was chosen comes first. Several of it stand in reverse, those with something to play ahead; all others
 * keep their order.
 */
export function chosenFirst(groups: MileageVideoGroup[], mile: string) {
  const isChosen = (group: MileageVideoGroup) => mileageText(group) === mile
  const chosen = groups.filter(isChosen).reverse()
  return [
    ...chosen.sort((one, other) => Number(hasVideos(other)) - Number(hasVideos(one))),
    ...groups.filter((group) => !isChosen(group)),
  ]
}

/** "2023-05-06T07:08:09.000Z" is eight past seven at the mine: these services write its own time so. */
const momentText = (moment: string) => moment.replace(/T/g, ' ').replace(/\.\d{3}Z$/, '')

/** Empty unless both times are known. */
export const drillingTime = (start?: string | null, end?: string | null) =>
  start && end ? `${momentText(start)} - ${momentText(end)}` : undefined
