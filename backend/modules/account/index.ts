/*
 * Answers what an app asks around a login: its configuration, tokens, message and picture codes,
 * the user's own data and the tree of organisations. Logins by password, by message code and by
 * refresh token all end in grant, which enters the tokens in the world. Codes and passwords lie in
 * the world too, while the phones under suspicion are known only to this service. A code has to be
 * fetched before the call that uses it: the picture code before a repeated password login, the
 * message code before a login by message or a new password.
 */
import { randomInt, randomUUID } from 'node:crypto'
import { enabledModules } from '../../enabledModules'
import { anon, type Call, type ModuleServices, ok, refuse, type Samples } from '../../service'
import { createStaff } from '../../staff'
import {
  areasBelow,
  authority,
  company,
  department,
  mines,
  type Person,
  people,
  phoneOf,
  serviceFirm,
} from '../../world'
import { pictureOfCode } from './pictureCode'
import { qrCode } from './qrCode'

/** The client credentials that the sample settings carry; any other is refused. */
export const clients = {
  platform: Buffer.from('app:dev1').toString('base64'),
  userCenter: Buffer.from('owl-app:dev12').toString('base64'),
}

/**
 * Given by grant only to people who belong neither to the company nor to a mine; the others get an
 * empty list.
 */
const products = [
  { productFlag: 'MWPAN', productSimpleName: '监测预警' },
  { productFlag: 'SLEN', productSimpleName: '执法检查' },
  { productFlag: 'ZAROV', productSimpleName: '安责险' },
]

/** Insurers and experts use the authorities' edition too. */
const isOfCenter = ({ org }: Person) => org !== company.code && !mines.some(({ code }) => code === org)
/** Who may do what with the alarms on video, by his duty at a mine. */
const videoRoles: Record<string, string> = { 调度员: 'BJADMIN', 通风科长: 'BJUSER' }
/** The grade of a mine among organisations. */
const MINE = 'L050'
/**
 * The upper bound is excluded and short numbers are padded, so 42 becomes "0042" and the length is
 * always four.
 */
const fourDigits = () => String(randomInt(10_000)).padStart(4, '0')
/**
 * A function and not a constant, because the body of a Response can be read only once.
 */
const unauthorized = () => Response.json(refuse('客户端认证失败'), { status: 401 })

/**
 * Goes down the tree by calling itself and ends where an area has none below, which leaves an
 * empty list of children. The areas must therefore form no circle.
 */
const logicAreas = (parent: string): object[] =>
  areasBelow(parent).map(({ id, code, text, childrenType }) => ({
    id,
    code,
    name: authority.city + text,
    shortName: text,
    childrenType,
    children: logicAreas(id),
  }))

const account: ModuleServices = (world) => {
  // Made once, so that all calls to this service see the same staff.
  const staff = createStaff(world.staffSize)
  /** Phones whose last password was wrong: their next login needs the picture code. */
  const suspects = new Set<string>()

  /** An organisation as the tree of a login has it. */
  function mineNode(id: string) {
    // An unknown id gives no node, which simpleTree turns into a refusal.
    const organisation = staff.tree(id)
    const isMine = mines.some(({ code }) => code === id)
    return organisation && { ...organisation, code: id, grade: isMine ? MINE : 'L030' }
  }
  const known = (phone = '') => people.find((person) => person.phone === phone)
  // The whole header is compared, so the word Basic and the single space belong to the match.
  const isClient = (call: Call, client: keyof typeof clients) =>
    call.header('authorization') === `Basic ${clients[client]}`

  /** A login is answered with the access token that still holds, if there is one. */
  function grant(person: Person) {
    // Tokens are the keys of the map, so the one of a person is sought by its owner. People are
    // compared as objects, so the map must hold the very entries of the list of people.
    const holding = [...world.tokens].find(([, owner]) => owner === person)?.[0]
    const [access_token, refresh_token] = [holding ?? randomUUID(), randomUUID()]
    world.tokens.set(access_token, person)
    // Unlike the access token, the refresh token is new at each login; earlier ones are not
    // removed here.
    world.refreshTokens.set(refresh_token, person)
    return {
      code: 0,
      access_token,
      refresh_token,
      username: person.phone,
      orgLogicCode: isOfCenter(person) ? authority.code : undefined,
      azureOwlProductVos: isOfCenter(person) ? products : [],
    }
  }

  function loginByPassword({ body }: Call) {
    const { username = '', password, code, randomStr = '' } = body
    const person = known(username)
    // This comes before the password is looked at, so a refusal here tells nothing about the
    // password and leaves the phone suspected.
    if (suspects.has(username) && world.pictureCodes.get(randomStr) !== code) return refuse('图形验证码错误')
    // Once past the check, the picture code is used up whether or not the password is right. After
    // a failure the client needs a new picture.
    world.pictureCodes.delete(randomStr)
    // An unknown phone and a wrong password get the same answer, and both put the phone under
    // suspicion.
    if (!person || world.passwords.get(username) !== password) {
      suspects.add(username)
      return refuse('密码错误或用户不存在')
    }
    suspects.delete(username)
    return grant(person)
  }

  function renew(refreshToken = '') {
    const person = world.refreshTokens.get(refreshToken)
    // Removed before the answer, so each refresh token works once; the client must keep the new
    // one that grant returns.
    world.refreshTokens.delete(refreshToken)
    return person ? grant(person) : refuse('登录已过期')
  }

  /** Each code can be used only once. */
  function takeSmsCode(phone = '', code = '') {
    // A wrong try leaves the stored code in place, and an empty code never counts as right.
    const right = Boolean(code) && world.smsCodes.get(phone) === code
    if (right) world.smsCodes.delete(phone)
    return right
  }

  return {
    union_app_host: {
      'GET /demo/app/info/loadConfig/:packageName/:env': anon(({ param, hostCodes, hostUrl }) =>
        ok({
          appConfigList: [
            { code: 'enable_online_update', value: world.announcedBuild ? '00' : '01' },
            { code: 'enable_ec_communication', value: '01' },
            { code: 'share_img_url', value: `${hostUrl('union_app_host')}/share.png` },
          ],
          moduleKeyList: enabledModules[param('packageName')] ?? [],
          appModuleConfigList: hostCodes.map((code) => ({ type: 'api_host', code, value: hostUrl(code) })),
        }),
      ),
      'GET /demo/app/version/current/:packageName': anon(() =>
        ok({
          versionName: '2.4.0',
          versionCode: world.announcedBuild,
          description: '<p>本次更新：</p><ul><li>报警处置更快</li><li>修复已知问题</li></ul>',
          url: 'https://download.example/app.apk',
          valid: world.validBuild,
        }),
      ),
      // Scanning it opens this app.
      'GET /share.png': anon(
        ({ hostUrl }) =>
          new Response(qrCode(new URL('/', hostUrl('')).href), { headers: { 'content-type': 'image/png' } }),
      ),

      'POST /demo/oauth/token': anon((call) => {
        if (!isClient(call, 'platform')) return unauthorized()
        // The fields are grantType and refreshToken on this host, but grant_type and refresh_token
        // on the user centre's. Both calls lead to the same two functions.
        return call.body.grantType === 'refresh_token' ? renew(call.body.refreshToken) : loginByPassword(call)
      }),
      'GET /demo/mobile/smsCode': anon((call) => {
        if (!isClient(call, 'userCenter')) return unauthorized()
        const phone = call.query('mobile')
        if (!known(phone)) return ok(false, '手机号不存在')
        // As long as a code waits to be used, no second one is made, so the one already told stays
        // good.
        if (world.smsCodes.has(phone)) return ok(false, '验证码未失效，请勿重复获取')
        const code = fourDigits()
        world.smsCodes.set(phone, code)
        // The code leaves by this way alone; the answer to the client says only that it was sent.
        world.tell(`短信验证码 ${phone}: ${code}`)
        return ok(true)
      }),
      'POST /demo/mobile/token/sms': anon((call) => {
        if (!isClient(call, 'userCenter')) return unauthorized()
        const person = known(call.body.mobile)
        // The person is looked up first, so a code is taken only for a known phone.
        return person && takeSmsCode(call.body.mobile, call.body.code) ? grant(person) : refuse('短信验证码错误')
      }),
      'POST /demo/mobile/resetpwd': anon((call) => {
        if (!isClient(call, 'platform')) return unauthorized()
        const { mobile = '', code, password = '' } = call.body
        // Taking the code uses it up, so a second reset needs a new one.
        if (!takeSmsCode(mobile, code)) return refuse('验证码错误或已过期')
        world.passwords.set(mobile, password)
        return ok()
      }),

      'GET /admin/user/info': ({ user }) => {
        const mine = mines.find(({ code }) => code === user.org)
        const firm = [serviceFirm, company].find(({ code }) => code === user.org)
        // The short name of a mine goes first, then the name of the firm; whoever belongs to
        // neither is shown under the authority.
        const orgName = mine?.shortName ?? firm?.name ?? authority.name
        // A role of the person's own goes before the one that follows from the duty; with neither,
        // the list of roles is empty.
        const role = user.role ?? videoRoles[user.duty]
        return ok({
          userDTO: {
            id: user.id,
            realname: user.name,
            phone: user.phone,
            userWorkId: user.phone.slice(-4),
            orgId: user.org,
            orgCode: user.org,
            orgName,
            deptId: user.role && department.id,
            deptName: user.role && department.name,
          },
          permissions: mine && user.duty !== '调度员' ? ['ens_edit'] : [],
          OrgLevelKey: mine ? MINE : 'L030',
          dutys: [user.id],
          roles: role ? [role] : [],
        })
      },
      'GET /admin/duty/getById/:id': ({ param }) => {
        // A duty has no number of its own: user info sends the person's id in dutys, and it comes
        // back here.
        const person = people.find(({ id }) => id === param('id'))
        return person ? ok({ dutyName: person.duty }) : refuse('职位不存在')
      },
      'GET /demo/app/info/myModule': () => ok([...new Set(Object.values(enabledModules).flat())]),
      'GET /admin/org/simpleTree': ({ query }) => {
        const root = query('root')
        // Any root but the company is answered with a single node. Only the company gets its mines
        // hung below it by this handler.
        if (root !== company.code) return mineNode(root) ? ok([mineNode(root)]) : refuse('机构不存在')
        return ok([{ ...company, id: company.code, grade: 'L040', children: company.mines.map(mineNode) }])
      },
      'GET /demo/sysOrg/getLogicSelectTree': () =>
        ok({
          id: authority.id,
          code: authority.code,
          name: authority.province + authority.city,
          shortName: authority.city,
          childrenType: '01',
          children: logicAreas(authority.id),
        }),
      'GET /bs-pitmon/taskTarget/hasResponsibleAuth': () => ok(true),
      'POST /bs-pitmon/messageNoticeRecord/bindMsgPushEquipment/:id': () => ok(),
    },

    union_user_center_host: {
      'GET /isValidateCode/:phone': anon(({ param }) => suspects.has(param('phone'))),
      'GET /code': anon(({ query }) => {
        const code = fourDigits()
        // Kept under the text that the client made up, so the login must send the same randomStr.
        // Another picture for that text replaces the code.
        world.pictureCodes.set(query('randomStr'), code)
        return new Response(pictureOfCode(code), { headers: { 'content-type': 'image/png' } })
      }),
      'POST /auth/oauth/token': anon((call) => {
        if (!isClient(call, 'userCenter')) return unauthorized()
        return call.body.grant_type === 'refresh_token' ? renew(call.body.refresh_token) : loginByPassword(call)
      }),
    },
  }
}

export default account

/**
 * The state in which single pages can be opened without going through the steps before them.
 */
export const samples: Samples = {
  '/login/CodeVerify': { query: { phone: phoneOf('陈永福') } },
  '/login/resetPassword': { query: { phone: phoneOf('陈永福'), code: '1234' } },
  '/login/authenticationPage': { state: [['Authorization', 'SET_LOGIN_FUNC', ['GESTURE', 'PHONE_NUM']]] },
}
