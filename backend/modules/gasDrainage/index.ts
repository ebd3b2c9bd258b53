/*
 * Puts the gas drainage services together for two hosts, one for the module's own calls and one
 * for the map server. Faces and decisions are created once per world and handed to the services,
 * so an approval in one shows in the others.
 */
import { fileServices, reportServer } from '../../files'
import type { ModuleServices } from '../../service'
import { acceptanceServices } from './acceptances'
import { createDecisions } from './approvals'
import { designServices } from './designs'
import { drillingServices } from './drilling'
import { facesOf } from './faces'
import { holeServices, roadwayServices } from './map'
import { messageServices } from './messages'
import { planServices } from './plans'

const gasDrainage: ModuleServices = (world) => {
  const faces = facesOf(world)
  const decisions = createDecisions(world)
  // Where two tables hold the same route, the one spread later wins.
  return {
    gas_host: {
      ...decisions.services,
      ...designServices(faces, decisions),
      ...planServices(faces, decisions),
      ...drillingServices(faces, decisions),
      ...acceptanceServices(faces, decisions),
      ...messageServices(world, faces, decisions),
      ...holeServices(faces),
      ...fileServices,
      ...reportServer('瓦斯抽采报表', { type: '模板', time: '日期', editer: '制表人', id: '钻孔' }),
    },
    geo_server_host: roadwayServices(faces),
  }
}
export default gasDrainage
export { samples } from './samples'
