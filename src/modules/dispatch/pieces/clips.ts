import { type AbnormalEvent, type AbnormalInfo, heidengApi } from '../api'

/** What it takes to find the video of an event. */
export interface Recording {
  configId: string | number
  startTime?: string | null
  /** The address of the service that looks a clip up. */
  playback?: string | null
  /** The address below which the clips lie. */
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

/** The address of the clip that shows how an event began, if there is one. */
export async function loadPlaybackClip({ configId, startTime, playback, files }: Recording) {
  if (!startTime || !playback || !files) return undefined
  const { data } = await heidengApi.getVideoSrc({ start_time: minuteOf(startTime), chunk_name: configId }, playback)
  return data?.result ? `${files}/chunk/${data.result}` : undefined
}
