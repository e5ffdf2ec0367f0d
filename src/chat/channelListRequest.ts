import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { getChosenOption } from './channelSelectors';
import type { ChannelsFilterState } from './channelsFilterState';
import type { ListedChannelType } from './records';

const PAGE_SIZE = 10;

/** What people have chosen above the list, as far as the server must know it. */
export function readListChoices(sections: ChannelsFilterState): string {
  const order = getChosenOption(sections, 'sort')?.value ?? '';
  const period = getChosenOption(sections, 'time')?.value ?? 'all';
  return `${order}|${period}`;
}

/** The address of a list's first page; more than a page where that much was shown before. */
export function createListAddress(
  channelType: ListedChannelType,
  sections: ChannelsFilterState,
  shownCount = 0,
): string {
  const order = getChosenOption(sections, 'sort')?.value;
  const period = Number(getChosenOption(sections, 'time')?.value);
  const terms = new FilterQueryBuilder();
  if (channelType === 'scoped') terms.isTrue('show_to_user');
  if (period) terms.greaterThan('sys_date_updated', new Date(Date.now() - period).toISOString());

  const parameters = [`limit=${Math.max(PAGE_SIZE, shownCount)}`];
  if (order) parameters.push(`order_by=${order}`);
  if (terms.getQuerySize() > 0) parameters.push(`qvr_filters=${terms.asEncodedQueryString()}`);
  return `${getListAddress(channelType)}?${parameters.join('&')}`;
}

function getListAddress(channelType: ListedChannelType): string {
  switch (channelType) {
    case 'direct':
      return apiEndpoints.genPath('qvrChat.directChannels');
    case 'scoped':
      return apiEndpoints.genPath('task.tasks.myHelpRequests');
    default:
      throw new Error(`Unknown channel type${String(channelType)}`);
  }
}
