import { codedDictionary } from '@/common/request/codedDictionary'
import { rescueDictApi } from './api'

/** What experts are known for: "ExpertType". */
export const rescueDict = codedDictionary('rescueDict', rescueDictApi.getExpertDictSimple)
