import { askNative } from './shell'

const LOGIN_KEY = 'stone_owl_qrcode'

export const QrCodeUtil = {
  /** The scanned text; rejects when the scan was given up. */
  async scan() {
    const { text, cancelled } = await askNative<{ text: string; cancelled?: boolean }>(
      'cordova.plugins.barcodeScanner.scan',
    )
    if (cancelled) throw new Error('已取消扫描')
    return text
  },
}

/** The pending login that a scanned code names; nothing when it is no login code of ours. */
export function readLoginCode(text: string) {
  const [key, id] = text.split('=')
  return key === LOGIN_KEY ? id : undefined
}
