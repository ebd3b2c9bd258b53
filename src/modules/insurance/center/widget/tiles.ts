/*
 * Decides which tiles a user's home shows and where they lead. tilesOf looks up the list for the
 * role, gives none for a role that is unknown or has no list, and adds the phone number to an
 * expert's link to the expert files.
 */
import type { Role, ZovUserInfo } from '@/modules/insurance/shared/user'

export interface Tile {
  icon: string
  text: string
  /** Where it leads. */
  code: string
}

/**
 * The keys are also the only texts that tile accepts, so a new tile needs its icon here first.
 */
const icons = {
  事故预防服务: 'ic_fw_sgyffw',
  风险隐患: 'ic_fw_fxyh',
  专家档案: 'ic_fw_zjda',
  事故信息: 'ic_fw_sgxx',
  保单信息: 'ic_fw_bdgl',
  理赔信息: 'lpxx',
}
const tile = (text: keyof typeof icons, code: string): Tile => ({ icon: icons[text], text, code })

const ACCIDENTS = tile('事故信息', '/zarov/AccidentInfo/index')
/**
 * Firms and experts share this array, so tilesOf copies the entry it changes for an expert.
 */
const ofFirm = [
  tile('事故预防服务', '/zarov/orderList/index'),
  tile('风险隐患', '/zarov/ExpertDiagnose/index'),
  tile('专家档案', '/zarov/ExpertFile/index'),
  ACCIDENTS,
]

const tiles: Partial<Record<Role, Tile[]>> = {
  insurer: [
    tile('事故预防服务', '/zarov/orderList/tabIndex'),
    tile('风险隐患', '/zarov/RiskDiagnosis/tabIndex?isService=3'),
    tile('专家档案', '/zarov/ExpertFile/tabIndex'),
    ACCIDENTS,
    tile('保单信息', '/zarov/PolicyInfo/tabIndex'),
    tile('理赔信息', '/zarov/ClaimsInfo/tabIndex'),
  ],
  firm: ofFirm,
  expert: ofFirm,
}

/** Where a user's home leads. An expert sees no file but his own. */
export const tilesOf = (role: Role | undefined, { phone }: ZovUserInfo): Tile[] =>
  ((role && tiles[role]) ?? []).map((entry) =>
    role === 'expert' && entry.text === '专家档案' ? { ...entry, code: `${entry.code}?phone=${phone ?? ''}` } : entry,
  )
