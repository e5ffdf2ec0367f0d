import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './SaveButton.module.css';
import { useUnsavedForm } from './SeparateForms';

interface SaveButtonProps {
  /** In the store. */
  readonly form: string;
  readonly isSaving: boolean;
}

/** Saves one of the `SeparateForms` of a page, each in a `Section` of its own. It comes with the first change. */
export function SaveButton({ form, isSaving }: SaveButtonProps) {
  const { formatMessage } = useIntl();
  const isDirty = useAppSelector((state) => !isFormPristine(state, form));
  const isValid = useAppSelector((state) => isFormValid(state, form));
  useUnsavedForm(isDirty);
  return (
    isDirty && (
      <div className={styles.save} data-unsaved>
        <Button type="submit" primary size="small" loading={isSaving} disabled={!isValid}>
          {formatMessage({ id: 'label.save' })}
        </Button>
      </div>
    )
  );
}
