import { memo } from 'react';
import { getTellwynID } from '#/agent/tellwynSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { selectTenantLabelValues } from '#/i18n/tenantLabels';
import { ChatMarkdown, type ChatMarkdownProps } from './ChatMarkdown';
import { ChatTextLink } from './ChatTextLink';

export interface ChatMessageTextProps extends Omit<
  ChatMarkdownProps,
  'globalVariables' | 'customComponents' | 'supportedNodes' | 'loadKbArticle'
> {
  /** The author: tells whether it is the agent where `isTellwyn` isn't given. */
  readonly userId?: number | string | null;
  /** Links that would leave the application are plain text, but for addresses written as they are. */
  readonly noAnchorTag?: boolean;
}

const COMPONENTS = { a: ChatTextLink };

/**
 * The text of a message as people see it, with the company's words, and with links that open where they belong:
 * `<ChatMessageText text={message.text} userId={message.user_id} />`. Only the agent's texts show bold, and only those and
 * a case's show links.
 */
export const ChatMessageText = memo(function ChatMessageText(props: ChatMessageTextProps) {
  const isComplete = props.isTellwyn !== undefined && !props.text.includes('[[');
  if (isComplete) return <ChatMarkdown {...props} customComponents={COMPONENTS} />;
  return <TextFromStore {...props} />;
});

/** Apart from the others: a long conversation has too many texts for each to look at every change of the store. */
function TextFromStore({ userId, isTellwyn, ...props }: ChatMessageTextProps) {
  const labels = useAppSelector(selectTenantLabelValues);
  const isAgent = useAppSelector((state) => isTellwyn ?? isSameId(getTellwynID(state), userId));
  return (
    <ChatMarkdown
      {...props}
      isTellwyn={isAgent}
      globalVariables={labels}
      customComponents={COMPONENTS}
    />
  );
}

function isSameId(one: number | null, other: number | string | null | undefined): boolean {
  return one !== null && other != null && Number(one) === Number(other);
}
