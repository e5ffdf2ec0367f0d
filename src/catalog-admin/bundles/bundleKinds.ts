import type { RouteKey } from '#/core/routes/routeTable';
import type { MessageId } from '#/i18n/messageIds';
import type { AdminSearchContext } from '../adminSearchState';
import { BUNDLE_KINDS, type BundleKind } from '../records';

interface KindWords {
  readonly context: AdminSearchContext;
  readonly list: Extract<RouteKey, 'admin.bundle.list' | 'admin.roleBundle.list'>;
  readonly create: Extract<RouteKey, 'admin.bundle.new' | 'admin.roleBundle.new'>;
  readonly title: MessageId;
  /** What one of them is called. */
  readonly one: MessageId;
  readonly newTitle: MessageId;
  readonly name: MessageId;
  readonly items: MessageId;
  /** Says how to begin. */
  readonly start: MessageId;
}

/** In what the pages of the two kinds differ. */
export const KIND_WORDS: Readonly<Record<BundleKind, KindWords>> = {
  [BUNDLE_KINDS.BUNDLE]: {
    context: 'productBundles',
    list: 'admin.bundle.list',
    create: 'admin.bundle.new',
    title: 'label.admin_title_bundles',
    one: 'label.bundle',
    newTitle: 'label.admin_title_new_bundle',
    name: 'label.bundle_title',
    items: 'console.bundles.items',
    start: 'message.add_products_in_bundle',
  },
  [BUNDLE_KINDS.ROLE_BUNDLE]: {
    context: 'roleBundles',
    list: 'admin.roleBundle.list',
    create: 'admin.roleBundle.new',
    title: 'label.admin_title_role_bundles',
    one: 'label.role_bundle',
    newTitle: 'label.admin_title_new_role_bundle',
    name: 'label.role_bundle_title',
    items: 'label.role_bundle_items',
    start: 'console.bundles.start',
  },
};
