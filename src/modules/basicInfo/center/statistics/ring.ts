import { figureOf } from '@/common/utils/figureOf'
import { ring } from '@/components/charts/ring'
import type { IndexRow } from '../api'

/** The first slice has the first colour, in the chart and in its legend. */
const palette = [
  ...['#F1594B', '#47AEF3', '#F5A623', '#7C7AFF', '#A8B1C3', '#4BB3F4', '#38E4EF', '#00BE8D'],
  ...['#9ACF60', '#F8CC3A', '#D05DD8', '#8A4FD7', '#2C4C9F', '#889FD5', '#A1CBFA', '#DDE0E7'],
]
export const colourOf = (place: number) => palette[place % palette.length]

export const ringChart = (items: IndexRow[]) =>
  ring({
    label: '{c}座',
    slices: items.map(({ indexName, indexNum }, place) => ({
      name: indexName || '--',
      value: figureOf(indexNum) ?? '-',
      colour: colourOf(place),
    })),
  })
