import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { ListItem } from '#/ui/lists/ListItem';
import { HighlightedText } from '#/ui/text/HighlightedText';
import { findOtherParticipant } from '../findOtherParticipant';
import type { DirectChatResult } from '../records';
import { MatchCount } from './MatchCount';
import type { ResultLineProps } from './resultLine';

export function DirectChatSearchResult({
  result,
  userInput,
  ...rest
}: ResultLineProps<DirectChatResult>) {
  const other = findOtherParticipant(result, useAppSelector(getCurrentUserId));
  const name = [other?.nickname, other?.last_name].filter(Boolean).join(' ');
  return (
    <ListItem
      {...rest}
      isSearchResult
      image={<UserAvatar userId={other?.id} />}
      name={<HighlightedText as="span" text={name} term={userInput} />}
      content={other?.title && <HighlightedText as="span" text={other.title} term={userInput} />}
      description={result.total_messages ? <MatchCount count={result.total_messages} /> : null}
    />
  );
}
