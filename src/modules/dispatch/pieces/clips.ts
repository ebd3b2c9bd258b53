import { type AbnormalEvent, type AbnormalInfo, heidengApi } from '../api'

/** Where a service keeps the video of an event, and which minute of which camera that is. */
export interface Recording {
  configId: string | number
  startTime?: string | null
  /** What looks a clip up, and what it lies below. */
  playback?: string | null
  files?: string | null
}

export const recordingOf = (event: AbnormalEvent): Recording => ({
  ...event,
  playback: event.video_service_inter,
  files: event.video_service,
})
export const recordingIn = (info: AbnormalInfo): Recording => ({
  ...info,
  playback: info.videoServiceInter,
  files: info.videoService,
})

/** "2024-03-05-08-07" of "2024-03-05 08:07:09" */
const minuteOf = (time: string) => time.slice(0, 16).replace(/[ T:]/g, '-')

/** Where the clip of how an event began can be played; nothing where there is none. */
export async function loadPlaybackClip({ configId, startTime, playback, files }: Recording) {
  if (!startTime || !playback || !files) return undefined
  const { data } = await heidengApi.getVideoSrc({ start_time: minuteOf(startTime), chunk_name: configId }, playback)
  return data?.result ? `${files}/chunk/${data.result}` : undefined
}
