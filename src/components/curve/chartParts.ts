import { DataZoomInsideComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import { use } from 'echarts/core'

// What only curves need; the charts of the homes do without its weight.
use([DataZoomInsideComponent, LegendComponent, TooltipComponent])
