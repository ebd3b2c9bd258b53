import { BarChart, LineChart, PieChart } from 'echarts/charts'
import {
  GridComponent,
  MarkLineComponent,
  TitleComponent,
  TooltipComponent,
  VisualMapPiecewiseComponent,
} from 'echarts/components'
import { init, use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

// Only the kinds in use: the whole library is several times as heavy.
use([
  BarChart,
  LineChart,
  PieChart,
  GridComponent,
  TitleComponent,
  TooltipComponent,
  MarkLineComponent,
  VisualMapPiecewiseComponent,
  CanvasRenderer,
])

export { init }
