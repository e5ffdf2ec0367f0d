/** The largest file that the application uploads. */
export const UPLOAD_SIZE_LIMIT = { BYTES: 20_971_520, KB: 20_480, MB: 20 } as const;
