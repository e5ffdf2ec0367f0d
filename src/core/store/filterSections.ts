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

/** What was chosen in each filter of a section: one value for each of its options, in their order. */
export type FilterChoices = Readonly<
  Record<string, readonly Pick<FilterOption, 'value' | 'checked'>[]>
>;

/** What the filter above a list reports, by section. Sections that it doesn't name stay as they are. */
export type SectionChoices = Readonly<Record<string, FilterChoices>>;

export function applyChoices(section: FilterSection, choices: FilterChoices): FilterSection {
  const filters = section.filters.map((filter) => ({
    ...filter,
    options: filter.options.map((option, place) => ({
      ...option,
      ...choices[filter.key]?.[place],
    })),
  }));
  return { ...section, filters };
}
