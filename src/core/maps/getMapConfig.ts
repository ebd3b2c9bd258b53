import { tell } from '@/common/dialog'
import { readText } from '../reads'
import type { Extent } from './initMineMap'

interface MapConfig {
  mapExtent: Extent
  mapZoom: number
}

/** "xmin,ymin,xmax,ymax*zoom" */
function parse(text: string): MapConfig {
  const [extent = '', zoom = ''] = text.split('*')
  const mapExtent = extent.split(',').slice(0, 4).map(Number.parseFloat) as Extent
  return { mapExtent, mapZoom: Number.parseInt(zoom, 10) }
}

/** Where a mine's drawing lies in its plane, and how many zooms it has. */
export function getMapConfig(url: string, use: (config: MapConfig) => void) {
  readText(url).then(
    (text) => use(parse(text)),
    () => tell('抱歉，获取数据超时~！'),
  )
}
