import { type Ref, shallowRef, toRaw, watch } from 'vue'
import type { TransducerRecord, TrendPoint } from './sensors'
import { useTurn } from './useTurn'

export type LoadTrend = (sensor: TransducerRecord, signal: AbortSignal) => Promise<TrendPoint[]>

/** What has come, by the sensors of the list: whoever comes back to the list finds it there. */
const trends = new WeakMap<TransducerRecord, TrendPoint[]>()

/** The last readings of the sensor in a row, when its turn has come. */
export function useTrend(row: Ref<Element | undefined>, props: { sensor: TransducerRecord; loadTrend: LoadTrend }) {
  const inTurn = useTurn(row)
  const trend = shallowRef<TrendPoint[]>()
  async function load(sensor: TransducerRecord) {
    trend.value = trends.get(sensor)
    if (trend.value) return
    const points = await inTurn((signal) => props.loadTrend(sensor, signal)).catch(console.log)
    if (!points) return
    trends.set(sensor, points)
    if (sensor === toRaw(props.sensor)) trend.value = points
  }
  watch(() => toRaw(props.sensor), load, { immediate: true })
  return trend
}
