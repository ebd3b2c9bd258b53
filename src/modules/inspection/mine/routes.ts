/*
 * Lists the module's routes. Their components come from one dynamic import, passed as a function,
 * so importing the routes doesn't load the screens. Each route's name is also its key in
 * `./screens`.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const routes = [
  route('/wbjc/index', 'WbjcHome', '外部检查首页', screen('WbjcHome')),
  route('/wbjc/detail', 'WbjcDetail', '外部检查详情', screen('WbjcDetail')),
  route('/wbjc/fieldRecord', 'WbjcFieldRecord', '现场检查记录文书', screen('WbjcFieldRecord')),
  route('/wbjc/notification', 'WbjcNotification', '现场处理措施决定书', screen('WbjcNotification')),
  route('/wbjc/instruction', 'WbjcInstruction', '责令限期整改指令书', screen('WbjcInstruction')),
  route('/wbjc/proposal', 'WbjcProposal', '整改复查意见书', screen('WbjcProposal')),
]
