/*
 * Shows a small modal with a support chat about a device; the caller mounts it to open it and
 * unmounts it in `onClose`.
 */
import type { SupportChannelStartRecord } from '#/agent/records';
import { ChatRoom } from '#/chat/room/ChatRoom';
import { useIntl } from '#/i18n/useIntl';
import { QvrModal } from '#/ui/modals/QvrModal';
import styles from './equipment.module.css';

/**
 * What is passed besides `onClose` is gathered into `start` and handed to the room as its support
 * intent.
 */
interface DeviceChatProps extends SupportChannelStartRecord {
  readonly onClose: () => void;
}

/** The agent looks after a device. */
export function DeviceChat({ onClose, ...start }: DeviceChatProps) {
  const { formatMessage } = useIntl();
  return (
    <QvrModal
      open
      size="small"
      className={styles.chat}
      closeOnDimmerClick={false}
      aria-label={formatMessage({ id: 'label.conversation' })}
      onClose={onClose}
      contentOnly={
        <ChatRoom inModal noAvatarLinks supportChannelStart supportChannelIntent={start} />
      }
    />
  );
}
