/** Which sensors a curve screen draws, and how; the caller's own window travels along unused. */
export interface HorizontalChartParams {
  transducerName?: string
  /** The keys of the sensors, joined by ",". */
  stransducers: string
  startTime?: string
  endTime?: string
  /** "left": a value holds until the next one comes. */
  step?: 'left' | false
  /** "0" is normal. */
  transducerState?: string | number
  transducerTypeCode?: string
  stationCode?: string
  /** Several sensors, chosen to be compared. */
  lineAnalysisFlag?: boolean
}

export interface CurveQuery {
  stransducers: string
  startTime: string
  endTime: string
}

export interface Series {
  name: string | null
  /** How it goes from value to value; most lines slope. */
  step?: string | boolean | null
  data?: { x: string; y: number | string | null; customdata?: string | null }[] | null
}

/** What the sensor says now. */
export interface CurveHeader {
  transducerStatueName?: string | null
  ssTransducerValueStr?: string | number | null
  unit?: string | null
  csDataTime?: string | null
  transducerName?: string | null
}

type Code = string | number | null | undefined

/** Only all four together name a sensor: a code may return in another station. */
export const sensorKey = (mine: Code, station: Code, sensor: Code, type: Code) =>
  [mine, station, sensor, type].map((code) => code ?? '').join('|')

/** A curve is long. As a blob it goes to a worker to be read; as text it would hold up the page. */
export const asBlob = { responseType: 'blob', doLoading: false } as const
