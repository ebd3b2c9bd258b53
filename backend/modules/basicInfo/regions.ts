/*
 * Builds the tree of regions from the country down to its counties, and finds the name that
 * belongs to a code. The regions written out here are parsed once into known; a large world adds
 * generated provinces, which bring the tree to thousands of codes. regionName reads a flat map
 * made from the large tree, so it knows the generated codes even when the world is small.
 */
import { count } from '../../world'
import { CITY, counties, PROVINCE } from '../insurance/regions'

interface Region {
  id: string
  name: string
  children: Region[] | null
}

/** Each level is a text of codes and names. Some cities aren't divided. */
const country: [province: string, cities: [city: string, counties: string][]][] = [
  ['110000 北京市', [['110100 市辖区', '110101 东城区 110102 西城区 110109 门头沟区 110111 房山区']]],
  [
    '140000 山西省',
    [
      ['140100 太原市', '140105 小店区 140106 迎泽区 140121 清徐县 140181 古交市'],
      ['140200 大同市', '140212 新荣区 140213 平城区 140214 云冈区 140226 左云县'],
    ],
  ],
  ['420000 湖北省', [['429000 省直辖县级行政区划', '429004 仙桃市 429005 潜江市']]],
  [
    '440000 广东省',
    [
      ['441900 东莞市', ''],
      ['440200 韶关市', '440203 武江区 440281 乐昌市'],
    ],
  ],
  [
    '520000 贵州省',
    [
      ['520200 六盘水市', '520201 钟山区 520203 六枝特区 520204 水城区 520281 盘州市'],
      ['520500 毕节市', '520502 七星关区 520523 金沙县 520524 织金县'],
    ],
  ],
  [
    `${PROVINCE.provCode} ${PROVINCE.provName}`,
    [
      ['530500 临江市', '530521 白水县'],
      [
        `${CITY.cityCode} ${CITY.cityName}`,
        counties.map(({ countyCode, countyName }) => `${countyCode} ${countyName}`).join(' '),
      ],
    ],
  ],
  ['610000 陕西省', [['610800 榆林市', '610802 榆阳区 610803 横山区 610822 府谷县 610881 神木市']]],
]

function region(text: string, children: Region[] = []): Region {
  const [id = '', name = ''] = text.split(' ')
  // A region without children gets null and not an empty list.
  return { id, name, children: children.length ? children : null }
}

/**
 * Counties are matched as pairs of digits and name, since a plain split at blanks would part each
 * code from its name. An empty text matches nothing, so such a city ends up with null as its
 * children.
 */
const known = country.map(([province, cities]) =>
  region(
    province,
    cities.map(([city, below]) =>
      region(
        city,
        (below.match(/\d+ \S+/g) ?? []).map((county) => region(county)),
      ),
    ),
  ),
)

const allOf = (regions: Region[]): Region[] => regions.flatMap((one) => [one, ...allOf(one.children ?? [])])

const FIRST = '安平兴宁永长清新东南西北'
const SECOND = '阳江山河林泉川溪原州'
/**
 * Number 13 takes the second character of both texts. Names repeat after 120 numbers, so only the
 * codes tell regions apart.
 */
const named = (number: number) => `${FIRST[number % 12]}${SECOND[Math.floor(number / 12) % 10]}`

/** Provinces of ten cities with eleven counties each: together with those above some 3,300 codes. */
function otherProvinces() {
  const taken = known.map(({ id }) => id.slice(0, 2))
  // Leaves out the provinces written out above, so that their codes don't turn up twice.
  const free = count(60, (index) => String(index + 11)).filter((number) => !taken.includes(number))
  return free.slice(0, 27).map((province, place) =>
    region(
      `${province}0000 ${named(place)}省`,
      count(10, (index) => {
        // Province 12 with index 0 gives city 121000, whose counties start at 121021.
        const city = `${province}${index + 10}`
        return region(
          `${city}00 ${named(13 * place + index)}市`,
          count(11, (county) => region(`${city}${county + 21} ${named(31 * place + 11 * index + county)}县`)),
        )
      }),
    ),
  )
}

export function regionsOf(large: boolean) {
  const provinces = [...known, ...(large ? otherProvinces() : [])]
  // Sorts a fresh array, so known keeps its own order while the generated provinces fall between
  // the written ones.
  provinces.sort((one, other) => one.id.localeCompare(other.id))
  return [region('100000 中国', provinces)]
}

const names = new Map(allOf(regionsOf(true)).map(({ id, name }) => [id, name]))
export const regionName = (id: unknown) => names.get(String(id))
