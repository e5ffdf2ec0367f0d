import { useState } from 'react';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { QvrModal } from '#/ui/modals/QvrModal';
import { DirectoryUserSelect } from '../directory/DirectoryUserSelect';

interface DelegateSelectorProps {
  readonly open: boolean;
  /** People who can't take it over. */
  readonly excludeIds: readonly number[];
  /** Somebody is being named. */
  readonly isBusy: boolean;
  readonly onAssign: (userId: number) => void;
  readonly onClose: () => void;
}

/** The dialog in which something is handed to a colleague. */
export function DelegateSelector({
  open,
  excludeIds,
  isBusy,
  onAssign,
  onClose,
}: DelegateSelectorProps) {
  const { formatMessage } = useIntl();
  const [picked, setPicked] = useState<User>();
  const [wasOpen, setWasOpen] = useState(open);
  if (open !== wasOpen) {
    setWasOpen(open);
    setPicked(undefined);
  }
  return (
    <QvrModal
      open={open}
      closeOnDimmerClick={false}
      header={formatMessage({ id: 'label.select_user' })}
      contentPadding={0}
      content={<DirectoryUserSelect excludeIds={excludeIds} onUserSelect={setPicked} />}
      actions={
        <Button
          primary
          disabled={!picked}
          loading={isBusy}
          onClick={() => picked && onAssign(picked.id)}
        >
          {formatMessage({ id: 'label.assign' })}
        </Button>
      }
      onClose={onClose}
    />
  );
}
