/*
 * Draws a file as a bubble with an icon, a name and, if known, a size. The bubble works in one of
 * two ways: it downloads the address, or, when `isDownloadable` is false, it only calls `onClick`.
 * `ChatMessageImg` uses the second way to offer a large picture before loading it.
 */
import { externalDownloadHandler } from '#/backend/shells/externalDownloadHandler';
import {
  BubbleFrame,
  type BubblePlace,
  type DownloadHandler,
} from '#/chat/message/bubbles/BubbleFrame';
import { formatAttachmentSize } from '#/core/utilities/formatAttachmentSize';
import { getFileExtension, getReadableFileName } from './attachmentKind';
import styles from './ChatMessageFile.module.css';
import { FileExtensionIcon } from './FileExtensionIcon';

export interface ChatMessageFileProps extends BubblePlace {
  /** The file's address. */
  readonly attachment: string;
  /** In bytes. */
  readonly attachmentSize?: number;
  /** False: a press only calls `onClick`. */
  readonly isDownloadable?: boolean;
  /**
   * Ignored while `isDownloadable` is true, which is the default.
   */
  readonly onClick?: () => void;
  /** Fetches the file in place of the link. */
  readonly onDownload?: DownloadHandler;
}

/** A file that was sent, to be downloaded with one press. */
export function ChatMessageFile({
  attachment,
  attachmentSize = 0,
  isDownloadable = true,
  onClick,
  onDownload = externalDownloadHandler,
  ...place
}: ChatMessageFileProps) {
  // The name is decoded first and the extension read from the result: `My%20plan.PDF` is shown as
  // `My plan.PDF`, with `pdf` on the icon.
  const name = getReadableFileName(attachment);
  return (
    <BubbleFrame
      {...place}
      className={styles.file}
      download={isDownloadable ? attachment : undefined}
      onDownload={onDownload}
      onPress={isDownloadable ? undefined : onClick}
    >
      <FileExtensionIcon extension={getFileExtension(name)} />
      <span className={styles.words}>
        <span className={styles.name}>{name}</span>
        {attachmentSize > 0 && (
          <span className={styles.size}>{formatAttachmentSize(attachmentSize)}</span>
        )}
      </span>
    </BubbleFrame>
  );
}
