import { settings } from '@/common/config/settings'
import { loadingHere } from '@/common/loadingHere'
import { useAction } from '@/components/useAction'
import type { MineRecord } from '@/modules/basicInfo/dossier/store'
import { readPosition } from '@/platform/position'

/** The address of a page that shows the way to a place. */
export const buildBaiduDirectionUrl = (query: Record<string, string>) =>
  `${settings.directionUrl}?${new URLSearchParams({ mode: 'driving', output: 'html', src: 'vornix|mine-info', ...query })}`

/** Whether somebody has entered where the mine is. Without that, it can't be shown on the map. */
export const hasPlace = ({ csLongitude, csLatitude }: Partial<MineRecord>) =>
  Boolean(Number(csLongitude) && Number(csLatitude))

const { run } = useAction()

/** Shows the way from here to a mine. Its page replaces the app, so the user can't leave this screen until it opens. */
export const openDirections = ({ csLatitude, csLongitude, csMineName }: Partial<MineRecord>) =>
  run(async () => {
    const close = loadingHere('定位中...')
    const here = await readPosition()
      .catch(() => {
        throw new Error('获取当前定位失败')
      })
      .finally(close)
    window.location.href = buildBaiduDirectionUrl({
      origin: `latlng:${here.latitude},${here.longitude}|name:我的位置`,
      destination: `latlng:${csLatitude},${csLongitude}|name:${csMineName ?? ''}`,
      region: '中国',
    })
  })
