import { formatText, type MessageValues } from './formatText';
import { getPluralForm } from './getPluralForm';
import { type Catalogues, findText, getLocaleMessages } from './languages';
import { DEFAULT_LOCALE } from './localeCodes';
import type { MessageId } from './messageIds';

export interface MessageRequest {
  readonly id: MessageId;
  /** Fills the ICU arguments. Without it the text comes back as it stands. */
  readonly values?: MessageValues | null;
  /** The count that chooses the plural form. */
  readonly value?: number;
}

let active = getLocaleMessages(DEFAULT_LOCALE);

/** Changes the language of `formatMessage`. `IntlProvider` does it whenever the application's locale changes. */
export function initMessages(locale: string, catalogues?: Catalogues): void {
  if (catalogues === null) throw new TypeError('Supported languages must be provided');
  if (typeof locale !== 'string') throw new TypeError('A local must be provided');
  active = getLocaleMessages(locale, catalogues);
}

/**
 * The text of an id in the current language, for code anywhere. An id without a text gives readable words made from it.
 * Call it when drawing: a text kept from an earlier moment has that moment's language.
 */
export function formatMessage(request: MessageRequest): string {
  if (typeof request?.id !== 'string') throw new TypeError('A message must be provided');
  const { id, values, value } = request;
  const key = typeof value === 'number' ? `${id}.${getPluralForm(value, active.language)}` : id;
  const { text = '', language } = findText(active, key);
  const words = text || humanise(key);
  return (values === undefined ? words : formatText(words, language, values)) || id;
}

/** The key that a name or a question from the data has in the catalogue: "Office Supplies" gives office_supplies. */
export function prepareKey(key = ''): string {
  if (typeof key !== 'string') throw new TypeError('The "key" must be a string');
  return key.toLowerCase().replaceAll(' ', '_');
}

export const intlFormatter = { formatMessage, prepareKey };

function humanise(id: string): string {
  const words = id
    .slice(id.lastIndexOf('.') + 1)
    .replaceAll('_', ' ')
    .toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}
