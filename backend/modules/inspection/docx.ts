/*
 * Turns each line of text into a paragraph and leaves the packaging to officeFile.
 */
import { escaped, officeFile } from './officeFile'

/** A word-processing document of some lines. */
export function docx(lines: string[]) {
  // The text is escaped because a bare & or < would make the XML invalid.
  const paragraphs = lines.map((line) => `<w:p><w:r><w:t>${escaped(line)}</w:t></w:r></w:p>`).join('')
  return officeFile(
    'wordprocessingml.document',
    { 'word/document.xml': 'wordprocessingml.document.main' },
    {
      'word/document.xml': `<w:document xmlns:w="http://schemas.openxmlformats.org/wordprocessingml/2006/main"><w:body>${paragraphs}</w:body></w:document>`,
    },
  )
}
