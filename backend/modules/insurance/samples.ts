import type { Samples } from '../../service'

export const samples: Samples = {
  '/zarov/orderList/detail': { query: { id: 'dd-6' } },
}
