import { hasMarkup, removeMarkup } from '#/chat/markdown/chatNodes';
import { lateModule } from '#/ui/kit/lateModule';

const useLateText = lateModule(() => import('#/chat/markdown/ChatMessageText'));

/** Words as the agent writes them in a conversation. What draws bold and links loads with the first text that has any. */
export function SpokenText({ text }: { readonly text: string }) {
  const isRich = hasMarkup(text) || text.includes('://');
  const late = useLateText(isRich);
  return isRich && late ? <late.ChatMessageText text={text} isTellwyn /> : removeMarkup(text);
}
