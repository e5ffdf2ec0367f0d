/*
 * Takes a sent picture through its stages: a card to press if it is large, a loader while it
 * arrives, then a button that opens the lightbox, or a notice with a link if it can't be loaded.
 * The stages follow from four pieces of local state, and the early returns check them in that
 * order. The caller hears of loading so that it can react to it.
 */
import { useState, type CSSProperties } from 'react';
import {
  getBubbleClass,
  type BubblePlace,
  type DownloadHandler,
} from '#/chat/message/bubbles/BubbleFrame';
import { formatAttachmentSize } from '#/core/utilities/formatAttachmentSize';
import { classNames } from '#/ui/kit/classNames';
import { Loader } from '#/ui/kit/Loader';
import { ChatImageLightbox } from './ChatImageLightbox';
import { ChatMessageFile } from './ChatMessageFile';
import styles from './ChatMessageImg.module.css';
import { FailedPicture } from './FailedPicture';
import { getImageAltText } from './getImageAltText';

/** In bytes. Larger pictures load only for those who ask for them. */
const MAX_IMG_DISPLAY = 5_242_880;

export interface ChatMessageImgProps extends BubblePlace {
  /** The picture's address. */
  readonly attachment: string;
  /** In bytes; 0 if nobody knows. */
  readonly attachmentSize?: number;
  /** The text that the address was found in. */
  readonly altText?: string;
  /** In pixels. With both, the picture has its place before it is there. */
  readonly width?: number;
  readonly height?: number;
  readonly onDownload?: DownloadHandler;
  /**
   * May be called more than once for one address, since the picture in the bubble and the enlarged
   * one both report here.
   */
  readonly onImageLoaded?: (address: string) => void;
}

/** A picture that was sent; a press enlarges it. */
export function ChatMessageImg({
  attachment,
  attachmentSize = 0,
  altText,
  width,
  height,
  onDownload,
  onImageLoaded,
  ...place
}: ChatMessageImgProps) {
  // Only the size at mounting counts. 5,242,880 bytes still load at once, one byte more waits for
  // a press, and an unknown size of 0 loads at once.
  const [isWanted, setWanted] = useState(attachmentSize <= MAX_IMG_DISPLAY);
  const [isLoaded, setLoaded] = useState(false);
  // A message that is loaded anew may bring another address, which works.
  const [failed, setFailed] = useState<string>();
  const [isOpen, setOpen] = useState(false);

  // This return must stay below the hooks, whose order has to be the same in each render. The card
  // doesn't download: its press renders the picture, which starts the loading.
  if (!isWanted) {
    const file = { attachment, attachmentSize, ...place };
    return <ChatMessageFile {...file} isDownloadable={false} onClick={() => setWanted(true)} />;
  }
  const look = classNames(getBubbleClass({ ...place, hideAvatar: true }), styles.frame);
  // Comparing addresses, rather than keeping a flag, lets a new `attachment` be tried without
  // resetting anything.
  if (failed === attachment) {
    return (
      <div data-component="ChatMessageImg" className={classNames(look, styles.failed)}>
        <FailedPicture address={attachment} isFile={!altText} onDownload={onDownload} />
      </div>
    );
  }
  // A width of 800 with a height of 0 counts as unmeasured, because a zero gives no usable
  // proportion to reserve space with.
  const hasSize = width !== undefined && height !== undefined && width > 0 && height > 0;
  const alt = getImageAltText(attachment, altText);
  // Loading enables the button and removes the loader, so a picture can't be enlarged before it is
  // there.
  const handleLoad = () => {
    setLoaded(true);
    onImageLoaded?.(attachment);
  };
  return (
    <div
      data-component="ChatMessageImg"
      className={classNames(look, !hasSize && styles.unmeasured)}
      style={hasSize ? ({ '--width': width, '--height': height } as CSSProperties) : undefined}
      aria-busy={!isLoaded}
    >
      <button
        type="button"
        className={styles.button}
        aria-haspopup="dialog"
        disabled={!isLoaded}
        onClick={() => setOpen(true)}
      >
        <img
          data-testid="chat-message-img"
          src={attachment}
          alt={alt}
          loading="lazy"
          decoding="async"
          onLoad={handleLoad}
          onError={() => setFailed(attachment)}
        />
      </button>
      {!isLoaded && (
        <div className={styles.waiting}>
          <Loader>{attachmentSize > 0 && formatAttachmentSize(attachmentSize)}</Loader>
        </div>
      )}
      <ChatImageLightbox
        address={attachment}
        alt={alt}
        open={isOpen}
        onClose={() => setOpen(false)}
        onLoad={() => onImageLoaded?.(attachment)}
      />
    </div>
  );
}
