/** The phones of one maker show no documents as long as they run Android 5.0. */
export function showsNoDocuments(userAgent = navigator.userAgent) {
  const [, model = ''] = /(?:^|;)([^;]+?)Build\//.exec(userAgent) ?? []
  return model.includes('vivo') && /Android 5(\.0|[^.\d])/.test(userAgent)
}

/** Its lists can't be pulled down, and say some things otherwise. */
export const isAndroid5 = (userAgent = navigator.userAgent) => /Android 5(?!\d)/.test(userAgent)
