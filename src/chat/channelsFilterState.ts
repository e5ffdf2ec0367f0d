/*
 * Keeps the choices of the conversation filter as sections of radio options, in which each option
 * carries its own `checked` mark. One action hands every section its choices by title, the other
 * marks the kind of conversation through `chooseType`, by position. `chooseType` builds new
 * objects along the path to the changed options, so `INITIAL` stays intact and can serve again as
 * the state to reset to.
 */
import { applyChoices, type FilterSection } from '#/core/store/filterSections';
import { tableReducer } from '#/core/store/tableReducer';
import type { channelActions } from './channelActions';

/** What the list of conversations shows, in which order, from which time. */
export type ChannelsFilterState = readonly FilterSection[];

declare module '#/core/store/rootState' {
  interface RootState {
    readonly channelsFilter: ChannelsFilterState;
  }
}

/**
 * The section with `typeIs` has to stay first, as `chooseType` finds it by place and not by key.
 * The numbers under `time` are spans in milliseconds: 7 days are 7 × 86,400,000 = 604,800,000.
 */
const INITIAL: ChannelsFilterState = [
  {
    title: 'label.show',
    filters: [
      {
        key: 'typeIs',
        type: 'radio',
        label: 'label.show',
        options: [
          { text: 'label.help_requests', value: 'scoped', checked: true },
          { text: 'label.my_messages', value: 'direct' },
        ],
      },
    ],
  },
  {
    title: 'label.sort_by',
    filters: [
      {
        key: 'sort',
        type: 'radio',
        options: [
          { text: 'filter.new_old', value: '-last_message_date', checked: true },
          { text: 'filter.old_new', value: 'last_message_date' },
        ],
      },
    ],
  },
  {
    title: 'label.time_period',
    filters: [
      {
        key: 'time',
        type: 'radio',
        options: [
          { text: 'label.all', value: 'all', checked: true },
          { text: 'filter.last_24_hours', value: 86_400_000 },
          { text: 'filter.last_7_days', value: 604_800_000 },
          { text: 'filter.last_30_days', value: 2_592_000_000 },
        ],
      },
    ],
  },
];

export const channelsFilterReducer = tableReducer<ChannelsFilterState, typeof channelActions>(
  INITIAL,
  {
    // The title is the key of the choices as well as a label, so renaming one means renaming it
    // for the senders of this action too. A section without an entry gets an empty object.
    CHANNELS_FILTER_UPDATE: (sections, { channelsFilters }) =>
      sections.map((section) => applyChoices(section, channelsFilters[section.title] ?? {})),
    // With `reset` the order and the time period go back to their defaults too, since the whole of
    // `INITIAL` is the starting point.
    CHANNELS_FILTER_UPDATE_TYPE: (state, { channelType, reset }) =>
      chooseType(reset ? INITIAL : state, channelType),
  },
);

/** The kind of conversation is the first filter of the first section. */
function chooseType(
  [show, ...others]: ChannelsFilterState,
  channelType: string,
): ChannelsFilterState {
  const [typeIs, ...otherFilters] = show?.filters ?? [];
  if (!show || !typeIs) return others;
  // For 'direct' the option 'scoped' becomes false and 'direct' true. A type that no option has
  // leaves none checked.
  const options = typeIs.options.map((option) => ({
    ...option,
    checked: option.value === channelType,
  }));
  return [{ ...show, filters: [{ ...typeIs, options }, ...otherFilters] }, ...others];
}
