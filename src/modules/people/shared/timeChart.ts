import { writtenMoment } from '@/common/utils/momentOf'
import { areaLine } from '@/components/charts/options'

/** A region's people over a time, with the hour above the day. */
export const timeChart = (
  title: string,
  { xaxis, series }: { xaxis?: string[] | null; series?: { data?: (string | number | null)[] | null }[] | null },
  colour?: string,
) =>
  areaLine({
    title,
    name: title,
    labels: (xaxis ?? []).map((time) => writtenMoment(time, 'hh:mm\nMM-dd')),
    values: (series?.[0]?.data ?? []).map((value) => value ?? '-'),
    colour,
  })
