import type { DownloadHandler } from '#/chat/message/bubbles/BubbleFrame';
import { useIntl } from '#/i18n/useIntl';
import { ExternalLink } from '#/ui/text/ExternalLink';
import styles from './FailedPicture.module.css';

interface FailedPictureProps {
  readonly address: string;
  /** It was sent as a file; otherwise somebody only wrote its address. */
  readonly isFile: boolean;
  readonly onDownload?: DownloadHandler;
}

/** Says that a picture can't be shown, and leaves the way to it open. */
export function FailedPicture({ address, isFile, onDownload }: FailedPictureProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.failure}>
      <em>{formatMessage({ id: 'ui.chat.image_failed' })}</em>
      <ExternalLink href={address} onClick={onDownload}>
        {isFile ? formatMessage({ id: 'label.download' }) : address}
      </ExternalLink>
    </div>
  );
}
