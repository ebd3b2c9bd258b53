/*
 * Makes up the map of a mine: seams with roadways, water areas and exploration sites with their
 * holes. `seamsOf` puts it together from small builders and dates each site back from the world's
 * today. Places are metres from the mine, which `spotOf` finds from a site's mileage and `pairOf`
 * turns into degrees. The ids built here, such as `tz-2` for a site and `kx-201` for a hole's
 * video, are relied on by other modules.
 */
import { daysBefore } from '../../clock'
import type { Mine, World } from '../../world'

/** East and north, in metres from the mine's own place. */
export type Spot = [east: number, north: number]
/**
 * Latitude comes first here, whereas a `Spot` has east first, so the two can't be swapped for each
 * other.
 */
type Pair = [latitude: number, longitude: number]

/**
 * Degrees per metre along a great circle of the earth: 1000 metres north make about 0.009 degrees.
 */
const DEGREES = 180 / (6_371_393 * Math.PI)
/**
 * Circles of latitude shrink towards the poles, hence the division by the cosine: at 60 degrees a
 * metre east takes twice as many degrees as at the equator. It treats the ground as flat, which
 * suits distances of a few kilometres.
 */
export const pairOf = (mine: Mine, [east, north]: Spot): Pair => [
  mine.latitude + north * DEGREES,
  mine.longitude + (east * DEGREES) / Math.cos((mine.latitude * Math.PI) / 180),
]

interface Roadway {
  id: number
  name: string
  /** "0" to "3", by how far its exploration has come. */
  state: string
  /** None until it has been drawn. */
  line: Spot[]
}

interface Hole {
  id: number
  name: string
  azimuth: number
  dip: number
  designdepth: number
  reportdepth: number | string
  analysisdepth: number | string
  /**
   * Comes as a number, as text, as empty text or as null, so readers have to cope with each.
   */
  condepth: number | string | null
  approvalId: string
  video: string
  measured: boolean
}

/**
 * Sites on one roadway share the same `Roadway` object, so a change to it through one site shows
 * in the others. Copy it before giving a site another name or id.
 */
export interface Site {
  roadway: Roadway
  mileage: number
  startTime: string
  drainId: string
  holes: Hole[]
  /** Set for a site that has no place on the map yet, or that the map doesn't know. */
  place?: 'unplaced' | 'unknown'
}

export type WaterKind = 'hydrops' | 'exploration' | 'warn'
interface Water {
  kind: WaterKind
  name: string
  area: Spot[]
}

export interface Seam {
  key: string
  name: string
  roadways: Roadway[]
  waters: Water[]
  sites: Site[]
}

const roadway = (id: number, name: string, state: string, line: Spot[] = []): Roadway => ({ id, name, state, line })

/**
 * Walks along the sections, taking off each length until the rest falls within one. At 420 metres
 * on the line from (-600, 60) to (-600, 900), which is 840 long, the share is 0.5 and the spot
 * (-600, 480).
 */
function placeAlong(line: Spot[], metres: number): Spot {
  let left = metres
  for (let index = 1; index < line.length; index++) {
    const [from, to] = [line[index - 1] as Spot, line[index] as Spot]
    const length = Math.hypot(to[0] - from[0], to[1] - from[1])
    // The last section takes whatever is left, so a mileage beyond the end runs on straight ahead:
    // 580 metres on the line from (260, 60) to (260, 520) give (260, 640). Without this, such a
    // mileage would fall back to the start of the line.
    if (left <= length || index === line.length - 1) {
      const share = left / length
      return [from[0] + share * (to[0] - from[0]), from[1] + share * (to[1] - from[1])]
    }
    left -= length
  }
  // Reached when the line has fewer than two points: a single point is the answer itself, and an
  // undrawn roadway gives the mine's own place.
  return line[0] ?? [0, 0]
}
export const spotOf = ({ roadway: { line }, mileage }: Site) => placeAlong(line, mileage)

/** Holes that spread before the face, which goes the way of `ahead`. */
const fan = (site: number, ahead: number, turns: number[], accepted: (hole: number) => Hole['condepth']) =>
  turns.map((turn, index): Hole => {
    // Site 2 gets holes 201, 202 and so on. More than a hundred turns would run into the ids of
    // the next site.
    const id = site * 100 + index + 1
    const designdepth = 100 + 5 * index
    // Adding 360 before the remainder keeps the azimuth from turning negative: ahead 0 with a turn
    // of -50 gives 310. Holes of sites with an even number count as measured.
    return {
      id,
      name: `${index + 1}#`,
      azimuth: (ahead + turn + 360) % 360,
      dip: index % 2 ? -5 : 3,
      designdepth,
      reportdepth: designdepth + 0.5,
      analysisdepth: String(designdepth - 0.4),
      condepth: accepted(index),
      approvalId: `sp-${id}`,
      video: `kx-${id}`,
      measured: site % 2 === 0,
    }
  })

/** Two seams of a mine; each of the odd things that maps meet is there once. */
export function seamsOf(world: World): Seam[] {
  const day = (days: number) => `${daysBefore(world.today(), days)} 08:30:00`
  // The id must be unique across the seams, since accounts are looked up by the drainId made from
  // it.
  const site = (id: number, on: Roadway, mileage: number, days: number, holes: Hole[], place?: Site['place']) => ({
    roadway: on,
    mileage,
    startTime: day(days),
    drainId: `tz-${id}`,
    holes,
    place,
  })

  // Kept in a variable because the seam's list and its sites have to point at the same roadway.
  const transport = roadway(3105, '3105运输顺槽', '1', [
    [-600, 60],
    [-600, 900],
  ])
  const returning = roadway(3106, '3105回风顺槽', '1', [
    [-420, 60],
    [-420, 780],
  ])
  const next = roadway(3107, '3107运输顺槽', '1', [
    [260, 60],
    [260, 520],
  ])
  const cut = roadway(3108, '3108切眼', '2', [
    [260, -60],
    [700, -300],
  ])
  // Some roadways here share a name and have no line, so tell them apart by id. Site 6 has no
  // holes, and sites 7 and 8 have no usable place.
  const upper: Seam = {
    key: 'M3',
    name: '3号煤层',
    roadways: [
      roadway(3001, '3号煤层运输大巷', '0', [
        [-1200, 0],
        [1200, 0],
      ]),
      roadway(3002, '3号煤层回风大巷', '3', [
        [-1200, 60],
        [1200, 60],
      ]),
      transport,
      returning,
      next,
      cut,
      ...['3109运输顺槽', '3109运输顺槽', '3109回风顺槽', '3109运输顺槽'].map((name, index) =>
        roadway(3190 + index, name, '0'),
      ),
    ],
    waters: [
      {
        kind: 'hydrops',
        name: '3103老空积水',
        area: [
          [-980, 620],
          [-760, 600],
          [-740, 820],
          [-900, 900],
        ],
      },
      {
        kind: 'exploration',
        name: '3103采空区<1996年>',
        area: [
          [-1040, 200],
          [-720, 200],
          [-720, 940],
          [-1040, 940],
        ],
      },
      {
        kind: 'warn',
        name: '积水警戒线',
        area: [
          [-1090, 540],
          [-680, 540],
          [-660, 900],
          [-1000, 990],
        ],
      },
    ],
    sites: [
      site(
        1,
        transport,
        300,
        40,
        fan(1, 0, [-50, -15, 15, 50], () => 100),
      ),
      site(
        2,
        transport,
        420,
        24,
        fan(2, 0, [-50, -15, 15, 50], (hole) => String(98 + hole)),
      ),
      site(
        3,
        transport,
        540,
        3,
        fan(3, 0, [-50, -15, 15, 50], () => null),
      ),
      site(
        4,
        returning,
        380,
        18,
        fan(4, 0, [-60, -20, 20, 60], () => 110),
      ),
      site(
        5,
        next,
        180,
        30,
        fan(5, 0, [-20, 0, 20], (hole) => (hole ? '' : 96)),
      ),
      site(6, next, 300, 1, []),
      site(
        7,
        cut,
        120,
        9,
        fan(7, 120, [-15, 15], () => 90),
        'unplaced',
      ),
      site(
        8,
        next,
        420,
        0,
        fan(8, 0, [0], () => null),
        'unknown',
      ),
    ],
  }

  const lower = roadway(5102, '15102运输顺槽', '1', [
    [-200, -40],
    [-200, -700],
  ])
  const second: Seam = {
    key: 'M15B',
    name: '15号煤层',
    roadways: [
      roadway(5001, '15号煤层集中大巷', '0', [
        [-900, -40],
        [900, 40],
      ]),
      lower,
    ],
    waters: [
      {
        kind: 'hydrops',
        name: '15101老空积水',
        area: [
          [-620, -420],
          [-420, -380],
          [-400, -620],
        ],
      },
    ],
    sites: [
      site(
        21,
        lower,
        260,
        12,
        fan(21, 180, [-40, 0, 40], () => 95),
      ),
    ],
  }
  // A large world swaps the contents of the first seam and leaves the second as it is. `site` is
  // handed over because it carries the day reckoning of this world.
  return world.large ? [largeSeam(upper, site), second] : [upper, second]
}

/** 300 roadways, 300 waters and 200 sites of 10 holes. */
function largeSeam(
  seam: Seam,
  site: (id: number, on: Roadway, mileage: number, days: number, holes: Hole[]) => Site,
): Seam {
  // A grid of 30 to a row, 100 metres apart, with rows 300 metres apart: index 31 starts at
  // (-1400, -1200). Each roadway reaches 260 metres north, so rows don't touch.
  const roadways = Array.from({ length: 300 }, (_, index) => {
    const east = -1500 + 100 * (index % 30)
    const north = -1500 + 300 * Math.floor(index / 30)
    return roadway(7000 + index, `${7000 + index}顺槽`, String(index % 4), [
      [east, north],
      [east, north + 130],
      [east + 20, north + 260],
    ])
  })
  // Each area lies 30 to 80 metres east of its roadway's start, between the bend of 20 metres and
  // the next roadway.
  const waters = roadways.map(({ name, line: [[east, north] = [0, 0]] }) => ({
    kind: 'exploration' as const,
    name: `${name}采空区`,
    area: [
      [east + 30, north],
      [east + 80, north],
      [east + 80, north + 200],
      [east + 30, north + 220],
    ] as Spot[],
  }))
  // Ten turns from -54 to 54 degrees, 12 apart.
  const turns = Array.from({ length: 10 }, (_, index) => 12 * index - 54)
  // Numbering from 1000 keeps these sites and their holes clear of the ids in the other seam. The
  // mileage of 120 lies within the first section of 130 metres.
  const sites = roadways.slice(0, 200).map((on, index) =>
    site(
      1000 + index,
      on,
      120,
      index % 60,
      fan(1000 + index, 0, turns, () => 80),
    ),
  )
  return { ...seam, roadways, waters, sites }
}
