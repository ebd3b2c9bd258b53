/*
 * Answers an export request with the file names and the address of an order's opinion, then
 * renders that opinion as a PDF when the address is fetched. Both steps look the order up by uuid,
 * so the document is built anew on each fetch.
 */
import { pdf } from '../../pdf'
import { anon, ok, type ServiceTable } from '../../service'
import type { Order } from './orders'

/** The opinion that is drawn up of an order. */
export const opinionServices = (orders: Order[]): ServiceTable => ({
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
})
