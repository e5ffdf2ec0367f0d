import type { MessageId } from '#/i18n/messageIds';
import type { UserFilterKey } from '../records';

export const PEOPLE_FILTER_TEXTS: Readonly<Record<UserFilterKey, MessageId>> = {
  ALL: 'label.all',
  MY_TEAM: 'label.my_team',
  MY_FAVORITES: 'label.my_favorites',
  NEW_HIRES: 'label.new_hires',
};
