import { isMoreThanWords, removeMarkup } from '#/chat/markdown/chatNodes';
import { lateModule } from '#/ui/kit/lateModule';

const useLateText = lateModule(() => import('#/chat/markdown/ChatMessageText'));

interface SpokenTextProps {
  readonly text: string;
  /** Outside the agent's window: its links then don't offer to close that. */
  readonly noInternalLinks?: boolean;
}

/** Words as the agent writes them in a conversation. What draws bold and links loads with the first text that has any. */
export function SpokenText({ text, ...rest }: SpokenTextProps) {
  const isRich = isMoreThanWords(text);
  const late = useLateText(isRich);
  return isRich && late ? (
    <late.ChatMessageText {...rest} text={text} isTellwyn />
  ) : (
    removeMarkup(text)
  );
}
