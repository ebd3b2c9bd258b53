/*
 * Holds the fixed choices of the inspection screens: a tree of points to check under each type of
 * inspection, and a flat list of dictionary entries in named groups. Both are constants made when
 * the module loads. The group of report types is filled from reportNames, so a report added there
 * appears here too.
 */
import { reportNames } from './specialReports/items'

/** What an inspection can look at, by its type. */
export const checkTypes = [
  {
    value: 'CHECKUP_WRXZJC',
    label: '五人小组',
    children: [
      {
        value: '101',
        label: '安全管理',
        children: [
          { value: '1011', label: '矿领导带班下井记录是否齐全' },
          { value: '1012', label: '特种作业人员是否持证上岗' },
          { value: '1013AUTO', label: '安全监控系统是否正常运行', specialTag: '/Syn/SLENApi/LoadHistoryAlarms' },
        ],
      },
      {
        value: '102',
        label: '一通三防',
        children: [
          { value: '1021', label: '采掘工作面风量是否满足要求' },
          { value: '1022', label: '瓦斯检查制度是否落实' },
          { value: '1023', label: '综合防尘设施是否完好' },
        ],
      },
      {
        value: '103',
        label: '机电运输',
        children: [
          { value: '1031', label: '井下电气设备有无失爆' },
          { value: '1032', label: '提升运输保护装置是否齐全可靠' },
        ],
      },
    ],
  },
  {
    value: 'CHECKUP_ZXJC',
    label: '专项检查',
    children: [{ value: '201', label: '防治水', children: [{ value: '2011', label: '是否执行探放水规定' }] }],
  },
]

/**
 * A key is unique within its group alone: "1" is a type of document, of leave and a gender, so
 * look entries up by group and key. The keys of leave, 1 to 4, are also the numbers attendance
 * counts by and must change together with them.
 */
export const dictionaries = [
  ['文书类型', '1', '现场处理措施决定书'],
  ['文书类型', '2', '责令限期整改指令书'],
  ['文书类型', '3', '现场检查方案'],
  ['文书类型', '4', '现场检查记录'],
  ['文书类型', '5', '整改复查意见书'],
  ['法律条规', '1', '《煤矿安全规程》第一百三十五条'],
  ['法律条规', '2', '《煤矿安全规程》第四百八十一条'],
  ['隐患类型', '1', '安全管理'],
  ['隐患类型', '2', '现场作业'],
  ['隐患专业', '1', '通风'],
  ['隐患专业', '2', '机电'],
  ['请假类型', '1', '事假'],
  ['请假类型', '2', '病假'],
  ['请假类型', '3', '外出'],
  ['请假类型', '4', '内部办公'],
  ['在职状态', '1', '在职'],
  ['在职状态', '0', '离职'],
  ['性别', '1', '男'],
  ['性别', '2', '女'],
  ...Object.entries(reportNames).map(([code, name]) => ['专项推送内容', code, name]),
].map(([groupName, dictKey, dictValue]) => ({ groupName, dictKey, dictValue }))
