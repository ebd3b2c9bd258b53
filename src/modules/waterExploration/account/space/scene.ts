import {
  AxesHelper,
  CatmullRomCurve3,
  DataTexture,
  DoubleSide,
  GridHelper,
  Group,
  LinearFilter,
  LineSegments,
  Mesh,
  MeshBasicMaterial,
  PerspectiveCamera,
  Scene,
  SRGBColorSpace,
  TubeGeometry,
  Vector3,
  WebGLRenderer,
} from 'three'
import { TrackballControls } from 'three/addons/controls/TrackballControls.js'
import { failure } from '@/common/failure'
import type { Place } from '../../holePath'

type Triple = [x: number, y: number, z: number]

/** Where the eye stands, and which way is up for it. */
const views = {
  lookdown: { from: [0, 0, 80], up: [0, 1, 1] },
  lookright: { from: [-80, 0, 0], up: [-1, 0, 1] },
  lookback: { from: [0, -80, 0], up: [0, -1, 1] },
} satisfies Record<string, { from: Triple; up: Triple }>
export type View = keyof typeof views

const GRID = { size: 100, cells: 10, colour: '#5e5e5e' }
const TUBE = { parts: 23, radius: 0.1, sides: 16 }

/** Nothing lights the tubes; one side of each is a little darker, so that it looks round. */
function roundness() {
  const shades = Array.from({ length: TUBE.sides }, (_, side) => 220 + 35 * Math.cos((2 * Math.PI * side) / TUBE.sides))
  const picture = new DataTexture(new Uint8Array(shades.flatMap((shade) => [shade, shade, shade, 255])), 1, TUBE.sides)
  Object.assign(picture, { colorSpace: SRGBColorSpace, magFilter: LinearFilter, needsUpdate: true })
  return picture
}

function newRenderer() {
  try {
    return new WebGLRenderer({ antialias: true, alpha: true })
  } catch (cause) {
    throw failure('此设备无法显示三维图形', cause)
  }
}

/** Draws tubes from one beginning, x to the east, y to the north and z up, until it is closed. */
export function openScene(area: HTMLElement) {
  const renderer = newRenderer()
  renderer.setClearColor('white', 0)
  renderer.setPixelRatio(window.devicePixelRatio)
  const canvas = renderer.domElement
  area.append(canvas)

  const camera = new PerspectiveCamera(40, 1, 1, 1000)
  camera.position.set(0, 0, 40)
  // On the canvas alone: on the whole area they would take the taps of its buttons.
  const controls = new TrackballControls(camera, canvas)
  Object.assign(controls, { rotateSpeed: 2, zoomSpeed: 1.2, panSpeed: 0.8, staticMoving: true })

  const scene = new Scene()
  const [level, upright] = [0, 1].map(() => new GridHelper(GRID.size, GRID.cells, GRID.colour, GRID.colour)) as [
    GridHelper,
    GridHelper,
  ]
  upright.rotation.z = Math.PI / 2
  // Seen along its edge, a grid would cover the axes.
  for (const grid of [level, upright]) Object.assign(grid, { renderOrder: -1 }).material.depthWrite = false
  scene.add(new AxesHelper(30), level, upright)

  const shading = roundness()
  const holes = new Map<number, Group>()
  function groupOf(hole: number) {
    const group = holes.get(hole) ?? new Group()
    if (!holes.has(hole)) scene.add(group)
    holes.set(hole, group)
    return group
  }

  const observer = new ResizeObserver(() => {
    const { clientWidth: width, clientHeight: height } = area
    if (!width || !height) return
    camera.aspect = width / height
    camera.updateProjectionMatrix()
    renderer.setSize(width, height)
    controls.handleResize()
  })
  observer.observe(area)
  renderer.setAnimationLoop(() => {
    controls.update()
    renderer.render(scene, camera)
  })

  return {
    /** What belongs to one hole is shown and hidden together. */
    addTube(hole: number, path: Place[], color: string) {
      const curve = new CatmullRomCurve3(path.map(({ east, north, up }) => new Vector3(east, north, up)))
      const geometry = new TubeGeometry(curve, TUBE.parts, TUBE.radius, TUBE.sides)
      groupOf(hole).add(new Mesh(geometry, new MeshBasicMaterial({ color, map: shading, side: DoubleSide })))
    },
    show(hole: number, isShown: boolean) {
      groupOf(hole).visible = isShown
    },
    look(view: View) {
      camera.position.set(...(views[view].from as Triple))
      camera.up.set(...(views[view].up as Triple))
      controls.target.set(0, 0, 0)
    },
    /** A phone gives a page only a few drawing surfaces: this one has to be given back at once. */
    close() {
      observer.disconnect()
      controls.dispose()
      scene.traverse((drawn) => {
        if (!(drawn instanceof Mesh || drawn instanceof LineSegments)) return
        drawn.geometry.dispose()
        drawn.material.dispose()
      })
      shading.dispose()
      renderer.dispose()
      renderer.forceContextLoss()
      canvas.remove()
    },
  }
}
export type HoleScene = ReturnType<typeof openScene>
