/** UTF-16, as the font below is told to read it. */
const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

const [WIDTH, HEIGHT, MARGIN] = [595, 842, 56]
const TITLE_SIZE = 20
const SIZE = 12
const LINE = 24

/** A line may lead to another page. */
type Line = string | { text: string; page: number }

const TOP = HEIGHT - MARGIN - TITLE_SIZE
const heightOf = (index: number) => (index ? TOP - LINE * (index + 1) : TOP)

function drawn(line: Line, index: number) {
  const [text, colour] = typeof line === 'string' ? [line, '0 0 0'] : [line.text, '0.1 0.4 0.8']
  const size = index ? SIZE : TITLE_SIZE
  return `${colour} rg BT /F ${size} Tf 1 0 0 1 ${MARGIN} ${heightOf(index)} Tm <${hex(text)}> Tj ET`
}

/** `place` tells where in the file a page is. */
const linkOf = (place: (page: number) => string) => (line: Line, index: number) => {
  if (typeof line === 'string') return []
  const area = [MARGIN, heightOf(index) - 8, WIDTH - MARGIN, heightOf(index) + SIZE + 4]
  return `<< /Type /Annot /Subtype /Link /Border [0 0 0] /Rect [${area.join(' ')}] /Dest [${place(line.page)} /Fit] >>`
}

/**
 * A document with a title and some lines on each page. Its font isn't in the file: a viewer has to know the characters
 * and take a font of its own.
 */
export function pdf(pages: Line[][]) {
  const font = [
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500] /FontDescriptor 5 0 R /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  const place = (page: number) => `${3 + font.length + 2 * (page - 1)} 0 R`
  const sheets = pages.flatMap((lines, index) => {
    const content = lines.map(drawn).join('\n')
    const links = lines.flatMap(linkOf(place)).join(' ')
    return [
      `<< /Type /Page /Parent 2 0 R /Contents ${4 + font.length + 2 * index} 0 R /Annots [${links}] >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]
  })
  const kids = pages.map((_, index) => place(index + 1)).join(' ')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${kids}] /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F 3 0 R >> >> >>`,
    ...font,
    ...sheets,
  ]

  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const size = objects.length + 1
  file += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return new Response(file, { headers: { 'content-type': 'application/pdf' } })
}
