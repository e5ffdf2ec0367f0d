import type { Command } from '#/core/store/command';
import { updateAnswers, type AnswerLines } from './answerLines';
import { rememberVersion, requireUnchanged } from './answerVersions';
import { attachPendingFiles } from './attachPendingFiles';
import { putFaqFields } from './faqChangeCommands';
import { fetchFaq } from './faqTraffic';
import { mergeOverStoredFaq, type BuiltFaq } from './mergeOverStoredFaq';
import type { Faq } from './records';

/**
 * Saves the edited lines of a question, and what else was built for it. What somebody else has written since it was
 * `listed` stays; where both have changed one answer, the first try rejects with an `AnswerChangedError`.
 */
export function saveAnswerLines(
  listed: Faq,
  lines: AnswerLines | undefined,
  pickedFiles: Readonly<Record<string, File>>,
  built: BuiltFaq = {},
): Command<Promise<Faq>> {
  return async (dispatch) => {
    if (!lines) return dispatch(putFaqFields(listed.eid, mergeOverStoredFaq(built, listed)));
    const edited = updateAnswers(lines, listed, pickedFiles);
    const current = await dispatch(fetchFaq(listed.eid));
    if (current === 'dropped') throw new Error('The session has ended');
    await dispatch(requireUnchanged(edited.touched, current, { isQuoted: true }));
    const isKnown = (wanted?: string) => listed.answers?.some(({ eid }) => eid === wanted);
    const isThere = (wanted?: string) => current.answers?.some(({ eid }) => eid === wanted);
    const answers = [
      // Whatever somebody else has deleted doesn't come back.
      ...edited.answers.filter(({ eid }) => !eid || isThere(eid)),
      ...(current.answers ?? []).filter(({ eid }) => !isKnown(eid)).map(({ eid }) => ({ eid })),
    ];
    const saved = await dispatch(
      putFaqFields(listed.eid, mergeOverStoredFaq({ ...built, answers }, listed)),
    );
    saved.answers?.forEach(rememberVersion);
    return dispatch(attachPendingFiles(saved, edited.fileToUpload));
  };
}
