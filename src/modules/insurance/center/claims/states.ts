const colours: Record<string, string | undefined> = { 未赔付: '#d6453a', 赔付中: '#b26a00', 赔付完成: '#1e6fd0' }

/** How far a claim has come. */
export const claimColour = (state?: string | null) => colours[state ?? ''] ?? 'var(--ink-soft)'
