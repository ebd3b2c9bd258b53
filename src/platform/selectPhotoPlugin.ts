import { native } from './shell'

export type Success<T> = (result: T) => void
export type Failure = (error: unknown) => void

/** Asks the shell's photo plugin; the answer comes only through the callbacks, as Base64 text without a prefix. */
const ask =
  <T>(action: string) =>
  (success: Success<T>, error: Failure): void =>
    native('cordova.exec')?.(success, error, 'SelectPhotoPlugin', action, [])

export const SelectPhotoPlugin = {
  /** Takes a photo; an empty text means that none was taken. */
  Photograph: ask<string>('Photograph'),
  /** Lets the user choose pictures of the album. */
  AlbumSelection: ask<string[]>('AlbumSelection'),
}
