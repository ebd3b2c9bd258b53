import { type ModuleServices, ok, pageOf, type ServiceTable } from '../../service'
import { centerServices } from './center'
import { dictionaryServices } from './dictionaries'
import { enterprisesOf } from './enterprises'
import { createFiles, EDIT_HOST } from './files'
import { createRecords } from './records'
import { regionsOf } from './regions'

const HEAD = 'GET /enterprisee-services/coalCorpBasic/viewCoalBasicInfo/:code'

const basicInfo: ModuleServices = (world) => {
  const files = createFiles()
  const records = createRecords(world, files)
  const { reading, writing } = records
  const { data, dossier } = centerServices(world, records)
  const choices: ServiceTable = {
    ...dictionaryServices,
    'GET /enterprisee-services/coalMainEnterprise/coalMainEnterprisePage': (call) =>
      pageOf(call, enterprisesOf(world.large)),
    'GET /admin/region/getAllRegion': () => ok(regionsOf(world.large)),
  }
  return {
    [EDIT_HOST]: { ...reading, ...writing, ...files.services, ...choices },
    mineBasicInfoMine_pic_java: {},
    // A mine and an authority each read the same records at a service of their own.
    mineBasicInfoMine_host_java: { ...reading, ...dictionaryServices },
    data_host_java: { ...reading, ...data },
    mine_doc_host: dossier,
    // An inspection begins with the address and the head of the mine.
    slenc_host: { [HEAD]: reading[HEAD] as never },
  }
}
export default basicInfo
export { samples } from './samples'
