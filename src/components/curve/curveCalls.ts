import { type Bare, path, type service } from '@/common/request/service'
import { asBlob, type CurveHeader, type CurveQuery } from './curves'

/** What a curve screen asks the service that its sensor belongs to. */
export const curveCalls = (calls: Pick<ReturnType<typeof service>, 'get'>) => ({
  getTransdcuerInfo: (query: CurveQuery) =>
    calls.get<CurveHeader | null>(path`/stoneowl-app/safety/getTransdcuerInfo`, query),
  lineGraphShowLine: (query: CurveQuery, signal: AbortSignal) =>
    calls.get<Bare<Blob>>(
      path`/stoneowl-app/lineGraph/showLine2`,
      { ...query, maxLen: 500_000 },
      { ...asBlob, signal },
    ),
})
