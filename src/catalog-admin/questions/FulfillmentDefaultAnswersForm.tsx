/*
 * Draws a dialog with one text field for each question of a product, filled with the default
 * answer that is stored for it. Loading puts answers and questions into the catalog slice, and the
 * form's initial values are derived from there. Submitting sends only what differs from those
 * values. Afterwards the answers are loaded again, whether or not saving worked, so that the next
 * comparison starts from what the server holds.
 */
import { useCallback, useMemo } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { catalogThunks } from '#/catalog/catalogCommands';
import {
  FULFILLMENT_OPTION_TYPES,
  type DefaultAnswer,
  type FulfillmentOption,
} from '#/catalog/records';
import type { FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { FormField } from '#/ui/fields/FormField';
import { productThunks } from '../productCommands';
import styles from './FulfillmentDefaultAnswersForm.module.css';

interface FulfillmentDefaultAnswersFormProps {
  readonly productId: number;
  readonly onClose: () => void;
}

/**
 * Shared constants rather than a new `[]` in each render: a new array would change the
 * dependencies of `useMemo` and rebuild the initial values every time.
 */
const NO_QUESTIONS: readonly FulfillmentOption[] = [];
const NO_ANSWERS: readonly DefaultAnswer[] = [];

/** Answers a product's questions for everybody: nobody is asked them any more. */
export function FulfillmentDefaultAnswersForm({
  productId,
  onClose,
}: FulfillmentDefaultAnswersFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { fulfillmentAnswers, fulfillmentOptions } = useAppSelector(({ catalog }) => catalog);
  const questions = fulfillmentOptions[productId] ?? NO_QUESTIONS;
  const answers = fulfillmentAnswers[productId] ?? NO_ANSWERS;
  // Keyed by question id, with an empty text where there is no answer. Questions 1 and 2 with the
  // single answer "Old" for option 1 give `{ 1: 'Old', 2: '' }`.
  const initialValues = useMemo(
    () =>
      Object.fromEntries(
        questions.map(({ id }) => [id, answers.find(({ option }) => option === id)?.value ?? '']),
      ),
    [answers, questions],
  );

  // A failure of the answers is passed over only so that the questions are still loaded. Returning
  // `loaded` brings the failure back, so the load as a whole rejects and the form can't be
  // submitted.
  const load = useCallback(async () => {
    const loaded = dispatch(catalogThunks.loadFulfillmentAnswers(productId));
    await loaded.catch(passOver);
    await dispatch(catalogThunks.loadFulfillmentOptions(productId));
    return loaded;
  }, [dispatch, productId]);
  const { state, answer: isLoaded, reload } = useLoad(load);

  // Resolves to undefined on success and to a message on failure, and doesn't reject when saving
  // fails. The `finally` block is awaited before either reaches the dialog, so the stored answers
  // have been asked for again by then.
  const save = async (values: FormValues) => {
    try {
      // Leaves out untouched fields. A field that was cleared counts as a change to an empty text,
      // which removes the stored answer.
      const changes = pickChanges(values, initialValues);
      await dispatch(productThunks.saveFulfillmentAnswers(productId, changes));
      dispatch(tellSuccess('console.questions.saved'));
      return undefined;
    } catch (error) {
      console.error(error);
      return formatMessage({ id: 'console.questions.not_saved' });
    } finally {
      // Some may have been saved although others were not: the next try must know them.
      await dispatch(catalogThunks.loadFulfillmentAnswers(productId)).catch(reload);
    }
  };
  // Initial values change after each save, so they are merged into the form: an answer that was
  // refused stays as typed while the stored one becomes its new starting value.
  return (
    <StoreFormDialog
      form={`FulfillmentOptions.${productId}`}
      initialValues={initialValues}
      enableReinitialize="merge"
      title={formatMessage({ id: 'console.questions.title' })}
      submitLabel={formatMessage({ id: 'label.Submit' })}
      // Without the answers that are there, each would be given a second time.
      canSubmit={state === 'ready'}
      onSubmit={save}
      onDone={stayOpen}
      onClose={onClose}
    >
      <LoadFrame state={state} isEmpty={!isLoaded} onRetry={reload}>
        <ol className={styles.questions}>
          {questions.map((question) => (
            <li key={question.id}>
              <h3>{question.question}</h3>
              {describe(question).map(({ id, value }) => (
                <div key={id}>
                  {formatMessage({ id })} {value}
                </div>
              ))}
              <FormField
                name={String(question.id)}
                label={formatMessage({ id: 'console.questions.default_value' })}
              />
            </li>
          ))}
        </ol>
      </LoadFrame>
    </StoreFormDialog>
  );
}

/** There may be more to answer. */
function stayOpen(): void {}

/**
 * Lists the facts shown under a question: the type in each case, the table only for a reference,
 * the choices only if there are some. The ids double as React keys, so each may occur once. `as
 * const` keeps them literal message ids instead of plain strings.
 */
function describe({ choices = [], table_name: table, type }: FulfillmentOption) {
  return [
    { id: 'console.questions.type', value: type },
    ...(type === FULFILLMENT_OPTION_TYPES.REFERENCE
      ? [{ id: 'console.questions.table', value: table } as const]
      : []),
    ...(choices.length > 0
      ? [
          {
            id: 'console.questions.choices',
            value: joinNames(choices.map(({ value }) => value)),
          } as const,
        ]
      : []),
  ] as const;
}
