import { useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';

/** What a section is called in the menu and above its pages; empty for one that has no name. */
export function useSectionTitle(section: string): string {
  const { formatMessage } = useIntl();
  const shopLabel = useAppSelector(({ appUI }) => appUI.menuCustomization?.shopLabel);
  // A product with an address of its own stands beside the same shelves.
  const name = section === 'products' ? 'shop' : section;
  if (name === 'shop' && shopLabel) return shopLabel;
  const id = `label.navigation_${name.replaceAll('-', '_')}`.toLowerCase() as MessageId;
  const title = formatMessage({ id });
  return title === id ? '' : title;
}
