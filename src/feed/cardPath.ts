import { appRoutes } from '#/core/routes/appRoutes';
import { CARD_TYPES, type Card } from './records';

/** Behind these stands a record of their own, by which an address can name them. */
const TYPES_WITH_PAGE: readonly unknown[] = [
  CARD_TYPES.TYPE_ANNOUNCEMENT,
  CARD_TYPES.TYPE_APPROVAL,
  CARD_TYPES.TYPE_TASK,
  CARD_TYPES.TYPE_TODO,
  CARD_TYPES.TYPE_WORKFLOW,
];

/** The address at which the detail column shows a card, if the feed leads there: "/app/home/announcement/42". */
export function genCardPath(card: Card): string | undefined {
  return TYPES_WITH_PAGE.includes(card.type) ? genDetailPath(card) : undefined;
}

/** Links from elsewhere open cards of every type. */
export function isCardOpen(card: Card, pathname: string): boolean {
  return genDetailPath(card) === pathname.toLowerCase().replace(/\/$/, '');
}

function genDetailPath({ type, object_id: announcementId }: Card): string | undefined {
  if (!type || !announcementId) return undefined;
  return appRoutes.genPath('app.toDo.cardDetail', { type: type.toLowerCase(), announcementId });
}

/** The card that an address is about: the one whose conversation it names, or the one that its page has found. */
export function findOpenCardId(pathname: string, foundCardId: number | null): number | null {
  const [, , , item] = pathname.split('/');
  if (!item) return null;
  return /^\d+$/.test(item) ? Number(item) : foundCardId;
}
