import { toastActions } from '#/backend/toasts/toastActions';
import { describeFailure } from '#/backend/http/describeFailure';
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
  { icon: 'copy', text: 'console.faqs.copy', run: copyAnswer },
  {
    icon: 'trash',
    text: 'label.delete',
    isNegative: true,
    isOffered: ({ isProtected }) => !isProtected,
    question: { text: 'console.faqs.delete_question', title: 'label.delete', agree: 'label.ok' },
    run: deleteAnswer,
  },
];

function copyAnswer({ faqEid, answerEid }: StoredAnswer): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(faqAnswerThunks.copyFaqAnswer(faqEid, answerEid));
      dispatch(tellSuccess('console.faqs.response_copied'));
    } catch (error) {
      dispatch(tellFailure('console.faqs.not_copied', describeFailure(error)));
    }
  };
}

function deleteAnswer({ faqEid, answerEid }: StoredAnswer): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(faqAnswerThunks.deleteFaqAnswer(faqEid, answerEid));
      dispatch(tellSuccess('console.faqs.response_deleted'));
    } catch (error) {
      const message =
        error instanceof AnswerChangedError
          ? formatMessage({ id: 'console.faqs.changed_before_delete' })
          : describeFailure(error);
      dispatch(tellFailure('console.faqs.not_deleted', message));
    }
  };
}

function tellFailure(id: 'console.faqs.not_copied' | 'console.faqs.not_deleted', message: string) {
  return toastActions.error({ title: formatMessage({ id }), message });
}

export function tellSuccess(
  id:
    | 'console.faqs.response_copied'
    | 'console.faqs.response_deleted'
    | 'console.faqs.response_saved',
) {
  const title = formatMessage({ id: 'console.faqs.success' });
  return toastActions.success({ title, message: formatMessage({ id }) });
}
