import { useIntl } from '#/i18n/useIntl';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import type { UserFilterKey } from '../records';

/** Says why a list of people is empty, and what would fill it. */
export function NobodyNotice({ filterBy }: { readonly filterBy: UserFilterKey }) {
  const { formatMessage } = useIntl();
  const isFavorites = filterBy === 'MY_FAVORITES';
  return (
    <NoticeMessage
      picture={isFavorites ? 'favorites' : 'search'}
      header={formatMessage({
        id: isFavorites ? 'message.no_favorite_contact' : 'ui.people.nobody',
      })}
      content={formatMessage({
        id: isFavorites ? 'message.how_to_add_favorites' : 'ui.people.nobody_hint',
      })}
    />
  );
}
