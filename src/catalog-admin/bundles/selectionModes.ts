import { BUNDLE_SELECTION_MODES } from '#/catalog/records';
import type { MessageId } from '#/i18n/messageIds';

/** How many items of a bundle people take, in the order in which it is offered. */
export const SELECTION_MODES: Readonly<Record<string, MessageId>> = {
  [BUNDLE_SELECTION_MODES.SELECT_ANY]: 'console.bundles.select_any',
  [BUNDLE_SELECTION_MODES.SELECT_ALL]: 'console.bundles.select_all',
  [BUNDLE_SELECTION_MODES.SELECT_ONE]: 'console.bundles.select_one',
};
