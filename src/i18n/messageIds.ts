import type { EN_US_MESSAGES } from './catalogues/en_us';
import type { CONSOLE_EN } from './console/en';
import type { OWN_EN } from './own/en';

type English = typeof EN_US_MESSAGES;

type IdsOf<Group extends keyof English> = {
  [Key in keyof English[Group] & string]: English[Group][Key] extends string
    ? `${Group}.${Key}`
    : `${Group}.${Key}` | `${Group}.${Key}.${keyof English[Group][Key] & string}`;
}[keyof English[Group] & string];

/** Screens use these ids, the fixed catalogue lacks them: people read the words of the id. */
type IdWithoutText =
  | 'label.URL'
  | 'label.intent'
  | 'label.select_a_department'
  | 'label.search'
  | 'label.send_update';

/** Every text that a screen can ask for. An id made from data comes from `toMessageId`. */
export type MessageId =
  | { [Group in keyof English]: IdsOf<Group> }[keyof English]
  | keyof typeof OWN_EN
  | keyof typeof CONSOLE_EN
  | IdWithoutText;

/** Our texts in another language. A new one compiles before all languages have it; the test of the catalogues misses it. */
export type OwnMessages = Readonly<Partial<Record<keyof typeof OWN_EN, string>>>;
export type ConsoleMessages = Readonly<Partial<Record<keyof typeof CONSOLE_EN, string>>>;

/** The forms of a text that depends on a count, as the catalogue's language has them. */
export type PluralForms = Readonly<Partial<Record<Intl.LDMLPluralRule, string>>>;

/** What the catalogue of any language holds: the English keys, in the English order. */
export type MessageCatalogue = {
  readonly [Group in keyof English]: {
    readonly [Key in keyof English[Group]]: English[Group][Key] extends string
      ? string
      : PluralForms;
  };
};
