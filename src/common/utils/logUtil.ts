/**
 * Wraps text in terminal colour codes and prints grouped console lines; the closing code 0 keeps
 * the colour from running on.
 */
const colour = (code: number) => (text: string) => `\u001b[${code}m${text}\u001b[0m`

export const green = colour(32)
export const red = colour(31)
export const blue = colour(34)

export const LogUtil = {
  /** One titled group of lines for the debugging console. */
  groupCollapsedLog(title: string, lines: unknown[] = [], collapsed = true) {
    if (collapsed) console.groupCollapsed(green(title))
    else console.group(green(title))
    for (const line of lines) console.log(line)
    // Without this, whatever is logged later would land inside the group.
    console.groupEnd()
  },
}
