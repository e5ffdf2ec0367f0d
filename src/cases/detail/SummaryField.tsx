/*
 * Edits the title of a case in a form, holds it to a length limit and warns when the typed text
 * and the stored one have parted. The typed text is read from the form in the store, and the
 * stored one comes from the caller. Comparing the two with the stored title seen last decides
 * whether the warning shows.
 */
import { useState } from 'react';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import styles from './CaseFields.module.css';
import { LONGEST_SUMMARY } from './caseForm';
import { useLeftError } from './useLeftError';
import { useLengthLimit } from './useLengthLimit';

interface SummaryFieldProps {
  readonly form: string;
  /** As everybody else knows it. */
  readonly stored?: string;
}

/** What a case is called. */
export function SummaryField({ form, stored = '' }: SummaryFieldProps) {
  const { formatMessage } = useIntl();
  const { formError, onChange } = useLengthLimit(LONGEST_SUMMARY);
  const leftError = useLeftError(form, 'title');
  const text = useAppSelector((state) => getFormValue(state, form, 'title'));
  // Undefined means that the form holds no title yet, which is no change.
  const isChanged = text !== undefined && text !== stored;
  // Whoever comes back to what they wrote, or writes over what somebody else has written meanwhile, should know.
  const [seen, setSeen] = useState(isChanged ? undefined : stored);
  // Setting state while rendering is fine here because the condition turns false at once. Seen
  // follows stored until somebody types, then stands still: with "A" seen, "B" typed and "C"
  // stored by a colleague, the warning shows "C". Once "B" itself is stored, nothing is changed
  // and seen catches up.
  if (!isChanged && seen !== stored) setSeen(stored);
  return (
    <>
      <FormField
        name="title"
        label={formatMessage({ id: 'label.summary' })}
        autoComplete="off"
        formError={formError ?? leftError}
        onChange={onChange}
      />
      {isChanged && seen !== stored && (
        <output className={styles.unsaved}>
          {formatMessage({ id: 'ui.cases.unsaved' }, { text: stored })}
        </output>
      )}
    </>
  );
}
