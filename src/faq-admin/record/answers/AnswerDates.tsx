import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { getFormErrors, getFormValue } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { Message } from '#/ui/kit/Message';
import { getDatesForm } from '../../editedAnswer';
import { readDay } from '../../readDay';
import type { FaqAnswer } from '../../records';

const LAST_DAY = '9999-01-01';

/** From when to when people get an answer. The form is read when the answer is saved. */
export function AnswerDates({ answer }: { readonly answer: FaqAnswer }) {
  const { formatMessage } = useIntl();
  const form = getDatesForm(answer.eid);
  const start = useAppSelector((state) => toText(getFormValue(state, form, 'start_date')));
  const end = useAppSelector((state) => toText(getFormValue(state, form, 'end_date')));
  const { period } = useAppSelector((state) => getFormErrors(state, form));
  const stored = { start_date: readDay(answer.start_date), end_date: readDay(answer.end_date) };

  const validate = ({ start_date: from, end_date: to }: FormValues): FormErrors => {
    if (from && to) return from > to ? { period: 'console.faqs.dates_reversed' } : {};
    // An answer may have been stored with one date.
    const isChanged = (from || '') !== stored.start_date || (to || '') !== stored.end_date;
    return (from || to) && isChanged ? { period: 'console.faqs.dates_missing' } : {};
  };
  return (
    <ErrorForm form={form} initialValues={stored} validate={validate}>
      <Fields layout="equal">
        <FormField
          name="start_date"
          type="date"
          label={formatMessage({ id: 'console.faqs.start_date' })}
          max={(!start && end) || LAST_DAY}
        />
        <FormField
          name="end_date"
          type="date"
          label={formatMessage({ id: 'console.faqs.end_date' })}
          min={start}
          max={LAST_DAY}
        />
      </Fields>
      {typeof period === 'string' && (
        <Message kind="error" size="tiny">
          {formatMessage({ id: period as 'console.faqs.dates_missing' })}
        </Message>
      )}
    </ErrorForm>
  );
}

const toText = (value: unknown) => (typeof value === 'string' && value) || undefined;
