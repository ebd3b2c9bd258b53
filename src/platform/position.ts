import { failure } from '@/common/failure'
import type { MapPoint } from '@/components/map/mineMap'

/** Where the phone is, in its own coordinates; rejects when it doesn't know within `timeout` or may not tell. */
export const readPosition = (timeout = 5000) =>
  new Promise<MapPoint>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { longitude, latitude } }) => resolve({ longitude, latitude }),
      (cause) => reject(failure('定位失败', cause)),
      { enableHighAccuracy: true, maximumAge: 30_000, timeout },
    ),
  )
