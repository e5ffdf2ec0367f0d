import { hasMenuPermission } from '#/core/users/hasMenuPermission';
import type { MenuSituation, NavigationEntry } from './navigationEntries';

/** Whether somebody finds the entry in a menu: it has its place there, and they may use it. */
export function isEntryOffered(entry: NavigationEntry, situation: MenuSituation): boolean {
  const hasPlace = entry.isOffered?.(situation) ?? true;
  const isAllowed = hasMenuPermission(entry, situation.user, situation.flags);
  return hasPlace && isAllowed;
}
