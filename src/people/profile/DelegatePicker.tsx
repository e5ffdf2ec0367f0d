import { useState } from 'react';
import { profileThunks } from '#/backend/session/profileCommands';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { CloseButton } from '#/ui/modals/CloseButton';
import { QvrModal } from '#/ui/modals/QvrModal';
import { DirectoryUserSelect } from '../directory/DirectoryUserSelect';

/** Lets the signed-in person name one colleague who may act for them, or take that back. */
export function DelegatePicker({ user }: { readonly user: User }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ profile }) => profile.isLoadingAssignDelegate ?? false);
  const [isOpen, setOpen] = useState(false);
  const [picked, setPicked] = useState<User>();

  const assign = async (userId?: number) => {
    await dispatch(profileThunks.assignDelegate(userId));
    setPicked(undefined);
    setOpen(false);
  };
  const handleAssign = (userId?: number) => {
    // People hear of a failure from the client, and keep what they picked.
    assign(userId).catch(passOver);
  };
  if (user.delegates?.length && !isOpen) {
    return (
      <Button text loading={isLoading} onClick={() => handleAssign()}>
        {formatMessage({ id: 'label.remove' })}
      </Button>
    );
  }
  return (
    <QvrModal
      size="small"
      closeOnDimmerClick={false}
      open={isOpen}
      onClose={() => setOpen(false)}
      closeIcon={
        <CloseButton className="close" text="label.close" onClick={() => setOpen(false)} />
      }
      trigger={
        <Button text onClick={() => setOpen(true)}>
          {formatMessage({ id: 'label.add' })}
        </Button>
      }
      header={formatMessage({ id: 'label.choose_a_delegate' })}
      preScrollContent={<p>{formatMessage({ id: 'ui.profile.delegate_meaning' })}</p>}
      contentPadding={0}
      content={
        <DirectoryUserSelect
          excludeIds={[user.id]}
          defaultSelectedUser={picked}
          onUserSelect={setPicked}
        />
      }
      actions={
        <Button
          primary
          disabled={!picked}
          loading={isLoading}
          onClick={() => handleAssign(picked?.id)}
        >
          {formatMessage({ id: 'label.done' })}
        </Button>
      }
    />
  );
}
