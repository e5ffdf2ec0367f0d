import { createSelector } from '@reduxjs/toolkit';
import type { FilterSection, SectionFilter } from '#/core/store/filterSections';
import type { RootState } from '#/core/store/rootState';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getChosenOption } from '../channelSelectors';
import { CHANNEL_TYPES, type ListedChannelType } from '../records';

/** A company may hide the talks between colleagues. */
export function selectAreDirectHidden(state: RootState): boolean {
  return Boolean(getTenantFeatureFlags(state).disableDirectory_hideMyMessages);
}

export const getOfferedFilter = createSelector(
  [(state: RootState) => state.channelsFilter, selectAreDirectHidden],
  (sections, areDirectHidden): readonly FilterSection[] =>
    areDirectHidden
      ? sections.map((section) => ({ ...section, filters: section.filters.map(offerRequestsOnly) }))
      : sections,
);

function offerRequestsOnly(filter: SectionFilter): SectionFilter {
  if (filter.key !== 'typeIs') return filter;
  const requests = filter.options.filter(({ value }) => value === CHANNEL_TYPES.SCOPED_CHANNEL);
  return { ...filter, options: requests.map((option) => ({ ...option, checked: true })) };
}

/** Which list is chosen. */
export function selectListedType(state: RootState): ListedChannelType {
  const value = getChosenOption(getOfferedFilter(state), 'typeIs')?.value;
  return value === CHANNEL_TYPES.DIRECT_CHANNEL ? value : CHANNEL_TYPES.SCOPED_CHANNEL;
}

/** How a list names those who have written last. */
export interface SenderNames {
  readonly areHidden?: boolean;
  /** The company's own word for everybody. */
  readonly customName?: string;
  /** "Last message" stands for everybody. */
  readonly isGeneral?: boolean;
  readonly firstNameOnly?: boolean;
  readonly lastNameOnly?: boolean;
}

const FULL_NAMES: SenderNames = {};

export const selectSenderNames = createSelector(
  [getTenantFeatureFlags, (_state: RootState, channelType: ListedChannelType) => channelType],
  (flags, channelType): SenderNames => {
    const isDirect = channelType === CHANNEL_TYPES.DIRECT_CHANNEL;
    if (isDirect && flags.myMessagesLastMsg_applyOnlyToRequests) return FULL_NAMES;
    const { myMessagesLastMsg_customName: customName } = flags;
    return {
      areHidden: Boolean(flags.myMessagesLastMsg_disableAllNames),
      customName: typeof customName === 'string' ? customName : '',
      isGeneral: Boolean(flags.myMessagesLastMsg_useLastMessageDefaultIntl),
      firstNameOnly: Boolean(flags.myMessagesLastMsg_onlyFirstName ?? true),
      lastNameOnly: Boolean(flags.myMessagesLastMsg_onlyLastName),
    };
  },
);
