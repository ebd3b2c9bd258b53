import { crc32 } from 'node:zlib'

/** A zip archive whose files are stored as they are. */
function zip(files: Record<string, string>) {
  const bodies: Buffer[] = []
  const index: Buffer[] = []
  let offset = 0
  for (const [name, text] of Object.entries(files)) {
    const content = Buffer.from(text)
    const title = Buffer.from(name)
    // What both headers say: version, flags, method, time, date, checksum, both sizes, length of the name, no extras.
    const about = Buffer.alloc(26)
    about.writeUInt16LE(20, 0)
    about.writeUInt16LE(0x21, 8)
    about.writeUInt32LE(crc32(content), 10)
    about.writeUInt32LE(content.length, 14)
    about.writeUInt32LE(content.length, 18)
    about.writeUInt16LE(title.length, 22)
    bodies.push(Buffer.from('PK\x03\x04', 'latin1'), about, title, content)

    const place = Buffer.alloc(14)
    place.writeUInt32LE(offset, 10)
    index.push(Buffer.from('PK\x01\x02\x14\x00', 'latin1'), about, place, title)
    offset += 30 + title.length + content.length
  }
  const directory = Buffer.concat(index)
  const end = Buffer.alloc(18)
  const count = Object.keys(files).length
  end.writeUInt16LE(count, 4)
  end.writeUInt16LE(count, 6)
  end.writeUInt32LE(directory.length, 8)
  end.writeUInt32LE(offset, 12)
  return Buffer.concat([...bodies, directory, Buffer.from('PK\x05\x06', 'latin1'), end])
}

export const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

const OFFICE = 'application/vnd.openxmlformats-officedocument'
const FORMATS = 'http://schemas.openxmlformats.org'
export const RELATIONS = `${FORMATS}/officeDocument/2006/relationships`

/** Leads from one part of a document to another, which the first knows as "r1". */
export const linkTo = (type: string, part: string) =>
  `<Relationships xmlns="${FORMATS}/package/2006/relationships"><Relationship Id="r1" Type="${RELATIONS}/${type}" Target="${part}"/></Relationships>`

/** A document that office programs open, as an answer that is saved as a file. The first of its `kinds` is the one to begin with. */
export function officeFile(type: string, kinds: Record<string, string>, parts: Record<string, string>) {
  const [main = ''] = Object.keys(kinds)
  const overrides = Object.entries(kinds).map(
    ([part, kind]) => `<Override PartName="/${part}" ContentType="${OFFICE}.${kind}+xml"/>`,
  )
  const files = {
    '[Content_Types].xml': `<Types xmlns="${FORMATS}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>${overrides.join('')}</Types>`,
    '_rels/.rels': linkTo('officeDocument', main),
    ...parts,
  }
  const texts = Object.entries(files).map(([name, xml]) => [
    name,
    `<?xml version="1.0" encoding="UTF-8" standalone="yes"?>${xml}`,
  ])
  return new Response(new Uint8Array(zip(Object.fromEntries(texts))), {
    headers: { 'content-type': `${OFFICE}.${type}` },
  })
}
