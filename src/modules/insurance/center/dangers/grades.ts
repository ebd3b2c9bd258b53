import type { Figure } from '../api'

const grades: Record<string, string | undefined> = { 3601: '一般', 3602: '重大' }

/** How grave a hidden danger is; nothing for a code that nobody has explained. */
export const gradeName = (code?: Figure) => grades[String(code ?? '')]
