import type { GestureStyle } from './gestureLock'

// The colours accent-strong, good and ink-faint: a canvas can't read them from the style sheet.
const BLUE = '#1769d2'
const GREEN = '#117a4f'
const GREY = '#667180'

/** Sizes follow the phone's width, so that a thumb finds the points on any of them. */
export function gestureStyle(): GestureStyle {
  const unit = Math.min(window.innerWidth / 32, 12)
  return {
    circle: { radius: unit, lineWidth: 2 * unit, default: GREY, wrong: '#F5129B', right: GREEN },
    line: { lineWidth: 2, default: BLUE, wrong: '#F5129B', right: GREEN },
    dot: {
      size: 2 * unit,
      lineWidth: 2 * unit,
      default: { fill: BLUE, ring: '#DDF1FF' },
      wrong: { fill: '#F5129B', ring: '#FFDDF1' },
      right: { fill: GREEN, ring: '#DDFFF1' },
    },
  }
}
