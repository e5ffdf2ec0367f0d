import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './SaveButton.module.css';
import { useUnsavedForm } from './SeparateForms';

interface SaveButtonProps {
  readonly isDirty: boolean;
  /** False while something is missing. */
  readonly canSave?: boolean;
  readonly isSaving: boolean;
}

/** Saves one of the `SeparateForms` of a page, each in a `Section` of its own. It comes with the first change. */
export function SaveButton({ isDirty, canSave = true, isSaving }: SaveButtonProps) {
  const { formatMessage } = useIntl();
  useUnsavedForm(isDirty);
  return (
    isDirty && (
      <div className={styles.save} data-unsaved>
        <Button type="submit" primary size="small" loading={isSaving} disabled={!canSave}>
          {formatMessage({ id: 'label.save' })}
        </Button>
      </div>
    )
  );
}
