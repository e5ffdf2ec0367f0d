import { describeFailure } from '#/backend/http/describeFailure';
import { useIntl } from '#/i18n/useIntl';
import type { KitMessage } from './records';

/** What a message says to people; empty where there is none. */
export function useKitMessage(message: KitMessage): string {
  const { formatMessage } = useIntl();
  if (message instanceof Error) return describeFailure(message);
  return message ? formatMessage({ id: message }) : '';
}
