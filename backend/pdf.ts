/** UTF-16, as the font below is told to read it. */
const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

const [WIDTH, HEIGHT, MARGIN] = [595, 842, 56]
const TITLE_SIZE = 20
const SIZE = 12
const LINE = 24

function drawing([title = '', ...lines]: string[]) {
  const top = HEIGHT - MARGIN - TITLE_SIZE
  const line = (text: string, size: number, height: number) =>
    `BT /F ${size} Tf 1 0 0 1 ${MARGIN} ${height} Tm <${hex(text)}> Tj ET`
  return [line(title, TITLE_SIZE, top), ...lines.map((text, index) => line(text, SIZE, top - LINE * (index + 2)))].join(
    '\n',
  )
}

/**
 * A document with a title and some lines on each page. Its font isn't in the file: a viewer has to know the characters
 * and take a font of its own.
 */
export function pdf(pages: string[][]) {
  const font = [
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500] /FontDescriptor 5 0 R /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  const first = 3 + font.length
  const sheets = pages.flatMap((lines, index) => {
    const content = drawing(lines)
    return [
      `<< /Type /Page /Parent 2 0 R /Contents ${first + 2 * index + 1} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]
  })
  const kids = pages.map((_, index) => `${first + 2 * index} 0 R`).join(' ')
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
