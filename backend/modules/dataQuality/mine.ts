/*
 * Answers questions about the data of a single mine: the day's count with the maker's contact,
 * counts per check item, the catalogue of checks, and a paged list of problems. `problemsFor`
 * leads from a mine code and a day to the problems, which the handlers then filter, count or
 * reshape. Each handler is wrapped in `forLogin`, which ties it to `qualityLogin`.
 */
import { checkTypes, DRIVER, makerOf, problemsOf } from '../../dataQuality'
import { onlyFor, type ServiceTable } from '../../service'
import { mineOf, type World } from '../../world'

/** The login that may ask for the quality of the data. */
export const qualityLogin = Buffer.from('sample:quality').toString('base64')
/**
 * Also wraps the PDF service of the area's side, the one entry in that table that asks for this
 * login.
 */
export const forLogin = onlyFor(qualityLogin)

/**
 * An unknown mine gives an empty list and not an error, so the services answer it with zero counts
 * or no rows.
 */
const problemsFor = (world: World, code: unknown, day = '') => {
  const mine = mineOf(String(code))
  return mine ? problemsOf(world, mine, day) : []
}

/** How many problems a mine's data of a day had, and who can mend them. */
export const dailyQuality = (world: World) =>
  forLogin(({ body }) => {
    // `maker` stays undefined for an unknown mine, and `maker_info` is then null beside a count of
    // 0.
    const mine = mineOf(String(body.mine_code))
    const maker = mine && makerOf(mine)
    return {
      Data: {
        daily_count: problemsFor(world, body.mine_code, body.date).length,
        maker_info: maker
          ? [{ driver: DRIVER, system_maker_name: maker.name, contacts: maker.contact, phone: maker.phone }]
          : null,
      },
    }
  })

export function mineQuality(world: World): ServiceTable {
  return {
    'POST /pitmon-data-tool-orign/quality/mine/daily': dailyQuality(world),
    'POST /pitmon-data-tool-orign/quality/mine/statistics': forLogin(({ body }) => {
      const problems = problemsFor(world, body.mine_code, body.date)
      // Counts per item, not per type: a type with three items gives up to three rows, and items
      // without a problem are left out. Without `err_type` all types are taken.
      return checkTypes
        .filter(({ code }) => !body.err_type || code === body.err_type)
        .flatMap((type) =>
          type.items.map((item) => ({
            err_code: item.code,
            err_type_describe: type.name,
            errdescribe: item.text,
            err_count: problems.filter((problem) => problem.item.code === item.code).length,
            driver: DRIVER,
            business: 'SS',
          })),
        )
        .filter(({ err_count }) => err_count)
    }),
    'GET /pitmon-data-tool-orign/basic/err_type': forLogin(() =>
      checkTypes.map(({ code, name }) => ({ _id: `type-${code}`, typename: name, typecode: code })),
    ),
    'GET /pitmon-data-tool-orign/basic/err_info': forLogin(() =>
      checkTypes.flatMap(({ code: typecode, items }) =>
        items.map(({ code, text }) => ({ _id: `item-${code}`, errdescribe: text, errcode: code, typecode })),
      ),
    ),
    'POST /pitmon-data-tool-orign/quality/detail/list': forLogin(({ body }) => {
      // Only the first mine of the list is looked up.
      const [code] = body.city_mines ?? []
      const found = problemsFor(world, code, body.date).filter(
        ({ item }) => !body.err_code || item.code === body.err_code,
      )
      const size = Number(body.size)
      // Pages count from 1: page 3 of size 20 covers the indexes 40 to 59. `Total` counts the
      // matches before this cut.
      const start = (Number(body.page) - 1) * size
      return {
        Total: found.length,
        Data: found.slice(start, start + size).map(({ type, item, found: time, dataTime, source }) => ({
          record_time: time,
          cs_data_time: dataTime,
          err_type_describe: type.name,
          errdescribe: item.text,
          source,
        })),
      }
    }),
  }
}
