/*
 * Keeps uploaded files in memory and serves them by id, so they last as long as the process. An
 * upload answers with a reference of id, file name and address joined by commas; the client sends
 * that back later, and photoOf turns it into the record that an order stores.
 */
import { randomUUID } from 'node:crypto'
import { anon, type Call, ok, type ServiceTable } from '../../service'

const FILES = '/zarov-app/files/'

export interface Photo {
  uuid: string
  fileName: string
  url: string
  photoExplain: string
}

export const SIGNATURE = 'signature'
export const PROOF = 'proof'
export const CERTIFICATE = 'certificate'
const drawing = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="240"><rect width="400" height="240" fill="#f7f7f2"/>${content}</svg>`
/** Stored before this server began. */
const drawings = {
  [SIGNATURE]: drawing(
    '<path d="M60 150q40-90 60-20t50-30 40 20 60-40 70 30" fill="none" stroke="#111" stroke-width="5"/>',
  ),
  [PROOF]: drawing(
    '<text x="200" y="110" font-size="30" text-anchor="middle">隐患整改验收单</text><text x="200" y="160" font-size="20" text-anchor="middle">矿长签字：验收合格</text>',
  ),
  [CERTIFICATE]: drawing('<text x="200" y="130" font-size="34" text-anchor="middle" fill="#7a5b14">职称证书</text>'),
}

/** Photos and signatures as experts and mines send them. */
export function fileStore() {
  // The drawings sit in the same map as uploads, under their fixed names, so those names work
  // wherever an id does.
  const stored = new Map(
    Object.entries(drawings).map(([name, text]) => [name, new File([text], `${name}.svg`, { type: 'image/svg+xml' })]),
  )
  /** A file is named by its id and its file name, whatever follows. */
  const addressOf = ({ hostUrl }: Call, reference: string) =>
    `${hostUrl('azazxbd_host')}${FILES}${reference.split(',')[0]}`

  return {
    addressOf,
    // A reference "a1,b.jpg" gives uuid a1 and file name b.jpg; a missing part becomes empty.
    // Whether the file is stored isn't checked here, and an unknown id shows up as a 404 when it
    // is fetched.
    photoOf(call: Call, reference: string, photoExplain = ''): Photo {
      const [uuid = '', fileName = ''] = reference.split(',')
      return { uuid, fileName, url: addressOf(call, uuid), photoExplain }
    },
    upload(call: Call) {
      const file = call.body.file as unknown as File
      const uuid = randomUUID()
      stored.set(uuid, file)
      // The id must stay first, since addressOf and photoOf cut it off at the first comma.
      return ok([uuid, file.name, addressOf(call, uuid)].join())
    },
    services: {
      [`GET ${FILES}:id`]: anon(({ param }) => {
        const file = stored.get(param('id'))
        return file
          ? new Response(file.stream(), { headers: { 'content-type': file.type } })
          : new Response('找不到该文件', { status: 404 })
      }),
    } as ServiceTable,
  }
}
/**
 * Taken from the function itself, so the type follows whatever the store returns.
 */
export type FileStore = ReturnType<typeof fileStore>
