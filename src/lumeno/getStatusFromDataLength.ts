/** What a number of records says: none known yet, none there, or some. */
export function getStatusFromDataLength(length: number | null | undefined) {
  return { isLoading: !length && length !== 0, isEmpty: length === 0 };
}
