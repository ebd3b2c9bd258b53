/** The player without subtitles and encryption, whose types come with the whole one. */
declare module 'hls.js/light' {
  export { default } from 'hls.js'
}
