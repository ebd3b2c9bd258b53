import type { MapPoint } from '@/components/map/mineMap'

/** Where the phone is; rejects when it doesn't know or may not tell. */
export const readPosition = () =>
  new Promise<MapPoint>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
      maximumAge: 30_000,
      timeout: 5000,
    }),
  )
