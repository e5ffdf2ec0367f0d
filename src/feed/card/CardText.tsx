import { isMoreThanWords } from '#/chat/markdown/chatNodes';
import { lateModule } from '#/ui/kit/lateModule';

interface CardTextProps {
  readonly text?: string;
  /** Its links are words only, for it stands in a link itself. */
  readonly isTitle?: boolean;
}

const useMessageText = lateModule(() => import('#/chat/markdown/ChatMessageText'));

/** A text of a card. Most are plain; for lists, links, emphasis and the server's dates the reader of messages comes later. */
export function CardText({ text = '', isTitle = false }: CardTextProps) {
  const isRich = isMoreThanWords(text);
  const module = useMessageText(isRich);
  if (!isRich || !module) return text;
  return (
    <module.ChatMessageText
      text={text}
      isTellwyn
      noInternalLinks
      avoidFollowLinks={isTitle}
      globalsAsUpperCase={isTitle}
    />
  );
}
