/** What is uploaded shows its own progress, and takes its time on a mine's network. */
export const uploading = { doLoading: false, timeout: 120_000 }
