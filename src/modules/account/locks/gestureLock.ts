/** The look of the pad in each of its states. */
type State = 'default' | 'right' | 'wrong'

interface Point {
  x: number
  y: number
  value: number
}

interface Pen {
  fill: string
  ring: string
}

export interface GestureStyle {
  /** The transparent outline belongs to a point as well: it is where a thumb hits it. */
  circle: { radius: number; lineWidth: number } & Record<State, string>
  line: { lineWidth: number } & Record<State, string>
  dot: { size: number; lineWidth: number } & Record<State, Pen>
}

const FADING_TIME = 1000

/** Three by three points, numbered 1 to 9 by rows, spread over a square. */
function layOut(side: number, reach: number): Point[] {
  const gap = (side - 6 * reach) / 6
  return Array.from({ length: 9 }, (_, index) => {
    const [row, column] = [Math.floor(index / 3), index % 3]
    return { value: index + 1, x: (reach + gap) * (2 * column + 1), y: reach * (2 * row + 1) + 2 * row * gap }
  })
}

/** A square on which one finger joins points; each touch that moved ends in one pattern, such as "1236". */
export class GestureLock {
  private readonly canvas = document.createElement('canvas')
  private readonly pen: CanvasRenderingContext2D
  private readonly points: Point[]
  private readonly reach: number
  private state: State = 'default'
  private selection: Point[] = []
  /** The drawing without the line to the finger, which each move draws anew. */
  private background?: ImageData
  private pointer?: number
  private moved = false
  private locked = false
  /** Runs while a finished drawing is still shown. */
  private fading?: ReturnType<typeof setTimeout>

  constructor(
    container: HTMLElement,
    private readonly style: GestureStyle,
    private readonly onComplete: (pattern: string) => void,
  ) {
    const side = Math.min(container.clientWidth, container.clientHeight)
    const scale = window.devicePixelRatio || 1
    this.canvas.width = side * scale
    this.canvas.height = side * scale
    this.canvas.style.cssText = `width: ${side}px; height: ${side}px; touch-action: none`
    this.pen = this.canvas.getContext('2d') as CanvasRenderingContext2D
    this.pen.scale(scale, scale)
    this.reach = style.circle.radius + style.circle.lineWidth
    this.points = layOut(side, this.reach)
    container.append(this.canvas)
    this.canvas.addEventListener('pointerdown', this.down)
    this.canvas.addEventListener('pointermove', this.move)
    this.canvas.addEventListener('pointerup', this.up)
    this.canvas.addEventListener('pointercancel', this.up)
    this.draw()
  }

  /** Shows the pattern in the colours of its outcome; the pad stays locked until it is reset. */
  show(state: 'right' | 'wrong') {
    this.state = state
    this.draw()
  }

  /** Leaves the drawing in sight for a moment, or until the next one begins. */
  fade() {
    clearTimeout(this.fading)
    this.fading = setTimeout(() => this.reset(), FADING_TIME)
  }

  reset() {
    clearTimeout(this.fading)
    this.fading = undefined
    this.state = 'default'
    this.selection = []
    this.locked = false
    this.draw()
  }

  private down = (event: PointerEvent) => {
    event.preventDefault()
    if (this.fading) this.reset()
    if (this.locked || this.pointer !== undefined) return
    this.pointer = event.pointerId
    this.moved = false
    this.canvas.setPointerCapture?.(event.pointerId)
  }

  private move = (event: PointerEvent) => {
    event.preventDefault()
    if (this.locked || event.pointerId !== this.pointer) return
    this.moved = true
    const finger = { x: event.offsetX, y: event.offsetY }
    const touched = this.points.find(
      (point) => !this.selection.includes(point) && Math.hypot(point.x - finger.x, point.y - finger.y) <= this.reach,
    )
    if (touched) {
      this.selection.push(touched)
      this.draw()
    }
    this.restore()
    const last = this.selection[this.selection.length - 1]
    if (last) this.join(last, finger)
  }

  private up = (event: PointerEvent) => {
    event.preventDefault()
    if (event.pointerId !== this.pointer) return
    this.pointer = undefined
    this.restore()
    if (this.locked || !this.moved) return
    this.locked = true
    this.onComplete(this.selection.map(({ value }) => value).join(''))
  }

  private restore() {
    if (this.background) this.pen.putImageData(this.background, 0, 0)
  }

  private draw() {
    const { pen, canvas, selection, state, style } = this
    pen.clearRect(0, 0, canvas.width, canvas.height)
    for (const point of this.points) {
      this.disc(point, style.circle.radius, style.circle[selection.includes(point) ? state : 'default'])
    }
    selection.forEach((point, index) => {
      const before = selection[index - 1]
      if (before) this.join(before, point)
    })
    for (const point of selection) {
      const { fill, ring } = style.dot[state]
      this.disc(point, style.dot.size + style.dot.lineWidth / 2, ring)
      this.disc(point, style.dot.size - style.dot.lineWidth / 2, fill)
    }
    this.background = pen.getImageData(0, 0, canvas.width, canvas.height)
  }

  private disc({ x, y }: Point, radius: number, colour: string) {
    this.pen.beginPath()
    this.pen.arc(x, y, radius, 0, 2 * Math.PI)
    this.pen.fillStyle = colour
    this.pen.fill()
  }

  private join(from: { x: number; y: number }, to: { x: number; y: number }) {
    const { line } = this.style
    this.pen.beginPath()
    this.pen.moveTo(from.x, from.y)
    this.pen.lineTo(to.x, to.y)
    this.pen.strokeStyle = line[this.state]
    this.pen.lineWidth = line.lineWidth
    this.pen.stroke()
  }
}
