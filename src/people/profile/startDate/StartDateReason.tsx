/*
 * Draws the text field for the reason, or a loader in its place while a change is being saved. It
 * holds no text itself: the field is bound by its name to the form around it.
 */
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField, type TextAreaFieldProps } from '#/ui/fields/TextAreaField';
import { Loader } from '#/ui/kit/Loader';

interface StartDateReasonProps extends Pick<TextAreaFieldProps, 'synchroError' | 'onClick'> {
  readonly error?: string;
}

/** Asks above the calendar why somebody's first day moves. The form around it keeps the answer as `startDateMsg`. */
export function StartDateReason({ error, ...rest }: StartDateReasonProps) {
  const { formatMessage } = useIntl();
  // The same flag makes `changeStartDate` turn down a second press.
  const isSaving = useAppSelector(({ usersAdmin }) => usersAdmin.isLoading);
  if (isSaving) return <Loader size="large" />;
  return (
    <FormField
      {...rest}
      name="startDateMsg"
      component={TextAreaField}
      label={formatMessage({ id: 'label.reason_start_date_change' })}
      placeholder={formatMessage({ id: 'label.date_change_example' })}
      rows={3}
      formError={error}
    />
  );
}
