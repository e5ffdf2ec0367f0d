import { FormField, type FormFieldProps } from '#/ui/fields/FormField';
import { DateHourPicker, type DateHourPickerProps } from './DateHourPicker';

/** `<DateHourPickerField name="start_date" label="Start Date" enablePastDate={false} />`, inside a form. */
export function DateHourPickerField(props: FormFieldProps<DateHourPickerProps>) {
  return <FormField {...props} component={DateHourPicker} />;
}
