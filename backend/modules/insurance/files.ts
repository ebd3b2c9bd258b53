import { randomUUID } from 'node:crypto'
import { pdf } from '../../pdf'
import { anon, type Call, ok, type ServiceTable } from '../../service'
import type { Order, Photo } from './orders'

const FILES = '/zarov-app/files/'

/** Photos and signatures as experts send them, and the opinion that is drawn up of an order. */
export function fileServices(orders: Order[]) {
  const stored = new Map<string, File>()
  const addressOf = ({ hostUrl }: Call, uuid: string) => `${hostUrl('azazxbd_host')}${FILES}${uuid}`

  /** A photo is named by its id and its file name, whatever follows. */
  const photoOf = (call: Call, reference: string, photoExplain = ''): Photo => {
    const [uuid = '', fileName = ''] = reference.split(',')
    return { uuid, fileName, url: addressOf(call, uuid), photoExplain }
  }
  const services: ServiceTable = {
    'POST /zarov-app/servicePlanPhoto/obsServiceUpload': (call) => {
      const file = call.body.file as unknown as File
      const uuid = randomUUID()
      stored.set(uuid, file)
      return ok([uuid, file.name, addressOf(call, uuid)].join())
    },
    [`GET ${FILES}:id`]: anon(({ param }) => {
      const file = stored.get(param('id'))
      return file
        ? new Response(file.stream(), { headers: { 'content-type': file.type } })
        : new Response('找不到该文件', { status: 404 })
    }),

    'POST /zarov-app/freeMarkerToWord/exportDocx': ({ query, hostUrl }) => {
      const order = orders.find(({ uuid }) => uuid === query('serviceId'))
      return ok({
        fileName: `${order?.serviceType}意见书.pdf`,
        newFileName: `${order?.serviceCode}.pdf`,
        url: `${hostUrl('azazxbd_host')}/zarov-app/opinions/${order?.uuid}`,
      })
    },
    'POST /zarov-app/freeMarkerToWord/saveAttach': () => ok(),
    'GET /zarov-app/opinions/:id': anon(({ param }) => {
      const order = orders.find(({ uuid }) => uuid === param('id'))
      return pdf([['预防服务意见书', `订单编号：${order?.serviceCode}`, order?.serviceText ?? '']])
    }),
  }
  return { photoOf, services }
}
