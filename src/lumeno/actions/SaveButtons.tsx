/*
 * Draws the cancel and save buttons of an editor, as icons or with text, and puts a check before
 * either way out. Cancelling runs `onCancel` at once when nothing has changed; otherwise it opens
 * `AbandonQuestion`, and `onCancel` waits for the confirmation. Saving is possible only while
 * there are changes, and `leadToUnreadable` can still hold it back.
 */
import { useState, type MouseEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { leadToUnreadable } from '#/ui/kit/leadToUnreadable';
import type { EditAction } from '../records';
import { AbandonQuestion } from './AbandonQuestion';

interface SaveButtonsProps {
  readonly action: EditAction;
  readonly isDirty: boolean;
  readonly onCancel: () => void;
  readonly onSave: () => void;
  /** The owner is at it. */
  readonly isSaving?: boolean;
  /** Icons alone, for a row of a table. */
  readonly isCompact?: boolean;
}

/** Ends the editing of a record. Whoever cancels with changes is asked first. */
export function SaveButtons({
  action,
  isDirty,
  onCancel,
  onSave,
  isSaving,
  isCompact,
}: SaveButtonsProps) {
  const { formatMessage } = useIntl();
  const [isAsking, setAsking] = useState(false);
  const cancelLabel = action.cancelLabel ?? formatMessage({ id: 'label.cancel' });
  const saveLabel = action.saveLabel ?? formatMessage({ id: 'label.save' });
  const handleCancel = () => (isDirty ? setAsking(true) : onCancel());
  // The pressed button is handed over as the starting point; where `leadToUnreadable` gives a true
  // answer, `onSave` is not called.
  const handleSave = ({ currentTarget }: MouseEvent) => {
    if (!leadToUnreadable(currentTarget)) onSave();
  };
  // Both forms share the same handlers, so they behave alike. The question stands outside the
  // choice between them, so it stays open if `isCompact` changes.
  return (
    <>
      {isCompact ? (
        <>
          <Button
            basic
            negative
            size="small"
            icon="close"
            aria-label={cancelLabel}
            onClick={handleCancel}
          />
          <Button
            positive
            size="small"
            icon="check"
            aria-label={saveLabel}
            loading={isSaving}
            disabled={!isDirty}
            onClick={handleSave}
          />
        </>
      ) : (
        <>
          <Button basic onClick={handleCancel}>
            {cancelLabel}
          </Button>
          <Button primary loading={isSaving} disabled={!isDirty} onClick={handleSave}>
            {saveLabel}
          </Button>
        </>
      )}
      <AbandonQuestion open={isAsking} onCancel={() => setAsking(false)} onConfirm={onCancel} />
    </>
  );
}
