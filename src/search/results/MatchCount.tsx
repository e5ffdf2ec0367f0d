import { useIntl } from '#/i18n/useIntl';

/** In how many messages of a conversation the search was found. */
export function MatchCount({ count }: { readonly count: number }) {
  const { formatMessage } = useIntl();
  return formatMessage({ id: 'message.no_of_messages_that_matched' }, { totalMessages: count });
}
