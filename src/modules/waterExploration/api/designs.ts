/*
 * Reads tunnel designs and the later changes to them, and sends the decision on a design. Designs
 * come as a filtered page, as a plain list of those in approval, or singly by id; changes hang on
 * a design and are listed by its id. HoleDesignRow is shared with the plans, acceptances and
 * transfer documents, so a change to it reaches those as well.
 */
import { path } from '@/common/request/service'
import type { ApprovalFlow, Decision } from './approvals'
import { type ExplorationFile, type Figure, get, type Id, type PageCall, type Paged, put, type Text } from './calls'

/** How a hole is to be drilled. */
export interface HoleDesignRow {
  holeNo?: Figure
  holeAzimuth?: Figure
  holeObliquity?: Figure
  holeDiam?: Figure
  holeDistance?: Figure
  casingDiam?: Figure
  casingLength?: Figure
}

export interface TunnelDesign {
  id: Id
  workName?: Text
  workCode?: Text
  status?: Text
  tunnelDistance?: Figure
  tunnelAzimuth?: Figure
  machineType?: Text
  poleLength?: Figure
  coalLayerName?: Text
  report?: ExplorationFile[] | null
  documents?: ExplorationFile[] | null
  pictures?: ExplorationFile[] | null
  designs?: HoleDesignRow[] | null
}

/**
 * The state is in approvedStatus here, while a design has it in status; code that shows both has
 * to read different fields.
 */
export interface DesignAlter {
  id: Id
  workName?: Text
  approvedStatus?: Text
  tunnelDistance?: Figure
  tunnelAzimuth?: Figure
  machineType?: Text
  poleLength?: Figure
  alterTime?: Text
  coalLayerName?: Text
  flows?: ApprovalFlow | null
}
/**
 * The change itself sits one level down, with its files and holes beside it: the tunnel distance
 * is at entry.designAlter.tunnelDistance.
 */
export interface DesignAlterEntry {
  designAlter: DesignAlter
  documents?: ExplorationFile[] | null
  pictures?: ExplorationFile[] | null
  holes?: HoleDesignRow[] | null
}

export interface DesignFilter {
  year?: string
  /** The id of the face, the same as `id`. */
  workName?: string
  id?: string
  status?: string
}

export const designCalls = {
  // Defaults work at two levels: no filter at all becomes {}, and a field left out becomes an
  // empty text. { year: '2024' } thus sends that year with workName, id and status empty. A null
  // would not be replaced, since defaults apply to undefined alone.
  getTunneldesign: (
    { currentPage, pageSize }: PageCall,
    { year = '', workName = '', id = '', status = '' }: DesignFilter = {},
  ) =>
    get<Paged<TunnelDesign>>(path`/zizavizuv/api/tunneldesign`, {
      currentPage,
      pageSize,
      year,
      workName,
      id,
      status,
      orgCode: '',
    }),
  getTunneldesignApproving: () => get<TunnelDesign[]>(path`/zizavizuv/api/tunneldesign/approving`),
  // Brings a single design in spite of its name, so contentOf fits and rowsOf would throw on a
  // filled record.
  getTunneldesignList: (id: Id) => get<TunnelDesign>(path`/zizavizuv/api/tunneldesign/${id}`),
  putTunneldesignApproved: (decision: Decision) => put(path`/zizavizuv/api/tunneldesign/approved`, decision),
  putTunneldesignRefused: (decision: Decision) => put(path`/zizavizuv/api/tunneldesign/refused`, decision),

  /** Takes the id of a change, or that of a design for the approval of the design itself. */
  getdesignAlterDetail: (id: Id) =>
    get<{ designAlter?: DesignAlter | null }>(path`/zizavizuv/api/designAlter/detail/${id}`),
  getDesignAlterList: (designId: Id) => get<DesignAlterEntry[]>(path`/zizavizuv/api/designAlter/list/${designId}`),
}
