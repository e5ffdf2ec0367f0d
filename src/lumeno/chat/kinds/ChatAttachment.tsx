/*
 * Draws an attachment inside a `Bubble`, as a picture or as a card that downloads it, depending on
 * the file's type.
 */
import { Icon } from '#/ui/kit/Icon';
import { Image } from '#/ui/kit/Image';
import type { ChatKitMessage } from '../records';
import { Bubble, type BubbleProps } from './Bubble';
import styles from './ChatAttachment.module.css';
import { formatFileSize } from './formatFileSize';

interface ChatAttachmentProps
  extends BubbleProps, Pick<ChatKitMessage, 'handleDownloadAttachment' | 'metadata'> {
  /**
   * Runs once the picture has loaded, as the list may grow by its height only then; the card never
   * calls it.
   */
  readonly handleScrollToBottom: () => void;
}

/** Those that are shown; all others lie in a card. */
const IMAGE_TYPES: readonly string[] = ['gif', 'jpeg', 'jpg', 'png', 'svg', 'tiff'];

export function ChatAttachment({
  handleDownloadAttachment,
  handleScrollToBottom,
  metadata,
  ...props
}: ChatAttachmentProps) {
  // The defaults also cover `metadata` being null. An empty type matches no image type and so
  // leads to the card.
  const { height, size, type = '', url = '', width } = metadata ?? {};
  // What follows the last slash: "/files/a.png" gives "a.png". Without a slash `lastIndexOf` gives
  // -1, the slice starts at 0 and the whole address is the name.
  const fileName = url.slice(url.lastIndexOf('/') + 1);
  return (
    <Bubble {...props} name="Chat.Attachment">
      {IMAGE_TYPES.includes(type.toLowerCase()) ? (
        <Image
          fluid
          className={styles.picture}
          // Else it would come, and lead to the end, only when somebody reads back to it.
          loading="eager"
          src={url}
          alt={fileName}
          width={width}
          height={height}
          onLoad={handleScrollToBottom}
        />
      ) : (
        <button type="button" className={styles.card} onClick={handleDownloadAttachment}>
          <span className={styles.icon}>
            <Icon name="file outline" />
            <span aria-hidden>{type}</span>
          </span>
          <span>
            <span className={styles.name}>{fileName}</span>{' '}
            <span className={styles.size}>{formatFileSize(size)}</span>
          </span>
        </button>
      )}
    </Bubble>
  );
}
