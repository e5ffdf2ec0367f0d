import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { isNameTaken } from '../savedViews';

interface SaveViewDialogProps {
  readonly open: boolean;
  /** Of the views that are there. */
  readonly names: readonly string[];
  readonly onSave: (name: string) => void;
  readonly onClose: () => void;
}

export function SaveViewDialog({ open, names, onSave, onClose }: SaveViewDialogProps) {
  const { formatMessage } = useIntl();
  const [name, setName] = useState('');
  const canSave = name.trim() !== '' && !isNameTaken(names, name);
  const close = () => {
    setName('');
    onClose();
  };
  return (
    <Dialog
      open={open}
      size="small"
      header={formatMessage({ id: 'console.interactions.save_view_as' })}
      onClose={close}
      onSubmit={() => {
        if (!canSave) return;
        setName('');
        onSave(name);
      }}
      actions={
        <>
          <Button basic onClick={close}>
            {formatMessage({ id: 'label.cancel' })}
          </Button>
          <Button type="submit" primary disabled={!canSave}>
            {formatMessage({ id: 'label.save' })}
          </Button>
        </>
      }
    >
      <p>{formatMessage({ id: 'console.interactions.save_view_hint' })}</p>
      <Field label={formatMessage({ id: 'console.interactions.view_name' })}>
        <Input value={name} onChange={(event) => setName(event.target.value)} />
      </Field>
    </Dialog>
  );
}
