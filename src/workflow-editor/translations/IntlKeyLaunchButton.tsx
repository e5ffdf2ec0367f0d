import type { FieldPath } from '#/core/forms/fieldPath';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { readTextKey } from '#/workflow/blob/readTextKey';
import { wfIntlThunks } from './wfIntlCommands';

interface IntlKeyLaunchButtonProps {
  readonly name: string;
  readonly value: unknown;
  /** Where it stands in the task. */
  readonly path: FieldPath;
}

/** A text as the task has it, with the way to its translations. */
export function IntlKeyLaunchButton({ name, value, path }: IntlKeyLaunchButtonProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const text = typeof value === 'string' ? value : JSON.stringify(value);
  return (
    <Field label={name}>
      <Input
        readOnly
        value={text}
        action={
          <Button
            basic
            icon="globe"
            aria-label={formatMessage({ id: 'console.intl.translate' }, { name })}
            aria-haspopup="dialog"
            disabled={typeof value !== 'string' || value === ''}
            onClick={() => void dispatch(wfIntlThunks.openKey(readTextKey(text) ?? text, path))}
          />
        }
      />
    </Field>
  );
}
