import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))
/** The pictures of places load with the list alone. */
const listScreen = screens(() => import('./cameras'))

export const mineVideoRoutes = [
  route('/industrialVideo/index', 'industrialVideo-index', '工业视频主页', listScreen('CameraList')),
  route('/industrialVideo/videoPage', 'industrialVideo-videoPage', '视频主页', screen('VideoPage')),
]
