import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import { fetchAnswers, saveInTurn } from './faqTraffic';
import type { FaqAnswerLine } from './records';

interface Place {
  readonly faqEid: string;
  readonly answerEid: string;
  readonly lineEid: string;
}

/** A line as the editor hands it over: a new file is a "data:" address. */
export interface EditedLine extends FaqAnswerLine {
  readonly fileName?: string;
  readonly file?: unknown;
}

/** Gives a stored line its file, which an answer loses whenever it is saved. */
export function sendAttachment(
  place: Place,
  { fileName, url = '' }: EditedLine,
): Command<Promise<FaqAnswerLine>> {
  return async (dispatch) => {
    const address = url ?? '';
    const isNew = address.startsWith('data:');
    const send = (data: object) => dispatch(putLine(place, data));
    const sendFile = (file: Blob) => {
      const name = fileName || `${place.lineEid}.${file.type.split('/')[1] ?? ''}`;
      const form = new FormData();
      form.append('file', file, name);
      return send(form);
    };
    try {
      const line = await (isNew ? sendFile(readDataUrl(address)) : send({ url: address }));
      if (line.url) return line;
    } catch (error) {
      // There is no other way to send it.
      if (isNew) throw error;
    }
    return sendFile(isNew ? readDataUrl(address) : await dispatch(fetchFile(address)));
  };
}

export function putLine(
  { answerEid: answerID, faqEid: faqID, lineEid: lineID }: Place,
  data: object,
): Command<Promise<FaqAnswerLine>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(
      'qvrTellwyn.faqs.general.instance.answers.instance.lines.instance',
      { answerID, faqID, lineID },
    );
    const answer = await saveInTurn(faqID, () =>
      forChanges(APIcall).put<FaqAnswerLine>({
        url,
        data,
        token: true,
        preventShowError: true,
      }),
    );
    const find = async () => {
      const answers = await dispatch(fetchAnswers(faqID));
      return answers.flatMap(({ lines = [] }) => lines).find(({ eid }) => eid === lineID);
    };
    return readChanged(APIcall, answer, { key: 'eid', find });
  };
}

function fetchFile(address: string): Command<Promise<Blob>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const server = apiEndpoints.getApiServer();
    const url = new URL(address, server);
    // Nobody else gets to see the access token.
    const isOwn = url.origin === new URL(server).origin;
    const { body, type } = await APIcall.get<Blob>({
      url: url.href,
      responseType: 'blob',
      isPageExpected: /\.html?$/i.test(url.pathname),
      preventShowError: true,
      token: isOwn,
      isExternalAPI: !isOwn,
    });
    if (type === 'application/json') throw new Error('The attachment was not found');
    return body;
  };
}

/** "data:" + type + perhaps ";base64" + "," + content */
function readDataUrl(address: string): Blob {
  const start = address.indexOf(',');
  const head = address.slice('data:'.length, start);
  const content = address.slice(start + 1);
  const text = head.includes('base64')
    ? atob(content)
    : content.replace(/%([\da-f]{2})/gi, (_, code: string) =>
        String.fromCharCode(Number.parseInt(code, 16)),
      );
  const bytes = Uint8Array.from(text, (character) => character.charCodeAt(0));
  return new Blob([bytes], { type: head.split(';')[0] });
}
