import type { HttpResponse } from '#/backend/http/httpTypes';
import { createOddAnswer } from '#/backend/http/readRecord';
import { fitShape, type Shape } from '#/core/utilities/fitShape';

/** The answer's record, which has no field that is always there. Throws where something else has answered. */
export function readShaped<Answer>(
  { body }: Pick<HttpResponse<Answer>, 'body'>,
  shape: Shape,
): Answer {
  const answer = fitShape(body, shape);
  if (!answer) throw createOddAnswer();
  return answer;
}
