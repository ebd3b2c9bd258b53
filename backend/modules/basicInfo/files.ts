/*
 * Keeps uploaded pictures in memory and serves them again by id. Each createFiles call has its own
 * store and numbering, shared by the upload, address and picture services and by the helpers it
 * returns. An upload yields an id, records hold that id, and view turns it into an address that
 * leads back to the picture route.
 */
import { anon, type Call, numbering, ok, refuse, type ServiceTable } from '../../service'

export const EDIT_HOST = 'mineBasicInfoMine_edit_java_host'
/**
 * Used for both the route and the addresses in urlOf, so the two cannot drift apart.
 */
const FILES = '/enterprisee-services/files/'

const certificate = (title: string, owner: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 420">
  <rect width="600" height="420" fill="#fdf8ea"/>
  <rect x="18" y="18" width="564" height="384" fill="none" stroke="#b3872f" stroke-width="6"/>
  <text x="300" y="120" font-size="44" text-anchor="middle" fill="#a32222">${title}</text>
  <text x="300" y="220" font-size="24" text-anchor="middle">${owner}</text>
  <circle cx="460" cy="320" r="48" fill="none" stroke="#c22" stroke-width="5"/>
</svg>`

/** Pictures wait here until a record refers to them. */
export function createFiles() {
  const stored = new Map<string, File>()
  // Ids are used as text in the map, but view sends them as numbers, so they must stay numeric.
  const nextId = numbering(8000)
  function add(file: File) {
    const id = nextId()
    stored.set(id, file)
    return id
  }
  const urlOf = ({ hostUrl }: Call, id: string) => `${hostUrl(EDIT_HOST)}${FILES}${id}`

  const services: ServiceTable = {
    'POST /enterprisee-services/fileOperator/upload': ({ body }) => {
      // The body may hold anything under this name, hence the check for a real File. An empty one
      // is refused as well.
      const file = body.file as unknown
      return file instanceof File && file.size ? ok(add(file)) : refuse('文件为空')
    },
    'GET /enterprisee-services/fileOperator/getUploadFileUrl/:id': (call) =>
      stored.has(call.param('id')) ? ok(urlOf(call, call.param('id'))) : refuse('文件不存在'),
    // A picture on a page is asked for without a token.
    [`GET ${FILES}:id`]: anon(({ param }) => {
      const file = stored.get(param('id'))
      return file
        ? new Response(file.stream(), { headers: { 'content-type': file.type } })
        : new Response('找不到该文件', { status: 404 })
    }),
  }

  return {
    services,
    // Goes through the same store as uploads, so a sample gets an ordinary id. The type given here
    // is sent as content-type when the picture is fetched.
    addSample: (title: string, owner: string) =>
      add(new File([certificate(title, owner)], `${title}.png`, { type: 'image/svg+xml' })),
    // Takes any value, so an id sent as a number matches its text; undefined simply is not found.
    has: (id: unknown) => stored.has(String(id)),
    /** A file as records list it. */
    view: (call: Call, id: string) => ({
      uploadFileId: Number(id),
      viewUrl: urlOf(call, id),
      originType: stored.get(id)?.name.split('.').pop(),
    }),
  }
}

export type Files = ReturnType<typeof createFiles>
