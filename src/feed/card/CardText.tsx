import { lateModule } from '#/ui/kit/lateModule';

interface CardTextProps {
  readonly text?: string;
  /** Its links are words only, for it stands in a link itself. */
  readonly isTitle?: boolean;
}

/** What a plain text wouldn't show as it is meant. */
const MARKUP = /[[\]*_`~]|https?:|www\.|^\s*(-|\+|\d+\.)\s|\d-\d\d\s\d\d:/im;

const useMessageText = lateModule(() => import('#/chat/markdown/ChatMessageText'));

/** A text of a card. Most are plain; for lists, links, emphasis and the server's dates the reader of messages comes later. */
export function CardText({ text = '', isTitle = false }: CardTextProps) {
  const hasMarkup = MARKUP.test(text);
  const module = useMessageText(hasMarkup);
  if (!hasMarkup || !module) return text;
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
