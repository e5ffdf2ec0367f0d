import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import type { ProfileRecord } from '../records';

const useLateDialog = lateModule(() => import('./EditProfileDialog'));

/** Opens the form in which people change their own profile. */
export function EditProfileButton({ user }: { readonly user: ProfileRecord }) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const dialog = useLateDialog(isOpen);
  return (
    <>
      <Button text loading={isOpen && !dialog} aria-haspopup="dialog" onClick={() => setOpen(true)}>
        {formatMessage({ id: 'label.edit' })}
      </Button>
      {dialog && (
        <dialog.EditProfileDialog user={user} open={isOpen} onClose={() => setOpen(false)} />
      )}
    </>
  );
}
