/*
 * Stores an answer, new or existing, and then refreshes what the save may have left outdated. The
 * save is awaited and its failure reaches the caller, who can turn it into a sentence with
 * `describeSaveFailure`. The refreshes are not awaited, and their failures don't count against the
 * save.
 */
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { formatMessage } from '#/i18n/formatMessage';
import { AnswerChangedError } from '../../answerVersions';
import type { EditedLine } from '../../attachments';
import { faqAnswerThunks } from '../../faqAnswerCommands';
import { faqLoadThunks } from '../../faqLoadCommands';
import type { Faq, FaqAnswer } from '../../records';

/** Saves an answer with what was chosen beside it, and gives its eid. Without lines, its text and files stay untouched. */
export function saveResponse(
  faq: Faq,
  opened: FaqAnswer,
  lines: readonly EditedLine[] | undefined,
  isElse: boolean,
): Command<Promise<string>> {
  return async (dispatch, getState) => {
    const { eid: faqEid } = faq;
    // Read before the first await, so that a change of the state during the save can't alter which
    // refreshes follow.
    const isKb = isFoundAsArticle(getState(), faq);
    let { eid = '' } = opened;
    if (eid) {
      await dispatch(faqAnswerThunks.updateFaqAnswer(faqEid, lines, eid, false, isElse, opened));
    } else eid = await dispatch(faqAnswerThunks.saveFaqAnswer(faqEid, lines ?? [], isElse));
    dispatch(tellSuccess('console.faqs.response_saved', { title: 'label.success' }));
    // The test below asks for `opened.eid`, since `eid` is filled by now for a new answer too: a
    // new one with files causes no refresh unless the question is an article.
    const hasFiles = lines?.some(({ file, fileName }) => file && fileName);
    // It is saved, whatever comes of these.
    if (isKb || (opened.eid && hasFiles)) {
      dispatch(faqLoadThunks.refreshFAQbyEID(faqEid)).catch(passOver);
    }
    if (isKb) dispatch(faqLoadThunks.getCurrentFaq(faqEid)).catch(passOver);
    return eid;
  };
}

/** The matching tab may just have changed that. */
export function isFoundAsArticle({ adminFaqs: { currentFaq } }: RootState, faq: Faq): boolean {
  // For the question that is current, its own flag decides even when unset: undefined there gives
  // false and not `faq.is_kb`.
  return (currentFaq.eid === faq.eid ? currentFaq.is_kb : faq.is_kb) ?? false;
}

export function describeSaveFailure(error: unknown): string {
  if (error instanceof AnswerChangedError) return error.message;
  const status = isHttpFailure(error) ? error.status : undefined;
  if (status === 413) return formatMessage({ id: 'console.faqs.file_too_large' });
  if (status === 404) return formatMessage({ id: 'console.faqs.response_gone' });
  return describeFailure(error);
}
