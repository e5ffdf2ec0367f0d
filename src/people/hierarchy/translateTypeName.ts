import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';

/** Written out, so that a profile doesn't load every label there is. */
const TYPE_NAMES: Readonly<Record<string, MessageId>> = {
  address: 'label.address',
  area: 'label.area',
  building: 'label.building',
  city: 'label.city',
  country: 'label.country',
  department: 'label.department',
  floor: 'label.floor',
  group: 'label.group',
  location: 'label.location',
  organization: 'label.organization',
  postal_code: 'label.postal_code',
  // The catalogue's word is that for the state of a case.
  state: 'ui.people.federal_state',
  team: 'label.team',
  zone: 'label.zone',
};

/** What people call a type of place or department, such as "postal_code"; nothing for types of the company's own. */
export function translateTypeName(intl: ViewIntl, typeName: string): string | undefined {
  const id = Object.hasOwn(TYPE_NAMES, typeName) ? TYPE_NAMES[typeName] : undefined;
  return id && intl.formatMessage({ id });
}
