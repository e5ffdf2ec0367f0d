import { useState } from 'react';
import { isFormPristine, isFormSubmitting } from '#/core/forms/formSelectors';
import { useLeaveGuard } from '#/core/routes/useLeaveGuard';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { CloseButton } from '#/ui/modals/CloseButton';
import { QvrModal } from '#/ui/modals/QvrModal';
import type { ProfileRecord } from '../records';
import { EditProfileForm } from './EditProfileForm';
import { PROFILE_FORM } from './profileValues';
import { SubmitBar } from './SubmitBar';

interface EditProfileDialogProps {
  readonly user: ProfileRecord;
  readonly open: boolean;
  readonly onClose: () => void;
}

/** The window in which people change their own profile. It asks before anything typed is lost. */
export function EditProfileDialog({ user, open, onClose }: EditProfileDialogProps) {
  const { formatMessage } = useIntl();
  const isChanged = useAppSelector((state) => !isFormPristine(state, PROFILE_FORM));
  const isSaving = useAppSelector((state) => isFormSubmitting(state, PROFILE_FORM));
  const [isClosing, setClosing] = useState(false);
  // Another language loads the page anew as soon as it is saved.
  const guard = useLeaveGuard(isChanged && !isSaving);

  const handleClose = () => {
    if (isChanged) setClosing(true);
    else onClose();
  };
  return (
    <>
      <QvrModal
        open={open}
        onClose={handleClose}
        closeOnDimmerClick={false}
        closeIcon={<CloseButton className="close" onClick={handleClose} />}
        header={formatMessage({ id: 'label.edit_profile_form' })}
        content={<EditProfileForm user={user} />}
        actions={<SubmitBar />}
      />
      <ConfirmDialog
        negative
        open={isClosing || guard.isAsking}
        header={formatMessage({ id: 'message.unsaved_changes_title' })}
        content={formatMessage({ id: 'message.unsaved_changes_dialog' })}
        confirmButton={formatMessage({ id: 'ui.profile.leave' })}
        onCancel={() => {
          setClosing(false);
          guard.stay();
        }}
        onConfirm={() => {
          setClosing(false);
          if (isClosing) onClose();
          else guard.leave();
        }}
      />
    </>
  );
}
