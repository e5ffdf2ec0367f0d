import { lateModule } from '#/ui/kit/lateModule';

/** What draws the menu behind a card. It loads when somebody comes near the list. */
export const useLateMenu = lateModule(() => import('#/ui/actions/EntryButtons'));
