/*
 * Chooses how the file of a message appears, by its type or the extension in its address, and
 * wraps the result in a message group. Pictures and cards share one set of props, while a
 * recording gets only its place and address. When playback reports an error, the state here
 * changes and the same attachment is rendered as a card.
 */
import { useState } from 'react';
import type { BubblePlace, DownloadHandler } from '#/chat/message/bubbles/BubbleFrame';
import { ChatMessageGroup } from '#/chat/message/bubbles/ChatMessageGroup';
import type { MessageMetadata } from '#/chat/records';
import { getAttachmentKind } from './attachmentKind';
import { ChatMessageFile } from './ChatMessageFile';
import { ChatMessageImg } from './ChatMessageImg';
import { EmbeddedVideo } from './EmbeddedVideo';

interface ChatMessageAttachmentProps extends BubblePlace {
  readonly attachment: MessageMetadata;
  readonly onDownload?: DownloadHandler;
  readonly onImageLoaded?: (address: string) => void;
  readonly showTimeStamp?: boolean;
  readonly timeStamp?: string;
}

/** The file of a message: a picture, a recording that plays in its place, or a card to download it. */
export function ChatMessageAttachment({
  attachment,
  onDownload,
  onImageLoaded,
  showTimeStamp,
  timeStamp,
  ...place
}: ChatMessageAttachmentProps) {
  const { url = '', size, width, height } = attachment;
  // `onDownload` may be undefined here; `ChatMessageFile` then falls back to its default handler.
  const file = { ...place, attachment: url, attachmentSize: size, onDownload };
  // A recording that can't be played here can still be downloaded.
  const [hasFailed, setFailed] = useState(false);
  // A failure outranks the kind. A type of `MP4` first gives `recording`; after an error the
  // result is `file`, and it stays so until this component is mounted anew.
  const kind = hasFailed ? 'file' : getAttachmentKind(attachment);
  return (
    <ChatMessageGroup
      isMe={place.isMe}
      isLastMessage={place.isLastMessage}
      showTimeStamp={showTimeStamp}
      timeStamp={timeStamp}
    >
      {kind === 'picture' && (
        <ChatMessageImg {...file} width={width} height={height} onImageLoaded={onImageLoaded} />
      )}
      {kind === 'recording' && (
        <EmbeddedVideo {...place} type="nativeVideo" url={url} onError={() => setFailed(true)} />
      )}
      {kind === 'file' && <ChatMessageFile {...file} />}
    </ChatMessageGroup>
  );
}
