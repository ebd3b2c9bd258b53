/*
 * Builds the routes of the mine record editor: one for the dashboard and one for each entry of
 * MBI_SECTIONS. The section routes share the SectionScreen component, and sectionRoute hands it
 * the matching entry together with the organisation code from the path. A section's id is both its
 * path segment and its route name, so changing an id changes the address and each push by name.
 */
import type { RouteLocationNormalized } from 'vue-router'
import { route, screens, withProps } from '@/common/router/route'

const screen = screens(() => import('./screens'))

/** The sections in the order of their cards. The service knows them by the same ids. */
export const MBI_SECTIONS = [
  { id: 'MineInfoBasic', title: '企业基础信息' },
  { id: 'MineWellSummary', title: '矿井概要信息' },
  { id: 'ProduceSkillAndMethod', title: '生产工艺和方法' },
  { id: 'WellFieldInfo', title: '井田信息' },
  { id: 'MiningSetup', title: '开采布置' },
  { id: 'DisasterGuardInfo', title: '灾害防治信息' },
  { id: 'MiningWorkSpace', title: '采煤工作面信息' },
  { id: 'DiggingWorkSpace', title: '掘进工作面信息' },
  { id: 'ConstructionOrg', title: '施工单位' },
  { id: 'SupervisionOrg', title: '监理单位' },
  { id: 'HostingOrg', title: '托管单位' },
  { id: 'EmergencyRescueTeam', title: '应急救援队伍' },
  { id: 'MineBluePrint', title: '煤矿图纸' },
  { id: 'InfoAndMonitorSystem', title: '信息及监控系统' },
  { id: 'OperatorInfo', title: '作业人员信息' },
  { id: 'IdAndLicenseInfo', title: '证照信息' },
  { id: 'MiningWorkspaceYearReport', title: '采煤工作面进度信息(年报)' },
  { id: 'DiggingWorkspaceYearReport', title: '掘进工作面进度信息(年报)' },
] as const

/**
 * A union of the literal entries, thanks to `as const`, so a misspelt id fails to compile.
 */
export type Section = (typeof MBI_SECTIONS)[number]

const sectionRoute = (section: Section) =>
  withProps(
    ({ params }: RouteLocationNormalized) => ({ section, orgCode: params.orgCode }),
    route(`/mineBasicInfoEdit/${section.id}/:orgCode`, section.id, section.title, screen('SectionScreen')),
  )

export const mineBasicInfoEditRoutes = [
  route('/mineBasicInfoEdit', 'MineInfoDashboard', '煤矿基本信息维护', screen('MineInfoDashboard')),
  ...MBI_SECTIONS.map(sectionRoute),
]
