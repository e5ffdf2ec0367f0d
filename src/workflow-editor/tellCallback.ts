import { readFailure } from '#/backend/http/describeFailure';

/** Gets what the server said about a failure, or null and what came of it. */
export type Callback<Results extends readonly unknown[] = []> = (
  error: unknown,
  ...results: Results | []
) => void;

/** For callers that would rather be called than wait. The promise ends as it would have. */
export async function tellCallback<Results extends readonly unknown[]>(
  work: Promise<Results>,
  callback: Callback<Results> | undefined,
): Promise<Results> {
  const results = await work.catch((error: unknown) => {
    callback?.(readFailure(error));
    throw error;
  });
  callback?.(null, ...results);
  return results;
}
