import poster from '@/components/video/poster.jpg'

/** The live stream of a camera. It starts by itself. */
export const liveVideo = (url: string) => ({ url, type: 'application/x-mpegURL', poster, starts: true })
