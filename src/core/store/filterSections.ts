import type { MessageId } from '#/i18n/messageIds';

/** One choice; the ticked ones carry `checked`. A number is a period in milliseconds. */
export interface FilterOption {
  readonly text: MessageId;
  readonly value: string | number;
  readonly checked?: boolean;
}

export interface SectionFilter {
  readonly key: string;
  readonly type: 'checkbox' | 'radio';
  readonly label?: MessageId | '';
  /** At least one option stays ticked. */
  readonly isForced?: boolean;
  readonly options: readonly FilterOption[];
}

/** What people set above a list, section by section. Readers find a section by its place. */
export interface FilterSection {
  readonly title: MessageId;
  readonly filters: readonly SectionFilter[];
}
