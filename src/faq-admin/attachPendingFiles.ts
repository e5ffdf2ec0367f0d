import type { Command } from '#/core/store/command';
import type { PendingFile } from './answerLines';
import { putLine } from './attachments';
import type { Faq, FaqAnswer, FaqAnswerLine } from './records';

/** Gives the empty lines of a question that was just saved their files, all at once. */
export function attachPendingFiles(faq: Faq, files: readonly PendingFile[]): Command<Promise<Faq>> {
  return async (dispatch) => {
    const taken = new Set<string>();
    const uploads = files.map(async (pending) => {
      const { file, lineOrder } = pending;
      const answer = findAnswer(faq, pending);
      const line = answer?.lines?.find(
        ({ eid, phrase, url }) => !phrase && !url && eid && !taken.has(eid),
      );
      if (!file || !answer?.eid || !line?.eid) {
        throw new Error(`The file ${file?.name ?? ''} has no place in the answer.`);
      }
      taken.add(line.eid);
      const form = new FormData();
      form.append('file', file);
      form.append('order', String(lineOrder));
      const place = { answerEid: answer.eid, faqEid: faq.eid, lineEid: line.eid };
      return { answerEid: answer.eid, line: await dispatch(putLine(place, form)) };
    });
    const sent = await Promise.all(uploads);
    const answers = faq.answers?.map((answer) =>
      sent.reduce(
        (next, { answerEid, line }) => (answerEid === answer.eid ? replaceLine(next, line) : next),
        answer,
      ),
    );
    return { ...faq, answers };
  };
}

function findAnswer({ answers = [] }: Faq, { answerEID, conditions }: PendingFile) {
  return answerEID
    ? answers.find(({ eid }) => eid === answerEID)
    : answers.findLast(({ condition }) => (condition ?? '') === conditions);
}

function replaceLine(answer: FaqAnswer, sent: FaqAnswerLine): FaqAnswer {
  const lines = answer.lines?.map((line) =>
    Number(line.order) === Number(sent.order) ? sent : line,
  );
  return { ...answer, lines };
}
