import type { ViewIntl } from '#/i18n/useIntl';
import { DEFAULT_VIEW } from '../savedViews';

/** What people read of a view's name. */
export function nameView(name: string, { formatMessage }: ViewIntl): string {
  return name === DEFAULT_VIEW ? formatMessage({ id: 'console.interactions.default' }) : name;
}
