/** The modules that the sample deployments enable, by the package id that asks. */
const platform = ['UNION_APP', 'ADDRESS_BOOK', 'YYGL', 'DEMO']

const center = [
  'CENTER_HOME',
  'ZAROV',
  'RY_JAVA',
  'MINE_DOC_JAVA',
  'MKJBXX_NEW_JAVA',
  'ACCIDENT_INFO_JAVA',
  'SJZLJC',
  'RESCUE',
  'MKAQJKXT_JAVA',
  'LWSJ_JAVA',
  'MKGYSP_JAVA',
  'SLENC',
  'ALARM_CENTER_JAVA',
  // An authority reads a mine's record, alarms, sensors, people, data and cameras on that mine's own screens.
  'MINEBASICINFO_JAVA',
  'ALERMCENTER_JAVA',
  'SAFE_JAVA',
  'PEOPLE_MINE',
  'INFOUPLOAD_MINE',
  'INDUSTRIALVIDEO_MINE',
  'DATAQUALITY_JAVA',
  'RUNREPORT',
]

const mine = [
  'MINE_HOME',
  'OUTPUT_JAVA',
  'TANSHUI_MANAGER',
  'HEIDENG_DISPACTH',
  'SAFE_JAVA',
  'PRODUCTION_JAVA',
  'DATAQUALITY_JAVA',
  'ALERMCENTER_JAVA',
  'GAS_MANAGER',
  'PEOPLE_MINE',
  'INDUSTRIALVIDEO_MINE',
  'DOUBLECONTRAL_JAVA',
  'INFOUPLOAD_MINE',
  'MINEBASICINFO_JAVA',
  'MINE_BASIC_INFO_EDIT_JAVA',
  'COMPREHENSIVE_EVALUATION_JAVA',
  'KEYEQUIPMENT_JAVA',
  'MANAGER_JAVA',
  'SIGNIN_JAVA',
  'SIGNINSETTING_JAVA',
  'USEDRANK_JAVA',
  'ZAROV_MINE',
  // The mine's insurance lives on the lists and records of the authorities' module.
  'ZAROV',
  'SLENC_MINE',
  'SPEC_REPORT',
]

export const enabledModules: Record<string, string[]> = {
  'com.vornix.strataweb.ting': [...platform, ...center],
  'com.vornix.strataweb.ent': [...platform, ...mine],
  'com.vornix.strataweb.tsz': platform,
}
