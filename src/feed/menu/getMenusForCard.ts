import { listOffered } from '#/ui/actions/menuEntry';
import { CARD_TYPES, type Card } from '../records';
import { CARD_MENU_ITEMS, type CardMenuItem, type CardMenuSubject } from './cardMenuItems';

/** What the company lets people do about tasks, by the task's status. */
export interface CardActionFlags {
  readonly enable_feature?: boolean;
  readonly [status: string]: boolean | StatusFlags | undefined;
}

type StatusFlags = Readonly<Record<string, boolean | undefined>>;

/** The company's own choice for a card's task, where it has made one. */
export function findStatusFlags(
  { card_meta: meta }: Card,
  flags: CardActionFlags | undefined,
): StatusFlags | undefined {
  const status = meta?.task_status;
  const chosen = flags?.enable_feature && status ? flags[status] : undefined;
  return typeof chosen === 'object' && chosen.customize ? chosen : undefined;
}

/** What the menu behind a card offers to a person. For tasks the company may have chosen it. */
export function getMenusForCard(
  subject: CardMenuSubject,
  flags: CardActionFlags | undefined,
): readonly CardMenuItem[] {
  const { card } = subject;
  const chosen = card.type === CARD_TYPES.TYPE_TASK ? findStatusFlags(card, flags) : undefined;
  return chosen ? listChosen(chosen) : listOffered(Object.values(CARD_MENU_ITEMS), subject);
}

function listChosen(chosen: StatusFlags): readonly CardMenuItem[] {
  return Object.entries(chosen).flatMap(([key, isOffered]) => {
    const name = key === 'delete' ? 'dismiss' : key;
    return isOffered === true && isMenuKey(name) ? [CARD_MENU_ITEMS[name]] : [];
  });
}

/** "comment" is a button on the card, and "customize" no entry at all. */
function isMenuKey(name: string): name is keyof typeof CARD_MENU_ITEMS {
  return Object.hasOwn(CARD_MENU_ITEMS, name);
}
