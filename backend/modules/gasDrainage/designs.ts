/*
 * Answers for roadway designs, the measures that go with them, and the changes of both. The
 * handlers build on the same base: tunnelOf gives the roadway, typesOf its holes by type, filesOf
 * the documents, and designOf joins them. Details then add the approval state from the shared
 * decisions, so an approval made there shows on the next call here. Apart from that nothing is
 * stored, and each answer is built anew from the faces.
 */
import { fileOf } from '../../files'
import { type Call, ok, type ServiceTable } from '../../service'
import { found, pageOf } from './answers'
import type { Decisions } from './approvals'
import type { Face } from './faces'

/**
 * A key may occur twice, as HDXT does, so it does not identify a document. The order matters too,
 * since filesOf picks the form of the address by position.
 */
const kinds = [
  ['DZBG', '3号煤层地质报告.pdf'],
  ['CCSJ', '瓦斯抽采设计.pdf'],
  ['WSYC', '瓦斯涌出量预测报告.pdf'],
  ['MCBZ', '煤尘爆炸性鉴定报告.pdf'],
  ['MCZR', '煤的自燃性鉴定报告.pdf'],
  ['HDXT', '巷道系统图.png'],
  ['HDXT', '通风系统图.png'],
  ['SGCS', '施工安全技术措施.pdf'],
] as const

/**
 * Serves both as a row of the lists and as the head of a detail, which keeps the two alike.
 */
const tunnelOf = ({ id, name, azimuth }: Face) => ({
  id,
  workName: name,
  tunnelHeight: 3.2,
  tunnelWidth: '4.5',
  tunnelAzimuth: azimuth,
})

/** The roadways' designs, the technical measures for them, and a change of each. */
export function designServices(faces: Face[], { waits, flowOf }: Decisions): ServiceTable {
  const faceOf = ({ param }: Call) => faces.find(({ id }) => id === param('id'))

  /** Every other document lies at its full address. */
  const filesOf = ({ hostUrl }: Call) =>
    kinds.map(([fileKey, name], index) => ({ fileKey, ...fileOf(name, index % 2 ? hostUrl('gas_host') : '') }))

  // The first three holes go to the first type and the next three to the second, the same split as
  // the drill sites have. In a face with 200 holes, those after the sixth are left out. The
  // services differ in the name of the remark field, so the caller passes it.
  const typesOf = ({ name, holes }: Face, remark: 'remark' | 'type') =>
    [
      ['本煤层顺层钻孔', '聚氨酯封孔'],
      ['底抽巷穿层钻孔', '水泥砂浆封孔'],
    ].map(([holeType, sealType], group) => ({
      holeType,
      machineType: 'ZDY4000S',
      poleSpecification: 'Φ73×1000mm',
      sealType,
      sealingLength: 12,
      pipeLength: '8',
      files: [fileOf('钻孔布置平面图.png'), fileOf('钻孔布置剖面图.png')],
      [remark]: '钻孔开孔位置避开锚杆',
      parameterDetails: holes.slice(3 * group, 3 * group + 3).map((hole) => ({
        holeNo: hole.holeNo,
        holeAddress: `${name}${hole.position}m处`,
        holeAzimuth: hole.azimuth,
        holeObliquity: hole.dip,
        aperture: '94',
        holeDistance: hole.depth,
        openHeight: 1.5,
        holeSpace: 5,
      })),
    }))

  const designOf = (call: Call, face: Face, remark: 'remark' | 'type') => ({
    ...tunnelOf(face),
    holeParameters: typesOf(face, remark),
    files: filesOf(call),
  })
  // Makes the detail handler for one kind. Without a timeField, flowOf falls back to its own
  // default name. The field agreed is false just for the approver while his decision is open; for
  // face 1 it turns true once he has approved or refused, and anyone else sees true.
  const detail = (kind: 'design' | 'measure', remark: 'remark' | 'type', timeField?: string) => (call: Call) => {
    const face = faceOf(call)
    return found(
      face && {
        ...designOf(call, face, remark),
        flows: flowOf(kind, face.id, timeField),
        agreed: !waits(kind, face.id, call.user),
      },
    )
  }

  return {
    'GET /mkwszc/api/tunnelDesign': (call) => pageOf(call, faces.map(tunnelOf)),
    'GET /mkwszc/api/tunnelDesign/:id': detail('design', 'remark'),
    'GET /mkwszc/api/TunnelConstruction': (call) => pageOf(call, faces.map(tunnelOf)),
    'GET /mkwszc/api/TunnelConstruction/:id': detail('measure', 'type', 'time'),
    'GET /mkwszc/api/design/altering/:id': (call) => {
      const face = faceOf(call)
      // A change is sent without the approval flow, so detail does not fit here.
      return found(face && { ...designOf(call, face, 'remark'), agreed: !waits('designChange', face.id, call.user) })
    },
    'GET /mkwszc/api/tunnelConstruction/altering/:id': (call) => {
      const face = faceOf(call)
      // The documents stand beside the design in this answer, which is why those inside it are set
      // to null.
      return ok(
        face && {
          tunnelDesignOutputDto: { ...designOf(call, face, 'type'), files: null },
          files: filesOf(call),
          agreed: !waits('measureChange', face.id, call.user),
        },
      )
    },
  }
}
