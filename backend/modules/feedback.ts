/*
 * Takes in what users report as questions, suggestions and complaints, and keeps the files, chats
 * and ratings that go with it. The three kinds share the list `reports`; `insert` and `page` are
 * made for a kind, while `detail` and the chat find their record by id alone. Files are uploaded
 * first, and a report then names them by id. A stored report changes its state only in `move`. All
 * of it is in memory, and reports, files and messages draw their ids from one counter.
 */
import { anon, type Call, type ModuleServices, numbering, ok, pageOf, refuse, type Samples } from '../service'
import { people } from '../world'

type Kind = 'questions' | 'suggestion' | 'complaint'

/**
 * `state` holds the label that the screen shows, not a code, and the steps in `move` compare this
 * text, so a changed label has to be changed there and in `stages` as well.
 */
interface Report {
  id: string
  kind: Kind
  owner: string
  taskNo?: string
  content: string
  state: string
  createTime: string
  mobilePhone: string
  systemId: string
  moduleId?: string
  questionType?: string
  evaluateGrade?: number
  result?: string
  files: string[]
}

const systems = [
  { id: 'p1', name: '石鸮', modules: ['报警中心', '外部检查', '专项汇报'] },
  { id: 'p2', name: '青鸮', modules: ['执法检查', '监测预警'] },
  { id: 'p3', name: '视频平台', modules: [] },
]
const questionTypes = [
  { dict_name: '功能异常', dict_code: 'bug' },
  { dict_name: '数据不准', dict_code: 'data' },
  { dict_name: '账号权限', dict_code: 'account' },
]
/**
 * Two sets of codes share this table: words and numbers. "Handling" and 2 lead to the same label.
 */
const stages: Record<string, string> = { WaitingConfirm: '待确认', Handling: '处理中', 1: '已提交', 2: '处理中' }
const CUSTOMER_SERVICE = '客服小沃'

const feedback: ModuleServices = (world) => {
  const now = world.time
  const nextId = numbering(100)

  const files = new Map<string, File>()
  const ratings = new Map<string, { score: number; createTime: string }>()
  const conversations = new Map<string, object[]>()
  // Also the base of each new report in `insert`, which then overrides the owner, phone, system
  // and files. The default for `id` is evaluated on each call, so every report draws its own
  // number, and a question's `taskNo` contains it.
  const sample = (kind: Kind, state: string, content: string, id = nextId()): Report => ({
    id,
    kind,
    owner: '',
    taskNo: kind === 'questions' ? `GD2026${id}` : undefined,
    content,
    state,
    createTime: now(),
    mobilePhone: people[5]?.phone ?? '',
    systemId: 'p1',
    moduleId: '报警中心',
    questionType: 'data',
    files: [],
  })
  // The order matters: these take the first five ids, and `samples` at the end names 101, 104 and
  // 105 as a question, a suggestion and a complaint. A call of `nextId` before this list would
  // shift them.
  const reports: Report[] = [
    sample('questions', '待确认', '主井口甲烷传感器的数值比现场仪表高，请核实校准系数。'),
    sample('questions', '处理中', '报警列表翻到第二页后停住了。'),
    sample('questions', '已关闭', '新来的通风员登录不了。'),
    sample('suggestion', '处理中', '希望井下人数能按区队分开显示。'),
    sample('complaint', '已提交', '上周的停机维护没有提前通知。'),
  ]

  // An empty `owner` marks the built-in reports, which every user sees beside their own.
  const own = (call: Call, kind: Kind) =>
    reports.filter((report) => report.kind === kind && ['', call.user.id].includes(report.owner))
  const find = (id = '') => reports.find((report) => report.id === id)

  // The report is spread first so that the later keys win: `questionType` turns from a code into
  // its name, and `files` from ids into objects with a path.
  const show = (report: Report) => {
    const system = systems.find(({ id }) => id === report.systemId)?.name
    return {
      ...report,
      statusName: report.state,
      fromSystem: system,
      fromProduct: system,
      moduleName: report.moduleId || null,
      questionType: questionTypes.find(({ dict_code }) => dict_code === report.questionType)?.dict_name,
      duration: report.state === '已关闭' ? '1天2小时' : undefined,
      files: report.files.map((id) => ({
        id,
        filepath: `feedback/${id}/${files.get(id)?.name}`,
        fileName: files.get(id)?.name,
      })),
    }
  }

  const page = (kind: Kind) => (call: Call) => {
    // `stage` goes before `status`. A code that `stages` does not know leaves `wanted` undefined,
    // and the user's reports are then listed in any state.
    const wanted = stages[call.query('stage') || call.query('status')]
    const found = own(call, kind).filter(({ state }) => !wanted || state === wanted)
    const { records, total } = pageOf(call, found)
    // No match is sent as null, not as an empty list.
    return { records: total ? records.map(show) : null, total }
  }

  const insert = (kind: Kind) => (call: Call) => {
    const { body, user } = call
    if (!body.content || !body.mobilePhone) return refuse('内容不完整')
    // Goes to the front, so the newest report is listed first. `filePaths` joins ids with commas:
    // "106,107" gives two. The test is needed because splitting an empty string would give one
    // empty id.
    reports.unshift({
      ...sample(kind, '已提交', body.content),
      owner: user.id,
      mobilePhone: body.mobilePhone,
      systemId: body.fromSystemId ?? body.fromProductId ?? '',
      moduleId: body.moduleId,
      questionType: body.questionType,
      files: body.filePaths ? body.filePaths.split(',') : [],
    })
    return ok()
  }

  const detail = ({ param }: Call) => {
    const report = find(param('id'))
    return report ? ok(show(report)) : refuse('记录不存在')
  }

  const conversation = (id: string) => {
    // The greeting is made when a chat is first read and is stored at once, so it keeps its id and
    // time when the chat is read again.
    const known = conversations.get(id) ?? [
      {
        id: nextId(),
        msgType: 2,
        createUser: CUSTOMER_SERVICE,
        createTime: now(),
        content: '您好，请问有什么可以帮您？',
      },
    ]
    conversations.set(id, known)
    return known
  }
  // Going through `conversation` puts the greeting before the first message, even in a chat that
  // was never opened. The answer is the whole chat, not just the new message.
  const say = (id: string, call: Call, message: object) => {
    const said = { id: nextId(), msgType: 1, createUser: call.user.name, createTime: now(), ...message }
    conversations.set(id, [...conversation(id), said])
    return ok(conversation(id))
  }
  // One handler serves all three kinds, since their ids come from the same counter and a chat
  // needs no kind in its key.
  const message = (call: Call) => say(String(call.body.id), call, { content: call.body.tempContent })

  function keepFile(body: Call['body']) {
    const id = nextId()
    // An upload carries a `File` in `pics`, which the type of `body` does not tell, hence the
    // cast.
    files.set(id, body.pics as unknown as File)
    return id
  }

  // `from` lists the states in which a step may start, so a repeated tap is refused: a rating
  // moves "待确认" to "已关闭", and from there neither a second rating nor a withdrawal passes. `words`
  // is the message for the user.
  function move(id: string, from: string[], to: Partial<Report>, words: string) {
    const report = find(id)
    if (!report || !from.includes(report.state)) return refuse('工单状态已变化，请刷新后重试')
    Object.assign(report, to)
    return ok(null, words)
  }

  return {
    bsop_host: {
      'POST /vx-mp-log/mtc/savelog': ({ body }) => {
        world.visits.push(new URLSearchParams(body).toString())
        return ok()
      },

      'POST /vx-bsop-up/ecUsers/ecUserMapToApp': ({ body }) => {
        const phones = (body.userPhones ?? '').split(',')
        // Leaves out the people at index 1, 4, 7 and so on, so a client also meets phones without
        // an account. The index is the place in `people`, not in the request.
        const registered = people.filter(({ phone }, index) => phones.includes(phone) && index % 3 !== 1)
        return ok(
          registered.map(({ id, phone }) => ({
            Phone: phone,
            ECAccount: `ec-${id}`,
            ECPassword: `pw-${id}`,
            ECBindno: `80${id.slice(1)}`,
            Status: 1,
            isSelect: 0,
          })),
        )
      },

      'GET /vx-bsop-up/dictionary/selDropDownList/vx_question_type': () => ok(questionTypes),
      'GET /vx-bsop-up/productInfo/onlineProductList': () => ok(systems.map(({ id, name }) => ({ id, name }))),
      'GET /vx-bsop-up/questions/mobile/selectProModule': ({ query }) =>
        ok(
          systems.find(({ id }) => id === query('proId'))?.modules.map((name) => ({ id: name, moduleName: name })) ??
            [],
        ),
      'POST /vx-bsop-up/attachment/insertFiles': ({ body }) => ({ fileData: [{ id: keepFile(body) }] }),
      'GET /vx-bsop-up/attachment/getImage': anon(({ query }) => {
        // `img` is a path made by `show` or by the chat upload, such as "feedback/106/a.png" or
        // "chat/106/a.png"; the part after the first slash is the file's id. A path without a
        // slash finds nothing and ends in a 404.
        const file = files.get(query('img').split('/')[1] ?? '')
        return file
          ? new Response(file, { headers: { 'content-type': file.type } })
          : new Response(null, { status: 404 })
      }),

      'POST /vx-bsop-up/questions/insert': insert('questions'),
      'POST /vx-bsop-up/suggestion': insert('suggestion'),
      'POST /vx-bsop-up/complaint': insert('complaint'),
      'GET /vx-bsop-up/questions/mobile/questionsPage': page('questions'),
      'GET /vx-bsop-up/suggestion/mobile/suggestionPage': page('suggestion'),
      'GET /vx-bsop-up/complaint/mobile/complaintPage': page('complaint'),

      'POST /vx-bsop-up/questions/revoke': ({ query }) =>
        move(query('id'), ['已提交', '已派发', '处理中'], { state: '已撤销' }, '撤销成功'),
      'GET /vx-bsop-up/questions/mobile/resAndRat': ({ query }) =>
        move(query('id'), ['待确认'], { state: '已关闭', evaluateGrade: Number(query('evaluateGrade')) }, '感谢评分'),
      'POST /vx-bsop-up/questions/unResolved': ({ body }) =>
        move(String(body.id), ['待确认'], { state: '处理中' }, '我们会继续努力'),

      'GET /vx-bsop-up/questions/mobile/selectFeedBackById': ({ query }) => ok(conversation(query('id'))),
      'POST /vx-bsop-up/questions/insertQuestionMag': message,
      'POST /vx-bsop-up/suggestion/insertSuggestionMag': message,
      'POST /vx-bsop-up/complaint/insertComplaintMag': message,
      'POST /vx-bsop-up/questionMsg/insertFiles': (call) => {
        // The file is stored before the message is written, because its path needs the new id.
        const id = keepFile(call.body)
        const fileName = files.get(id)?.name
        return say(call.body.pid ?? '', call, { filePath: `chat/${id}/${fileName}`, fileName })
      },

      'GET /vx-bsop-up/questions/mobile/:id': detail,
      'GET /vx-bsop-up/suggestion/mobile/:id': detail,
      'GET /vx-bsop-up/complaint/mobile/:id': detail,

      'GET /vx-bsop-up/evaluation/getProAndEva': () => {
        // Until it is rated, a system shows a made-up score that falls by half a point with each
        // place: 4.2, 3.7, 3.2. A rating replaces this score and any earlier rating; there is no
        // average.
        const records = systems.map(({ id, name }, index) => {
          const rating = ratings.get(id)
          return {
            id,
            productName: name,
            avgScore: rating?.score ?? 4.2 - index / 2,
            number: 12 + index,
            createTime: rating?.createTime,
          }
        })
        return { records, total: records.length }
      },
      'POST /vx-bsop-up/evaluation': ({ body }) => {
        // Without a `proId` the same route takes a reminder about a work order, which is answered
        // but not stored.
        if (!body.proId) return ok(null, '已催单，请耐心等待')
        ratings.set(body.proId, { score: Number(body.totalScore), createTime: now() })
        return ok()
      },
    },
  }
}

export default feedback

export const samples: Samples = {
  '/platform/vxService': { query: { id: '101', type: 'que' } },
  '/platform/workorderDetail': { query: { id: '101' } },
  '/platform/workorderEvaluate': { query: { id: '101' } },
  '/platform/suggestDetail': { query: { id: '104' } },
  '/platform/complaintDetail': { query: { id: '105' } },
  '/platform/pleaseSatisficing': { query: { id: 'p1', productName: '石鸮' } },
}
