/*
 * Shows one window with the questions of several products and hands all answers back at once. Each
 * product keeps its answers in a form of its own in the store; the window watches whether those
 * forms are complete and reads their values only when it is submitted. Closing it calls `onEnd`
 * without answers, which is how the caller tells giving up from being done.
 */
import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { QvrModal } from '#/ui/modals/QvrModal';
import { ProductFulfillmentQuestions } from '../questions/ProductFulfillmentQuestions';
import { areQuestionsAnswered, getQuestionsForm } from '../questions/questionSelectors';
import type { FulfillmentAnswers } from '../records';
import styles from './gear.module.css';

/**
 * By product id, then by question id: {5: {1: 'green'}}.
 */
export type GearAnswers = Readonly<Record<string, FulfillmentAnswers>>;

interface GearQuestionsProps {
  /**
   * With an empty list `areQuestionsAnswered` is false, so the window could then only be closed.
   */
  readonly productIds: readonly number[];
  /** Given on an earlier visit to the step. */
  readonly answers: GearAnswers;
  /** Gets the answers to all questions, or nothing when the window was closed. */
  readonly onEnd: (answers?: GearAnswers) => void;
}

/** Asks all questions of what was chosen in a step, before it goes on. */
export function GearQuestions({ productIds, answers, onEnd }: GearQuestionsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isAnswered = useAppSelector((state) => areQuestionsAnswered(state, productIds));
  const submit = () => {
    // The forms call `submit` as well, so the disabled button alone would not hold back an
    // incomplete set.
    if (!isAnswered) return;
    // Reading through a thunk gets the values as they are at this moment, without rendering the
    // window again at each keystroke. `dispatch` returns what the function returns, here pairs of
    // product id and answers.
    const given = dispatch((_dispatch, getState) =>
      productIds.map((id) => [id, getFormValues(getState(), getQuestionsForm(id))] as const),
    );
    onEnd(Object.fromEntries(given));
  };
  return (
    <QvrModal
      open
      closeOnDimmerClick={false}
      header={formatMessage({ id: 'message.answer_fulfillment_options' })}
      onClose={() => onEnd()}
      content={
        <div className={styles.questions}>
          {productIds.map((id) => (
            <ProductFulfillmentQuestions
              key={id}
              productId={id}
              answers={answers[id]}
              hideSubmit
              lastOne={id === productIds.at(-1)}
              onSubmit={submit}
            />
          ))}
        </div>
      }
      actions={
        <Button primary disabled={!isAnswered} onClick={submit}>
          {formatMessage({ id: 'label.Submit' })}
        </Button>
      }
    />
  );
}
