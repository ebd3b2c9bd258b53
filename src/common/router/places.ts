import type { Router } from 'vue-router'

/** The way from the app's outermost element to something on the page: at each step, its number among its kind. */
interface Place {
  steps: { kind: string; number: number; top: number }[]
  /** The number of the step at which the box stands that scrolls it. Without one, the page does. */
  box: number
}
/** For each box that is scrolled, what stands in the middle of the screen. */
export type Places = Place[]

const kindOf = ({ tagName, classList }: Element) => `${tagName}.${classList[0] ?? ''}`
const alike = (parent: Element, kind: string) => [...parent.children].filter((child) => kindOf(child) === kind)
const topOf = (element: Element) => element.getBoundingClientRect().top
const page = () => document.documentElement
const app = () => document.getElementById('app')

/** From the app, without it, down to the element; empty for what stands elsewhere. */
function wayTo(element: Element) {
  const way: Element[] = []
  for (let at: Element | null = element; at; at = at.parentElement) {
    if (at === app()) return way
    way.unshift(at)
  }
  return []
}

/** Bars and sheets lie over what scrolls. */
const standsStill = (element: Element) => /fixed|sticky/.test(getComputedStyle(element).position)

function placeOf(element: Element): Place | undefined {
  const way = wayTo(element)
  let box = way.length - 1
  while (box >= 0 && !way[box]?.scrollTop) box -= 1
  const isScrolled = way.length > 0 && (box >= 0 || page().scrollTop > 0)
  if (!isScrolled || way.slice(box + 1).some(standsStill)) return undefined
  const steps = way.map((step) => {
    const kind = kindOf(step)
    return { kind, number: alike(step.parentElement as Element, kind).indexOf(step), top: topOf(step) }
  })
  return { steps, box }
}

export function placesNow(): Places {
  const places = new Map<number, Place>()
  for (const element of document.elementsFromPoint(innerWidth / 2, innerHeight / 2)) {
    const place = placeOf(element)
    if (place && !places.has(place.box)) places.set(place.box, place)
  }
  return [...places.values()]
}

/** How far something stands from its old place, or the innermost part of the way to it that is there. */
function find({ steps, box }: Place) {
  let scroller = page()
  let at: Element | null | undefined = app()
  let distance = 0
  for (const [depth, { kind, number, top }] of steps.entries()) {
    at = at && alike(at, kind)[number]
    if (!at) return { scroller, distance, isWhole: false }
    if (depth === box) scroller = at as HTMLElement
    distance = depth > box ? topOf(at) - top : 0
  }
  return { scroller, distance, isWhole: true }
}

/** How long, in milliseconds, it has to have stood still. */
const STILL = 500
/** How long, in milliseconds, it may take to come: page after page, or only at the second try. */
const PATIENCE = 60_000

const TOUCHES = ['pointerdown', 'wheel', 'keydown']
/** Whoever taps here still wants what he came back for. */
const RETRY = '.vx-no-result button, .van-list__error-text'

let awaited: Places = []
let stop = () => {}

/**
 * Scrolls until what stood in the middle of the screen stands there again, however high it and all above it have become,
 * and whenever that comes. The next touch ends it, unless it asks for what was lost.
 */
export function returnTo(places: Places) {
  stop()
  awaited = places
  let frame = 0
  const start = performance.now()
  let moved = start
  function adjust() {
    const now = performance.now()
    for (const place of places) {
      const { scroller, distance, isWhole } = find(place)
      const before = scroller.scrollTop
      if (Math.abs(distance) >= 1) scroller.scrollTop += distance
      if (!isWhole || scroller.scrollTop !== before) moved = now
    }
    if (now - moved > STILL || now - start > PATIENCE) end()
    else frame = requestAnimationFrame(adjust)
  }
  const onTouch = ({ target }: Event) => (target as Element).closest?.(RETRY) || end()
  function end() {
    cancelAnimationFrame(frame)
    for (const touch of TOUCHES) window.removeEventListener(touch, onTouch, true)
  }
  if (!places.length) return
  for (const touch of TOUCHES) window.addEventListener(touch, onTouch, true)
  frame = requestAnimationFrame(adjust)
  stop = end
}

/** How many rows a list that draws them little by little has to draw at once for somebody who comes back. */
export const rowsAwaited = () => Math.max(0, ...awaited.flatMap(({ steps }) => steps.map(({ number }) => number + 1)))

/** Whoever comes back to a screen finds it where he left it. */
export function keepPlaces(router: Router) {
  const left = new Map<number, Places>()
  let shown = Number.NaN
  // The former screen is still drawn then.
  router.afterEach((_to, _from, failure) => {
    if (failure) return
    const entry = Number(router.options.history.state.position)
    if (entry > shown) left.set(shown, placesNow())
    if (entry !== shown) returnTo(entry < shown ? (left.get(entry) ?? []) : [])
    shown = entry
  })
}
