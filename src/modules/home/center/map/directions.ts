import { settings } from '@/common/config/settings'
import { loadingHere } from '@/common/loadingHere'
import { useAction } from '@/components/useAction'
import type { MineRecord } from '@/modules/basicInfo/dossier/store'
import { readPosition } from '@/platform/position'

/** The address of the map service's page that shows a way. */
export const buildBaiduDirectionUrl = (query: Record<string, string>) =>
  `${settings.directionUrl}?${new URLSearchParams({ mode: 'driving', output: 'html', src: 'vornix|mine-info', ...query })}`

/** A mine whose place nobody entered is not on the map, and no way leads there. */
export const hasPlace = ({ csLongitude, csLatitude }: Partial<MineRecord>) =>
  Boolean(Number(csLongitude) && Number(csLatitude))

const { run } = useAction()

/** Shows the way from here to a mine, in place of the app: nobody may have gone on to another screen by then. */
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
