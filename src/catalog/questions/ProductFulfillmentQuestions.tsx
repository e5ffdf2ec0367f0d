/*
 * Loads the default answers and options of a product, then shows the open questions as one form
 * under the product's picture and name. Questions come from the store through getOpenQuestions,
 * and each is drawn by a QuestionField. Single changes go up through onChangeAnswer, while the
 * complete values go to onSubmit after the check has passed. The form's name is derived from the
 * product id, which lets an owner submit it from outside.
 */
import { useCallback, useState } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Image } from '#/ui/kit/Image';
import { Loader } from '#/ui/kit/Loader';
import { getImageSource } from '#/ui/movement/getImageSource';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { catalogThunks } from '../catalogCommands';
import {
  FULFILLMENT_OPTION_TYPES,
  type FulfillmentAnswers,
  type FulfillmentOption,
} from '../records';
import styles from './ProductFulfillmentQuestions.module.css';
import { QuestionField, type AnswerChange } from './QuestionField';
import { getOpenQuestions, getQuestionsForm } from './questionSelectors';

interface ProductFulfillmentQuestionsProps {
  readonly productId: number;
  /** Comes back with each change and with the answers. */
  readonly cartItemId?: number | null;
  /** Given earlier: they stand in the form again. */
  readonly answers?: FulfillmentAnswers;
  /** The owner submits the form from outside, with `formActions.requestSubmit(getQuestionsForm(productId))`. */
  readonly hideSubmit?: boolean;
  /** Nothing follows below: the last lists open upwards. */
  readonly lastOne?: boolean;
  readonly onChangeAnswer?: (change: AnswerChange & { readonly cartItemId: number | null }) => void;
  /** Gets all answers once they are complete. While its promise runs, they aren't sent again. */
  readonly onSubmit?: (
    answers: FormValues,
    productId: number,
    cartItemId: number | null,
  ) => unknown;
}

/** What somebody who orders a product is asked. */
export function ProductFulfillmentQuestions({
  productId,
  cartItemId = null,
  answers,
  hideSubmit = false,
  lastOne = false,
  onChangeAnswer,
  onSubmit,
}: ProductFulfillmentQuestionsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const questions = useAppSelector((state) => getOpenQuestions(state, productId));
  const product = useAppSelector((state) => selectEntity(state, 'products', productId));
  const [hasRenewedPicture, setRenewedPicture] = useState(false);

  // Answers come before options, since getOpenQuestions hides what has a default answer: the other
  // way round, such a question could show for a moment and vanish. A failure of the answers is
  // left to passOver, while one of the options rejects the load.
  const load = useCallback(async () => {
    await dispatch(catalogThunks.loadFulfillmentAnswers(productId)).catch(passOver);
    await dispatch(catalogThunks.loadFulfillmentOptions(productId));
  }, [dispatch, productId]);
  const { state, reload } = useLoad(load);

  // The state of the load matters only while there is nothing to show. Questions and a product
  // already in the store appear at once, even during a new load.
  if (questions.length === 0 || !product) {
    if (state === 'loading') return <Loader />;
    if (state === 'ready') return null;
    return (
      <LoadFailure header={formatMessage({ id: 'ui.shop.questions_failed' })} onTry={reload} />
    );
  }

  // A product without images leaves first undefined, and then no picture is drawn.
  const [first] = product.images ?? [];
  const picture = first && (first.image_480 || getImageSource(first));
  /** Its address may have expired; a picture that fails again stays away. */
  const renewPicture = () => {
    // The flag is set before loading, so the first error loads the product again and a second one
    // returns here. Without it, a broken picture could load the product over and over.
    if (hasRenewedPicture) return;
    setRenewedPicture(true);
    dispatch(catalogThunks.loadOneProduct(productId, true)).catch(passOver);
  };
  // Only undefined, null and empty text count as missing, so an unticked box (false) or a 0 is an
  // answer. Values of 5: false and 6: "" give an error for 6 alone.
  const check = (values: FormValues): FormErrors =>
    Object.fromEntries(
      questions
        .filter(({ id }) => values[id] === undefined || values[id] === null || values[id] === '')
        .map(({ id }) => [id, formatMessage({ id: 'ui.form.required' })]),
    );

  // Answers given earlier are spread last and win over proposals: a proposed "Oak" with an earlier
  // "Pine" starts as "Pine". With lastOne and five questions, those at index 3 and 4 open upwards;
  // with three questions or fewer, none does.
  return (
    <ErrorForm
      form={getQuestionsForm(productId)}
      initialValues={{ ...getFirstAnswers(questions), ...answers }}
      enableReinitialize="merge"
      validate={check}
      onSubmit={(values) => onSubmit?.(values, productId, cartItemId)}
    >
      <Header as="h3" className={styles.header}>
        {picture && (
          <Image src={picture} alt="" rounded className={styles.picture} onError={renewPicture} />
        )}{' '}
        {product.name}
      </Header>
      {questions.map((question, index) => (
        <QuestionField
          key={question.id}
          question={question}
          upward={lastOne && questions.length > 3 && index >= questions.length - 2}
          onChange={(change) => onChangeAnswer?.({ ...change, cartItemId })}
        />
      ))}
      {!hideSubmit && (
        <Button primary type="submit">
          {formatMessage({ id: 'label.Submit' })}
        </Button>
      )}
    </ErrorForm>
  );
}

/** What the questions propose. A box with a proposal is ticked unless that says "False". */
function getFirstAnswers(questions: readonly FulfillmentOption[]): FormValues {
  // Questions without a proposal get no entry, so the check asks for them until they have a value.
  // For a box, "True" becomes true and "False" becomes false; other kinds keep the proposal as it
  // is.
  return Object.fromEntries(
    questions
      .filter(({ default_value: proposal }) => proposal)
      .map(({ default_value: proposal, id, type }) => [
        id,
        type === FULFILLMENT_OPTION_TYPES.CHECK_BOX ? proposal !== 'False' : proposal,
      ]),
  );
}
