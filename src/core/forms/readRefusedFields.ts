import { readFailure } from '#/backend/http/describeFailure';
import type { FormErrors } from './formRecord';

/** The server's words for each field that it names, for a `SubmitError`. */
export function readRefusedFields(error: unknown): FormErrors {
  const { errors } = readFailure(error) as { errors?: unknown };
  if (!Array.isArray(errors)) return {};
  const refusals = errors as readonly { parameterName?: string; message?: string }[];
  return Object.fromEntries(
    refusals.flatMap(({ parameterName: field, message }) => (field ? [[field, message]] : [])),
  );
}
