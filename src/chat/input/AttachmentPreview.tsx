import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import { Loader } from '#/ui/kit/Loader';
import styles from './AttachmentPreview.module.css';
import type { Attachment } from './readAttachment';

interface AttachmentPreviewProps {
  readonly attachment: Attachment;
  /** It is on its way. */
  readonly isBusy: boolean;
  readonly onRemove: () => void;
}

/** The chosen file, above the text. */
export function AttachmentPreview({ attachment, isBusy, onRemove }: AttachmentPreviewProps) {
  const { formatMessage } = useIntl();
  const { pictureUrl, shownName } = attachment;
  return (
    <div className={styles.preview}>
      {pictureUrl ? (
        <img src={pictureUrl} alt={shownName} className={styles.picture} />
      ) : (
        <span className={styles.name}>
          <Icon name="attach" />
          {shownName}
        </span>
      )}
      {isBusy ? (
        <Loader inline size="small" aria-label={formatMessage({ id: 'ui.chat.uploading' })} />
      ) : (
        <Button
          negative
          circular
          size="small"
          icon="close"
          aria-label={formatMessage({ id: 'ui.common.remove' }, { name: shownName })}
          onClick={onRemove}
        />
      )}
    </div>
  );
}
