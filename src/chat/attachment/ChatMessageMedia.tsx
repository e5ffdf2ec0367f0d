import type { MediaKind } from '#/chat/markdown/classifyMediaLink';
import { MARKDOWN_IMAGE } from '#/chat/markdown/mediaPatterns';
import type { BubblePlace } from '#/chat/message/bubbles/BubbleFrame';
import { ChatMessageImg } from './ChatMessageImg';
import { EmbeddedVideo } from './EmbeddedVideo';

interface ChatMessageMediaProps extends BubblePlace {
  /** An address, or a markdown picture. */
  readonly text: string;
  readonly type: MediaKind;
}

/** Shows the picture or the video whose address somebody wrote. */
export function ChatMessageMedia({ text, type, ...place }: ChatMessageMediaProps) {
  if (type !== 'imageLink') return <EmbeddedVideo type={type} url={text} {...place} />;
  const address = MARKDOWN_IMAGE.exec(text)?.[2] ?? text;
  return <ChatMessageImg attachment={address} altText={text} {...place} />;
}
