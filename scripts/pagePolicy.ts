import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

const toAscii = (text: string) =>
  text.replace(/[^\0-\x7f]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`)

const CODE_TAG = / *<(?:script type="module"|link rel="modulepreload")[^>]* (?:src|href)="([^"]+)">(?:<\/script>)?\n/g
const OWN_SCRIPT = /^(.*?<script>)(.*?)(<\/script>.*)$/s

/**
 * Markup that came from outside could still run scripts, so the built page trusts its own inline script alone, and what
 * running scripts add: the app, which that script therefore adds itself, the shell's plugins, the outside map.
 */
export const trustOwnScript: Plugin = {
  name: 'trust-own-script',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(source) {
      const page = source.replace(/\r\n/g, '\n')
      const code = [...page.matchAll(CODE_TAG)].map(([, address]) => address)
      const addCode = `window.addEventListener('DOMContentLoaded', () => {
      for (const src of ${JSON.stringify(code)})
        document.head.append(Object.assign(document.createElement('script'), { type: 'module', crossOrigin: '', src }))
    })
    `
      // Read in another encoding, which a server may name, it would no longer be the script that is trusted.
      const [, before = '', written = '', after = ''] = page.replace(CODE_TAG, '').match(OWN_SCRIPT) as RegExpMatchArray
      const ownScript = toAscii(written + addCode)
      const hash = createHash('sha256').update(ownScript).digest('base64')
      const policy = [
        `script-src 'strict-dynamic' 'unsafe-eval' 'sha256-${hash}'`,
        "script-src-attr 'none'",
        "worker-src 'self' blob:",
        "object-src 'none'",
        "base-uri 'none'",
      ]
      return before.replace("script-src-attr 'none'", policy.join('; ')) + ownScript + after
    },
  },
}
