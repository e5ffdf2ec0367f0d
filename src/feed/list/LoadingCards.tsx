/*
 * Draws placeholder cards in a list that is marked busy, so that assistive technology knows it is
 * still filling. Their texts come from constant records and not from the feed, and each card and
 * its avatar get `isLoading`. User id 0 fills the required prop without naming a real person.
 */
import { useIntl } from '#/i18n/useIntl';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { List } from '#/ui/kit/List';
import { ListCard } from '#/ui/lists/ListCard';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { TodoCardAction } from '../actions/TodoCardAction';

/** Cards without words, where the first ones will stand. */
export function LoadingCards() {
  const { formatMessage } = useIntl();
  return (
    <List aria-busy aria-label={formatMessage({ id: 'ui.page.loading' })}>
      {LOADING_PLACEHOLDERS.PLACEHOLDER_CARDS.map(
        ({ id, type, frontend_blob: { header, content } }) => (
          <ListCard
            key={id}
            isLoading
            header={header.text}
            image={<UserAvatar userId={0} isLoading />}
            content={content.map(({ text }) => text)}
            action={<TodoCardAction card={{ id, type }} isDoingAction={false} />}
          />
        ),
      )}
    </List>
  );
}
