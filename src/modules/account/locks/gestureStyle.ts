import type { GestureStyle } from './gestureLock'

/** Sizes follow the phone's width, so that a thumb finds the points on any of them. */
export function gestureStyle(): GestureStyle {
  const unit = Math.min(window.innerWidth / 32, 12)
  return {
    circle: { radius: unit, lineWidth: 2 * unit, default: '#DAE2ED', wrong: '#F5129B', right: '#12F59B' },
    line: { lineWidth: 2, default: '#129BF5', wrong: '#F5129B', right: '#12F59B' },
    dot: {
      size: 2 * unit,
      lineWidth: 2 * unit,
      default: { fill: '#129BF5', ring: '#DDF1FF' },
      wrong: { fill: '#F5129B', ring: '#FFDDF1' },
      right: { fill: '#12F59B', ring: '#DDFFF1' },
    },
  }
}
