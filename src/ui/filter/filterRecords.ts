import type { ComponentType } from 'react';
import type { FilterSection } from '#/core/store/filterSections';

/** An entry of a list, or a radio, that belongs to an option. */
export interface SubOption {
  readonly value: string | number;
  /** A message id, or the text itself. */
  readonly text: string;
  /** For radios. */
  readonly checked?: boolean;
  /** For the list below them. */
  readonly selected?: boolean;
}

/** What a filter gives a control with which people or places are picked, as `UserFilterPicker` is one. */
export interface FilterPickerProps {
  readonly ids: readonly number[];
  readonly onChange: (ids: readonly number[]) => void;
  /** Names the control. */
  readonly label: string;
  /** The heading of its dialog. */
  readonly header?: string;
  readonly disabled?: boolean;
}

export interface ListFilterOption {
  /** Unique within its filter. */
  readonly value: string | number;
  /** A message id, or the text itself. */
  readonly text: string;
  readonly checked?: boolean;
  /**
   * "dropdown": a choice of several `options`. "dropradio": one of the `options`, and one of the `dropOptions`.
   * "location", "user": places or people, picked with the `picker`.
   */
  readonly type?: 'dropdown' | 'dropradio' | 'location' | 'user';
  readonly picker?: ComponentType<FilterPickerProps>;
  readonly options?: readonly SubOption[];
  readonly dropOptions?: readonly SubOption[];
  /** What was chosen of a "dropdown", joined by commas. */
  readonly specificTypes?: string;
  /** The ids of the picked places, joined by commas. */
  readonly specificLocation?: string;
  /** The ids of the picked people, joined by commas. */
  readonly specificUser?: string;
  /** Message ids, or the texts themselves. */
  readonly input?: { readonly placeholder?: string; readonly header?: string };
}

/** What a control of a filter tells of itself. */
export interface FilterControlData {
  readonly name: string;
  readonly value: string | number;
  readonly checked?: boolean;
}

export interface ListFilterDefinition {
  /** Unique within its section. */
  readonly key: string;
  /** A message id, or the text itself. */
  readonly label?: string;
  /** "radio" allows one choice, anything else several. */
  readonly type: string;
  readonly options: readonly ListFilterOption[];
  /** At least one option stays ticked. */
  readonly isForced?: boolean;
  /** Told of each change first. */
  readonly onChange?: (event: unknown, data: FilterControlData) => void;
}

export interface ListFilterSection {
  /** A message id; also what the tab reads. */
  readonly title: FilterSection['title'];
  readonly filters: readonly ListFilterDefinition[];
}

/** What is chosen of one option. */
export interface FilterValue extends Pick<
  ListFilterOption,
  'value' | 'options' | 'dropOptions' | 'specificTypes' | 'specificLocation' | 'specificUser'
> {
  readonly checked: boolean;
}

/** By filter key, with one value for each option, in their order. */
export type FilterValues = Readonly<Record<string, readonly FilterValue[]>>;

/** By section title. */
export type SectionValues = Readonly<Record<string, FilterValues>>;
