import { createHttpFailure } from './httpFailure';
import type { HttpResponse } from './httpTypes';

/** The answer's record. A refusal is read as text even when a file was asked for, so that its reason can be told. */
export async function readAnswer(
  answer: Response,
  url: string,
  isFileWanted: boolean,
): Promise<HttpResponse> {
  const type = answer.headers.get('content-type')?.split(';')[0]?.trim().toLowerCase() ?? '';
  const common = { status: answer.status, headers: answer.headers, type, req: { url } };
  if (isFileWanted && answer.ok) return { ...common, text: '', body: await answer.blob() };

  const text = await answer.text();
  const response = { ...common, text, body: null };
  if (!text || !/[/+]json$/.test(type)) return response;
  try {
    return { ...response, body: JSON.parse(text) as unknown };
  } catch {
    if (!answer.ok) return response;
    throw createHttpFailure('The answer broke off.', { url });
  }
}
