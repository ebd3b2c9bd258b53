/*
 * Serves reads and uploads that work the same for inspectors and mines, straight from the shared
 * archive. Lookups go through find, which answers an unknown id with a refusal, and uploaded files
 * stay in memory beside the archive.
 */
import { anon, ok, type ServiceTable } from '../../../service'
import { type Archive, find, type Writ } from './archive'
import { reviewOf } from './reviews'
import { formOf } from './writs'

/** What inspectors and mines do alike: they open records, writs and opinions, and add files. */
export function servicesOfBothSides(archive: Archive): ServiceTable {
  const files = new Map<string, File>()
  return {
    'GET /vx-slen-c/slenCheckUpOnsite/:id': ({ param }) => find(archive.records, param('id'), ok),
    'GET /vx-slen-c/slenHandlingDecision/getSlenHdById': ({ query }) =>
      find(archive.writs, query('id'), (writ) => ok(formOf(writ))),
    'GET /vx-slen-c/slenReexamineInfo/getReexaminieDetail': ({ query }) =>
      find(archive.writs, query('reexaminieId'), (opinion) => {
        // An opinion names its order in form.decisionId. The opinion's form is spread after
        // reviewOf, so what was written then wins over the order's present state wherever both
        // have a field.
        const order = archive.writs.find(({ id }) => id === opinion.form.decisionId) as Writ
        return ok({ ...reviewOf(archive, order), ...opinion.form, createTime: opinion.createTime })
      }),
    'POST /vx-slen-c/slenFile/uploadFile': ({ body }) => {
      const id = archive.nextId()
      const { file } = body as unknown as { file: File }
      files.set(id, file)
      return ok({ id, fileName: file.name, path: `/vx-slen-c/files/${id}` })
    },
    'GET /vx-slen-c/files/:id': anon(({ param }) => new Response(files.get(param('id')) ?? null)),
  }
}
