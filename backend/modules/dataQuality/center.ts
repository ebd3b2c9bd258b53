/*
 * Answers an area's questions about the data problems of its mines: totals, counts by type,
 * rankings of mines and makers, and a ranking as a PDF. Each answer starts from `minesFor`, which
 * picks the mines by area and maker and finds their problems for the asked date. The two rankings
 * are built on it and shared by the JSON services and the PDF, so both show the same order.
 */
import { checkTypes, DRIVER, makerOf, makers, problemsOf } from '../../dataQuality'
import { pdf } from '../../pdf'
import { type Call, ok, type ServiceTable } from '../../service'
import { authority, listedMines, type World } from '../../world'
import { forLogin } from './mine'

const LINES = 25

/** What was wrong in the data of an area's mines on a day. */
export function centerQuality(world: World): ServiceTable {
  // Looks in the query first and then in the body, so the same helpers serve the GET and the POST
  // services.
  const asked = ({ query, body }: Call, field: string) => String(query(field) || body[field] || '')
  const minesFor = (call: Call) => {
    const maker = asked(call, 'system_maker_code')
    // Without an area the whole authority is taken, and without a maker code no mine is filtered
    // out.
    return listedMines(world, asked(call, 'logicOrgId') || authority.id)
      .filter((mine) => !maker || makerOf(mine).code === maker)
      .map((mine) => ({ mine, maker: makerOf(mine), problems: problemsOf(world, mine, asked(call, 'date')) }))
  }
  const rankedMines = (call: Call) =>
    minesFor(call)
      .map(({ mine, maker, problems }) => ({
        cs_mine_code: mine.code,
        cs_mine_name: mine.name,
        count: problems.length,
        driver: DRIVER,
        system_maker_name: maker.name,
      }))
      .sort((one, other) => other.count - one.count)
  // Ranks makers by their worst mine, not by a sum: mines with 3 and 5 problems give 5.
  const rankedMakers = (call: Call) =>
    makers
      .map(({ code, name }) => {
        // A maker code in the call has already narrowed `minesFor`, so the other makers serve no
        // mine here and drop out at the `mine_count` filter.
        const served = minesFor(call).filter(({ maker }) => maker.code === code)
        return {
          system_maker_code: code,
          system_maker_name: name,
          max_result_count: Math.max(0, ...served.map(({ problems }) => problems.length)),
          mine_count: served.length,
        }
      })
      .filter(({ mine_count }) => mine_count)
      .sort((one, other) => other.max_result_count - one.max_result_count)

  return {
    'POST /rozuze3/center/dataQuality/getRankCityList': (call) => {
      const mines = minesFor(call)
      return ok({
        mine_count: mines.length,
        maker_count: new Set(mines.map(({ maker }) => maker)).size,
        result_count: mines.reduce((sum, { problems }) => sum + problems.length, 0),
      })
    },
    'POST /rozuze3/center/dataQuality/getTpyeCountList': (call) => {
      const problems = minesFor(call).flatMap(({ problems }) => problems)
      return ok(
        checkTypes
          .map((type) => ({
            err_type_name: type.name,
            err_type_count: problems.filter((problem) => problem.type === type).length,
          }))
          .filter(({ err_type_count }) => err_type_count),
      )
    },
    'POST /rozuze3/center/dataQuality/getMinesCountList': (call) =>
      ok(rankedMines(call).filter(({ cs_mine_name }) => cs_mine_name.includes(call.body.csMineName ?? ''))),
    'POST /rozuze3/center/dataQuality/getMineMakerList': (call) => ok(rankedMakers(call)),
    'GET /rozuze3/center/dataQuality/getCoalMineOrMaker': forLogin((call) => {
      const isMakers = call.query('rank_type') === 'maker'
      const lines = isMakers
        ? rankedMakers(call).map(
            ({ system_maker_name, max_result_count }) => `${system_maker_name}  ${max_result_count}`,
          )
        : rankedMines(call).map(({ cs_mine_name, count }) => `${cs_mine_name}  ${count}`)
      const title = `${call.query('date')} 数据质量检测${isMakers ? '厂家' : '煤矿'}排名`
      // With 25 lines a page, 60 lines make 3 pages, the last with 10. `|| 1` gives an empty
      // ranking one page with just the title.
      const pages = Array.from({ length: Math.ceil(lines.length / LINES) || 1 }, (_, index) => [
        title,
        ...lines.slice(index * LINES, (index + 1) * LINES),
      ])
      return pdf(pages)
    }),
  }
}
