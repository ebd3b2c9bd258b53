import { onBackground, onShellReady } from './shell'

/** What the shell's audio plugin offers for one file. */
interface Media {
  startRecord: () => void
  stopRecord: () => void
  play: () => void
  stop: () => void
  release: () => void
}
type MediaPlugin = new (
  name: string,
  success: () => void,
  error: (reason: unknown) => void,
  status: (state: number) => void,
) => Media

interface StoredFile {
  file: (success: (file: Blob) => void, error: (reason: unknown) => void) => void
  remove: (success: () => void, error: (reason: unknown) => void) => void
}
interface Folder {
  getFile: (
    name: string,
    options: { create: boolean },
    success: (entry: StoredFile) => void,
    error: (reason: unknown) => void,
  ) => void
}
interface Shell {
  Media?: MediaPlugin
  resolveLocalFileSystemURL?: (url: string, success: (folder: Folder) => void, error: (reason: unknown) => void) => void
  cordova?: { file?: { externalRootDirectory?: string } }
}
const shell = () => window as Shell

const PLAYING = 2

/** Recordings lie in the root of the phone's storage. */
async function findRecording(name: string) {
  const { resolveLocalFileSystemURL: resolveUrl, cordova } = shell()
  const root = await new Promise<Folder>((resolve, reject) =>
    resolveUrl
      ? resolveUrl(cordova?.file?.externalRootDirectory ?? '', resolve, reject)
      : reject(new Error('无法读取录音')),
  )
  return new Promise<StoredFile>((resolve, reject) => root.getFile(name, { create: false }, resolve, reject))
}

/** Every app of the phone can hear a recording, so none stays longer than its note. */
export const deleteRecording = (name: string) =>
  onShellReady(async () => {
    try {
      const entry = await findRecording(name)
      await new Promise<void>((resolve, reject) => entry.remove(resolve, reject))
    } catch (error) {
      console.error(error)
    }
  })

async function readRecording(name: string) {
  const entry = await findRecording(name)
  const recorded = await new Promise<Blob>((resolve, reject) => entry.file(resolve, reject))
  // Some shells hand over a file of their own kind, which no form can carry.
  const bytes = await new Promise<ArrayBuffer>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as ArrayBuffer)
    reader.onerror = () => reject(reader.error)
    reader.readAsArrayBuffer(recorded)
  })
  return new File([bytes], '.wav', { type: 'audio/wav' })
}

/** A recording under way. The microphone closes with it, however it ends. */
export interface Recording {
  name: string
  /** What was recorded. */
  finish: () => Promise<File>
  drop: () => void
}

/** Begins to record; when the app leaves the screen, as for a phone call, `onInterrupted` has to end it. */
export function startRecording(onInterrupted: () => void): Recording {
  const { Media } = shell()
  if (!Media) throw new Error('当前设备不支持录音')
  const name = `${Date.now()}.wav`
  const recorder = new Media(
    name,
    () => {},
    console.error,
    () => {},
  )
  recorder.startRecord()
  const stopListening = onBackground(onInterrupted)
  function close() {
    stopListening()
    recorder.stopRecord()
    recorder.release()
  }
  return {
    name,
    finish() {
      close()
      return readRecording(name).catch((error) => {
        deleteRecording(name)
        throw error
      })
    },
    drop() {
      close()
      deleteRecording(name)
    },
  }
}

/**
 * Plays a recording of this phone until it ends or the returned function is called. `onState` is told whether it plays.
 */
export function playRecording(name: string, onState: (isPlaying: boolean) => void) {
  const { Media } = shell()
  if (!Media) throw new Error('当前设备不支持播放录音')
  const player = new Media(
    name,
    () => {},
    console.error,
    (state) => onState(state === PLAYING),
  )
  player.play()
  return () => {
    player.stop()
    player.release()
  }
}
