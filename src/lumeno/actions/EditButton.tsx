/*
 * Draws the button that begins editing, either as a bare icon or with its label written out.
 */
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { EditAction } from '../records';

interface EditButtonProps {
  readonly action: EditAction;
  readonly onClick: () => void;
  readonly disabled?: boolean;
  /** An icon alone, for a row of a table. */
  readonly isCompact?: boolean;
}

export function EditButton({ action, onClick, disabled, isCompact }: EditButtonProps) {
  const { formatMessage } = useIntl();
  const label = action.editLabel ?? formatMessage({ id: 'label.edit' });
  // `useEditFocus` looks for this very name to bring the focus back when editing ends, so both
  // must change together.
  const props = { name: 'edit.start', disabled, onClick };
  return isCompact ? (
    <Button transparent {...props} size="small" icon="edit" aria-label={label} />
  ) : (
    <Button basic {...props}>
      {label}
    </Button>
  );
}
