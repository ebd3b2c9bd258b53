/** A figure as it is typed. Chinese keyboards give "。" for its point: left out, it would make 125 of 12.5. */
export const figureIn = (text: string) =>
  text
    .normalize('NFKC')
    .replace(/。/g, '.')
    .replace(/[−–—]/g, '-')
    .replace(/[^\d.-]/g, '')
    .replace(/(?!^)-/g, '')
    .replace(/(\.\d*)\./g, '$1')
