/*
 * Gives the dossier its module handle and its host key.
 */
import { moduleHandle } from '@/common/config/module'

export const mineDossier = moduleHandle('煤矿档案首页', 'MINE_DOC_JAVA')

export const hosts = { mineDoc: 'mine_doc_host' }
