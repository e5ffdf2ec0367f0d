/**
 * For a call of whose failure people have heard already, or need not hear: `dispatch(load).catch(passOver)`. What a bug
 * throws still reaches the error reports, and fails tests.
 */
export function passOver(error: unknown): undefined {
  if (!isBug(error)) return;
  setTimeout(() => {
    throw error;
  });
}

/** Failures that nobody can have foreseen. A part of the application that could not be loaded is none. */
export function isBug(error: unknown): boolean {
  if (error instanceof ReferenceError) return true;
  return error instanceof TypeError && !/module|preload/i.test(error.message);
}
