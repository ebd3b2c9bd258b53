import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { accidents } from './module'

const component = screens(() => import('./widgets'))('YearWidget')
const name = '本年事故数'

/** Accidents: so far the year's on the area's and the mine's overview, which show them alike. */
export default defineModule(accidents, {
  widgetConfigs: [
    { code: 'ACCIDENT_INFO_WIDGET', name, groupCode: 'onePic', order: 2, component },
    { code: 'ACCIDENT_MINE_WIDGET', name, groupCode: 'mine', order: 4, component },
  ],
})
