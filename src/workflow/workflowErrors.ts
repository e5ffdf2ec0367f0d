import { isHttpFailure } from '#/backend/http/httpFailure';
import type { WorkflowError } from './records';

/** The request belongs to somebody else, or there is none. */
export class NoAccessError extends Error {
  readonly status = 403;

  constructor() {
    super("Current user doesn't have access to this workflow at this time.");
  }
}

export class UnreadableAnswerError extends Error {
  readonly status = 502;

  constructor() {
    super('The answer is no workflow request.');
  }
}

/** What the slice keeps of a failure: the server's words where it had any. */
export function toWorkflowError(error: unknown): WorkflowError {
  if (isHttpFailure(error) && error.response) {
    const { body, text, status } = error.response;
    return { messages: body ?? [text], status };
  }
  const hasStatus = error instanceof NoAccessError || error instanceof UnreadableAnswerError;
  return { messages: [error], status: hasStatus ? error.status : '' };
}
