import { toLanguageTag } from '#/core/dates/toLanguageTag';
import type { Card } from './records';

/** When an announced trouble should be over, as a full date and time; nothing where nobody knows. */
export function writeEta({ as_eta: isShown, eta }: Card, locale: string): string | null {
  const date = new Date(eta ?? '');
  if (!isShown || Number.isNaN(date.getTime())) return null;
  const form = { dateStyle: 'full', timeStyle: 'short' } as const;
  return date.toLocaleString(toLanguageTag(locale), form);
}
