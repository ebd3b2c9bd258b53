import type { CameraRecord } from '../api'

const FOLDER = './places/'
const files = import.meta.glob<string>('./places/*.svg', { eager: true, import: 'default' })

/** A picture for each kind of place that cameras look at, by its code. */
export const cameraLocationIcons = new Map(
  Object.entries(files).map(([file, address]) => [file.slice(FOLDER.length, -'.svg'.length), address]),
)
export const otherPlace = cameraLocationIcons.get('OTHER')

/** The last picture from the camera, or else a drawing of the place. */
export const pictureOf = ({ snapPicUrlCloud, locationTypeCode }: CameraRecord) =>
  snapPicUrlCloud || cameraLocationIcons.get(locationTypeCode ?? '') || otherPlace
