/*
 * Gives a stored answer its menu of copying and deleting. Picking an entry runs a command that
 * awaits the matching thunk and then shows one toast, for success or for failure. A failing thunk
 * ends in that toast and is not thrown on, so whoever runs an entry can't tell from its promise
 * whether it worked.
 */
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { AnswerChangedError } from '../../answerVersions';
import { faqAnswerThunks } from '../../faqAnswerCommands';

export interface StoredAnswer {
  readonly faqEid: string;
  readonly answerEid: string;
  readonly isProtected?: boolean;
}

/** What can be done about an answer besides editing it. */
export const ANSWER_MENU: readonly MenuEntry<StoredAnswer>[] = [
  { icon: 'copy', text: 'console.common.copy', run: copyAnswer },
  {
    icon: 'trash',
    text: 'label.delete',
    isNegative: true,
    // An answer without the flag counts as unprotected, so deleting is offered for it too.
    isOffered: ({ isProtected }) => !isProtected,
    question: { text: 'console.faqs.delete_question', title: 'label.delete', agree: 'label.ok' },
    run: deleteAnswer,
  },
];

function copyAnswer({ faqEid, answerEid }: StoredAnswer): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(faqAnswerThunks.copyFaqAnswer(faqEid, answerEid));
      dispatch(tellSuccess('console.faqs.response_copied', { title: 'label.success' }));
    } catch (error) {
      dispatch(tellFailure('console.faqs.not_copied', error));
    }
  };
}

function deleteAnswer({ faqEid, answerEid }: StoredAnswer): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(faqAnswerThunks.deleteFaqAnswer(faqEid, answerEid));
      dispatch(tellSuccess('console.faqs.response_deleted', { title: 'label.success' }));
    } catch (error) {
      // Only `AnswerChangedError` gets a text of its own, worded for deleting; other errors reach
      // the toast as they came.
      const reason =
        error instanceof AnswerChangedError
          ? new Error(formatMessage({ id: 'console.faqs.changed_before_delete' }))
          : error;
      dispatch(tellFailure('console.faqs.not_deleted', reason));
    }
  };
}
