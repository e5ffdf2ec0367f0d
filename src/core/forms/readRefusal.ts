import { isHttpFailure } from '#/backend/http/httpFailure';
import type { FormValues } from './formRecord';
import { readRefusedFields } from './readRefusedFields';
import { SubmitError } from './runSubmit';
import { ToldFailure } from './ToldFailure';

interface Refusal {
  /** What the form in the store gets to know: a `SubmitError` for a failed call, and any other error as it is. */
  readonly error: unknown;
  /** A toast has told people of it, or the fields do. The form itself then keeps silent. */
  readonly isTold: boolean;
}

/** Why a form could not be sent, and whether there is anything left to say about it. */
export function readRefusal(failure: unknown, values: FormValues): Refusal {
  const cause = failure instanceof ToldFailure ? failure.cause : failure;
  const error = isHttpFailure(cause) ? new SubmitError(readRefusedFields(cause)) : cause;
  const fields = error instanceof SubmitError ? Object.keys(error.errors) : [];
  const isSeen = fields.length > 0 && fields.every((field) => field in values);
  return { error, isTold: failure instanceof ToldFailure || isSeen };
}
