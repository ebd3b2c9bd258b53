/** The phones of one maker show no documents as long as they run Android 5.0. */
export function showsNoDocuments(userAgent = navigator.userAgent) {
  const [, model = ''] = /(?:^|;)([^;]+?)Build\//.exec(userAgent) ?? []
  return model.includes('vivo') && /Android 5(\.0|[^.\d])/.test(userAgent)
}

/** On Android 5, lists can't be pulled down, and some of their texts differ. */
export const isAndroid5 = (userAgent = navigator.userAgent) => /Android 5(?!\d)/.test(userAgent)
