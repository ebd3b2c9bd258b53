/** What is uploaded shows its own progress, and takes its time on a mine's network. */
export const uploading = { doLoading: false, timeout: 120_000 }

/** The form in which a service takes files, with what it has to know of them. */
export function fileForm(files: File | File[], about: Record<string, string | number> = {}) {
  const form = new FormData()
  for (const file of [files].flat()) form.append('file', file, file.name)
  for (const [name, value] of Object.entries(about)) form.append(name, String(value))
  return form
}
