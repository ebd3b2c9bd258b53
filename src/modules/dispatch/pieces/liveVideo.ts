import poster from '@/components/video/poster.jpg'

/** What a camera sees now; it begins by itself. */
export const liveVideo = (url: string) => ({ url, type: 'application/x-mpegURL', poster, starts: true })
