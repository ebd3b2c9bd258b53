import { codedDictionary } from '@/common/request/codedDictionary'
import { accidentApi } from './api'

/** The kinds and grades of accidents, "accidType" and "accidGrade", by which records are searched. */
export const accidentDict = codedDictionary('accidentDict', accidentApi.getDicMap)
