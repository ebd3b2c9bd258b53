/*
 * Builds a PNG from a test for each dot: the rows are packed together, and chunk frames every
 * part.
 */
import { crc32, deflateSync } from 'node:zlib'

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type), data])
  // The 8 extra bytes hold the length in front and the checksum behind.
  const frame = Buffer.alloc(body.length + 8)
  frame.writeUInt32BE(data.length, 0)
  body.copy(frame, 4)
  // The checksum covers type and data, the length only the data.
  frame.writeUInt32BE(crc32(body), body.length + 4)
  return frame
}

/** A grey-scale picture in which each dot is either ink or paper. */
export function png(width: number, height: number, isInk: (x: number, y: number) => boolean, [ink, paper] = [0, 255]) {
  // Each row starts with one more byte, left at 0 for "no filter".
  const pixels = Buffer.alloc((width + 1) * height)
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) pixels[y * (width + 1) + 1 + x] = isInk(x, y) ? ink : paper
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  // Eight bits to a dot; the zeros after it mean plain grey.
  header[8] = 8
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
