import type { Samples } from '../../service'

export const samples: Samples = {}
