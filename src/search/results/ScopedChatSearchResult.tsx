import { UserAvatar } from '#/people/avatars/UserAvatar';
import { ListItem } from '#/ui/lists/ListItem';
import { HighlightedText } from '#/ui/text/HighlightedText';
import type { ScopedChatResult } from '../records';
import { cutText } from './cutText';
import { MatchCount } from './MatchCount';
import type { ResultLineProps } from './resultLine';

export function ScopedChatSearchResult({
  result,
  userInput,
  ...rest
}: ResultLineProps<ScopedChatResult>) {
  const { text, writer } = findMessage(result);
  return (
    <ListItem
      {...rest}
      isSearchResult
      image={writer != null && <UserAvatar userId={writer} />}
      name={<HighlightedText as="span" text={result.display_value} term={userInput} />}
      content={text && <HighlightedText as="span" text={cutText(text)} term={userInput} />}
      description={result.total_messages ? <MatchCount count={result.total_messages} /> : null}
    />
  );
}

/** The newest message that was found; the last one where only the title fits. */
function findMessage(result: ScopedChatResult) {
  const { messages, last_message: last, participants, total_messages: total = 0 } = result;
  const found = total > 0 ? messages?.[0] : undefined;
  if (found) return { text: found.display_value, writer: found.user_id };
  return { text: last?.text, writer: last?.user_id ?? participants?.[0]?.id };
}
