import { isOff } from '../flags'

/** Air and coal run through a mine alike. What tells them apart is written here. */
export const wind = { type: 'Wind', word: '风流', color: '#314cff', arrow: './img/arrow_green.png' }
export const coal = { type: 'Coal', word: '煤流', color: '#cb4101', arrow: './img/arrow_black.png' }

export type FlowKind = typeof wind

/** Pairs of coordinates by the name of the flow. The longitude comes first. */
export type FlowSet = Record<string, [number, number][]>

export const kindOf = (isWind: boolean | number) => (isOff(isWind) ? coal : wind)
