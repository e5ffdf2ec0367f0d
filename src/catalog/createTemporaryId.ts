/** For what has no id of the server yet. */
export function createTemporaryId(): number {
  return Math.floor(Math.random() * 100_000);
}
