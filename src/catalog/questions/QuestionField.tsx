/*
 * Turns one question into the form field for its type. Shared properties are gathered first, then
 * the branches pick a lookup, a dropdown, a text field, a checkbox or a date picker. A change is
 * passed on with the whole question and, where one matches, the choice, so the receiver needn't
 * search for either. A question of an unknown type draws nothing and leaves a warning in the
 * console.
 */
import { useEffect } from 'react';
import { formatMessage } from '#/i18n/formatMessage';
import { toMessageId } from '#/i18n/toMessageId';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { FULFILLMENT_OPTION_TYPES, type FulfillmentOption } from '../records';
import { ReferenceLookupField } from './ReferenceLookupField';

export interface AnswerChange {
  readonly fulfillmentOption: FulfillmentOption;
  readonly value: unknown;
  /** The choice with this value, where there are choices. */
  readonly choice?: NonNullable<FulfillmentOption['choices']>[number];
}

interface QuestionFieldProps {
  readonly question: FulfillmentOption;
  readonly upward?: boolean;
  readonly onChange: (change: AnswerChange) => void;
}

/** One question, with the field that fits its kind. */
export function QuestionField({ question, upward, onChange }: QuestionFieldProps) {
  const intl = useIntl();
  const { choices = [], column_name: column, id, table_name: table, type, url } = question;
  const isChoice = type === FULFILLMENT_OPTION_TYPES.MULTIPLE_CHOICE;
  const isReference = type === FULFILLMENT_OPTION_TYPES.REFERENCE;
  // A multiple choice that brings no choices but names a table and a column is looked up there,
  // like a reference.
  const isLookedUp = isReference || (isChoice && choices.length === 0 && table && column);
  // Has to match the branches below: a type added only there would be drawn and still warned
  // about.
  const isKnown =
    isLookedUp ||
    (isChoice && choices.length > 0) ||
    type === FULFILLMENT_OPTION_TYPES.TEXT ||
    type === FULFILLMENT_OPTION_TYPES.CHECK_BOX ||
    type === FULFILLMENT_OPTION_TYPES.DATE;
  // In an effect, so that the warning comes once for a question and not with each render.
  useEffect(() => {
    if (!isKnown) console.warn('We didnt render an option:', url);
  }, [isKnown, url]);

  // The name is the question's id as text, the key under which the form's check and first answers
  // find the value.
  const field = {
    name: String(id),
    label: writeQuestion(intl, question.question),
    required: true,
    onChange: (value: unknown) => {
      // Compared strictly by value; for a question without choices it stays undefined.
      const choice = choices.find((candidate) => candidate.value === value);
      onChange({ fulfillmentOption: question, value, choice });
    },
  };
  if (isLookedUp) {
    return (
      <ReferenceLookupField
        {...field}
        tableName={table ?? ''}
        field={isReference ? '' : (column ?? '')}
        refQualCondition={question.reference_qual_condition ?? ''}
        upward={upward}
      />
    );
  }
  // Choices that came with the question are offered directly. The answer is the choice's value,
  // while its id serves only as the key.
  if (isChoice && choices.length > 0) {
    const options = choices.map(({ id: key, description, value }) => ({
      key,
      text: description,
      value,
    }));
    return (
      <FormField {...field} component={DropdownField} options={options} search upward={upward} />
    );
  }
  if (type === FULFILLMENT_OPTION_TYPES.TEXT) return <FormField {...field} />;
  if (type === FULFILLMENT_OPTION_TYPES.CHECK_BOX) return <CheckboxField {...field} />;
  if (type === FULFILLMENT_OPTION_TYPES.DATE) return <DateHourPickerField {...field} />;
  return null;
}

/** In the person's language where we have it. What lies before a dot would get lost on the way to words. */
function writeQuestion({ formatMessage: findText }: ViewIntl, question: string): string {
  const id = toMessageId('label', question);
  // A text that comes back equal to its id is taken as not translated.
  const hasText = findText({ id }) !== id;
  // Without a translation, "Version 2.0?" is returned as written because of its dot, while
  // "Colour" still goes through formatMessage.
  return hasText || !question.includes('.') ? formatMessage({ id }) : question;
}
