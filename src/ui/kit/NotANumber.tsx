import { useIntl } from '#/i18n/useIntl';
import { Label } from './Label';

/** Under an input of numbers that holds something else. */
export function NotANumber({ id }: { readonly id: string }) {
  const { formatMessage } = useIntl();
  return (
    <div className="problem" id={id} role="alert">
      <Label basic tone="negative" pointing="above">
        {formatMessage({ id: 'ui.form.not_a_number' })}
      </Label>
    </div>
  );
}
