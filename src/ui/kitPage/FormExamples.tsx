/*
 * Runs a working form against the app's store, from initial values through validation to a submit
 * that can be refused. ErrorForm gets the form's name, its initial values, `requireTitle` and the
 * submit handler; the fields in it are tied to values by their `name`. The buttons are a component
 * of their own that reads and resets the same form by that name. What was submitted is shown as
 * JSON beside the form. A second form, under another name, holds just the password checklist.
 */
import { useState } from 'react';
import { formActions } from '#/core/forms/formActions';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { isFormPristine } from '#/core/forms/formSelectors';
import { SubmitError } from '#/core/forms/runSubmit';
import { useFieldList } from '#/core/forms/useFieldList';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { SelectField } from '#/ui/fields/SelectField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Button } from '#/ui/kit/Button';
import { Segment } from '#/ui/kit/Segment';
import { PasswordRuleChecklist } from '#/ui/PasswordRuleChecklist';
import { Columns } from './Example';

/**
 * ErrorForm, the pristine check and the reset must all use this one name, or the buttons would
 * follow a different form.
 */
const FORM = 'KitForm';
/**
 * The keys are the `name`s of the fields below. It stands outside the component, so each drawing
 * passes the same object.
 */
const INITIAL_VALUES = {
  title: '',
  priority: 2,
  seats: 12,
  note: null,
  isActive: true,
  lines: ['Welcome aboard'],
};
/**
 * The value is the place in the list: Urgent 0, High 1, Normal 2. The initial `priority: 2`
 * therefore means Normal, and reordering the words changes that.
 */
const PRIORITIES = ['Urgent', 'High', 'Normal'].map((text, index) => ({ value: index, text }));

export function FormExamples() {
  const [saved, setSaved] = useState('');
  const handleSubmit = async (values: FormValues) => {
    // A way to see a refusal that comes after validation: the exact title "Monday" passes
    // `requireTitle` and is turned down here. The error is keyed by field name. It is thrown
    // before `setSaved`, so the output keeps what was last saved.
    if (values.title === 'Monday') throw new SubmitError({ title: 'This title is taken' });
    setSaved(JSON.stringify(values));
  };
  return (
    <Columns>
      <Segment>
        <ErrorForm
          form={FORM}
          initialValues={INITIAL_VALUES}
          validate={requireTitle}
          onSubmit={handleSubmit}
        >
          <FormField name="title" label="Title" required />
          <SelectField name="priority" label="Priority" options={PRIORITIES} />
          <FormField name="seats" label="Seats" type="number" />
          <FormField name="note" component={TextAreaField} label="Note" charLimit={300} />
          <CheckboxField name="isActive" label="Active" toggle />
          <Lines />
          <FormButtons />
        </ErrorForm>
        <output aria-label="Saved">{saved}</output>
      </Segment>
      <Segment>
        <ErrorForm form="KitPasswordForm">
          <FormField name="password" component={PasswordRuleChecklist} icon="lock" />
        </ErrorForm>
      </Segment>
    </Columns>
  );
}

function Lines() {
  const { items, insert, remove } = useFieldList('lines');
  return (
    <>
      {items.map((_, index) => (
        // oxlint-disable-next-line react/no-array-index-key -- a field is known by its place in the list
        <FormField key={index} name={`lines[${index}]`} label={`Line ${index + 1}`} />
      ))}
      <p>
        <Button text onClick={() => insert('')}>
          Add line
        </Button>{' '}
        {items.length > 1 && (
          <Button text onClick={() => remove(items.length - 1)}>
            Remove the last
          </Button>
        )}
      </p>
    </>
  );
}

function FormButtons() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Cancel and Save are both off while nothing differs from the initial values.
  const isPristine = useAppSelector((state) => isFormPristine(state, FORM));
  return (
    <>
      <Button basic disabled={isPristine} onClick={() => dispatch(formActions.reset(FORM))}>
        {formatMessage({ id: 'label.cancel' })}
      </Button>{' '}
      <Button type="submit" primary disabled={isPristine}>
        {formatMessage({ id: 'label.save' })}
      </Button>
    </>
  );
}

/**
 * An empty object means no errors; otherwise the key names the field at fault. An empty or absent
 * title counts as missing.
 */
function requireTitle({ title }: FormValues): FormErrors {
  return title ? {} : { title: 'This field is required' };
}
