import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { isGroupReady } from './announcementBody';
import {
  ANNOUNCEMENT_BUTTON_TYPES,
  BUTTON_TEXT_MAX_LENGTH,
  type Announcement,
  type AnnouncementActionButton,
  type AnnouncementGroup,
  type AnnouncementId,
  type AudienceOption,
} from './records';

/** Nothing for "new", and while it isn't loaded. */
export function selectAnnouncement(
  { announcement }: RootState,
  id: AnnouncementId,
): Announcement | undefined {
  return announcement.announcements.find((stored) => String(stored.id) === String(id));
}

/** It is being saved, deleted or recalled. */
export function isAnnouncementBusy({ announcement }: RootState, id: AnnouncementId): boolean {
  return announcement.loadStates.announcements[String(id)] ?? false;
}

/** Lists may leave the groups out. Until the announcement's own page has told them, it must not be saved. */
export function hasToldGroups({ groups }: Partial<Announcement>): boolean {
  return groups !== undefined && groups.every(({ notification }) => notification !== 0);
}

/** Whom all groups reach together. */
export function countRecipients(groups: readonly AnnouncementGroup[] = []): number {
  return groups.reduce((sum, { user_count: count = 0 }) => sum + count, 0);
}

/** Of no group it is open whom it means, or how many they are. One in which nothing has been chosen doesn't count. */
export function areAllCounted(groups: readonly AnnouncementGroup[] = []): boolean {
  return groups.every((group) =>
    // The first choice takes the place of a saved group.
    isGroupReady(group) ? group.user_count !== undefined : group.adhoc_group !== null,
  );
}

const NO_ROLES: readonly AudienceOption[] = [];

/** The job roles that can be chosen, without "None". */
export const getAnnouncementJobRoles = createSelector(
  [({ announcement }: RootState) => announcement.jobRoles],
  (jobRoles) => jobRoles?.filter(({ value }) => value !== null) ?? NO_ROLES,
);

/** Whether a button has all that its type needs. */
export function isActionButtonValid(
  type: string | undefined,
  { button_text: text = '', action_url: url, intent_eid: intent }: AnnouncementActionButton,
): boolean {
  switch (type) {
    case ANNOUNCEMENT_BUTTON_TYPES.REPORT_RESPONSE_ONLY:
      return text !== '' && text.length < BUTTON_TEXT_MAX_LENGTH;
    case ANNOUNCEMENT_BUTTON_TYPES.URL:
      return Boolean(text && url);
    case ANNOUNCEMENT_BUTTON_TYPES.INTENT:
      return Boolean(text && intent);
    default:
      return true;
  }
}
