import { settings } from '@/common/config/settings'
import { toast } from '@/common/toast'
import type { MineRecord } from '@/modules/basicInfo/dossier/store'
import { readPosition } from '@/platform/position'

/** The address of the map service's page that shows a way. */
export const buildBaiduDirectionUrl = (query: Record<string, string>) =>
  `${settings.directionUrl}?${new URLSearchParams({ mode: 'driving', output: 'html', src: 'vornix|mine-info', ...query })}`

/** A mine whose place nobody entered is not on the map, and no way leads there. */
export const hasPlace = ({ csLongitude, csLatitude }: Partial<MineRecord>) =>
  Boolean(Number(csLongitude) && Number(csLatitude))

/** Shows the way from here to a mine, in place of the app. */
export async function openDirections({ csLatitude, csLongitude, csMineName }: Partial<MineRecord>) {
  try {
    const { latitude, longitude } = await readPosition()
    window.location.href = buildBaiduDirectionUrl({
      origin: `latlng:${latitude},${longitude}|name:我的位置`,
      destination: `latlng:${csLatitude},${csLongitude}|name:${csMineName}`,
      region: '中国',
    })
  } catch {
    toast.fail('获取当前定位失败')
  }
}
