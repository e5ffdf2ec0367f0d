/*
 * Draws the list of the person's equipment: pending orders first, then a section for each
 * category, then the assets without one. `MyEquipmentList` starts the loads and listens for order
 * cards, while `Equipment` reads the results from the store and picks between placeholders, a
 * failure, an empty notice and the sections. The two meet through the store and through `onRetry`,
 * which raises `attempt` and so starts the loads again. The ids in `params` decide which entry is
 * active.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { formatMessage } from '#/i18n/formatMessage';
import { getShopCategoryTranslation } from '#/i18n/getShopCategoryTranslation';
import { useIntl } from '#/i18n/useIntl';
import { Accordion } from '#/ui/kit/Accordion';
import { Button } from '#/ui/kit/Button';
import { List } from '#/ui/kit/List';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { catalogThunks } from '../catalogCommands';
import type { Asset, PendingOrder } from '../records';
import { ProductPicture } from '../shop/ProductPicture';
import { ShopFailure } from '../shop/ShopFailure';
import { assetThunks } from './assetCommands';
import { selectAssetsByCategory, selectPendingOrders } from './assetSelectors';
import styles from './equipment.module.css';
import { isEquipmentLoading, useFirstEquipment, type EquipmentParams } from './useFirstEquipment';
import { useIsShopOpen } from './useIsShopOpen';

/**
 * One shared empty list, so that missing orders give the same array on each render instead of a
 * new one.
 */
const NO_ORDERS: readonly PendingOrder[] = [];

/** What the person has been given, by shelves, and what they wait for. */
export function MyEquipmentList({ params = {} }: { readonly params?: EquipmentParams }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  usePageTitle(intl.formatMessage({ id: 'label.navigation_my_equipment' }));
  // The number itself means nothing; a change of it, from 1 to 2 for instance, makes the effect
  // below run its three loads again.
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    // How they ended stands in the store.
    dispatch(assetThunks.getPendingOrders()).catch(passOver);
    // Both this command and the one for orders reject after they have written the failure to the
    // store. Without the catch, that would surface as an unhandled rejection.
    dispatch(assetThunks.loadAssets()).catch(passOver);
    void dispatch(catalogThunks.loadCategories());
  }, [dispatch, attempt]);
  // The effect returns what the registration gives back, so React calls it as the cleanup when the
  // list goes away. The empty dependency list keeps it to one registration for each mount.
  useEffect(() => registerFrameHandler('cardfeed.QvrCard', assetThunks.followOrders), []);
  const isShopOpen = useIsShopOpen();
  return (
    <ScrollArea>
      {isShopOpen && (
        <div className={styles.order}>
          <Button basic fluid icon="cart" render={<Link to={appRoutes.genPath('app.catalog')} />}>
            {intl.formatMessage({ id: 'label.order_new_equipment' })}
          </Button>
        </div>
      )}
      <Equipment params={params} onRetry={() => setAttempt(attempt + 1)} />
    </ScrollArea>
  );
}

interface EquipmentProps {
  readonly params: EquipmentParams;
  readonly onRetry: () => void;
}

/**
 * Retrying is left to the parent, since the loads are started there; nothing is fetched here.
 */
function Equipment({ params, onRetry }: EquipmentProps) {
  const intl = useIntl();
  const { categories, uncategorized } = useAppSelector(selectAssetsByCategory);
  const orders = useAppSelector(selectPendingOrders) ?? NO_ORDERS;
  const isLoading = useAppSelector(isEquipmentLoading);
  // Without the shop's shelves nothing has a place to stand on.
  const hasFailed = useAppSelector(({ asset, catalog }) =>
    Boolean(
      asset.error ??
      asset.pendingOrders.error ??
      (catalog.categories.length === 0 && catalog.error),
    ),
  );
  // The same hook with the same `params` is used by `EquipmentPanel`, so the entry marked through
  // `activeEmpty` is the one that stands in the panel when the address names none.
  const first = useFirstEquipment(params);
  // Shared by the category sections and the one without a category. When the address has no asset
  // id, `Number(undefined)` is `NaN`, which equals no id, so nothing is active.
  const drawAssets = (assets: readonly Asset[]) =>
    assets.map((asset) => (
      <AssetItem
        key={asset.id}
        asset={asset}
        active={asset.id === Number(params.equipmentID)}
        activeEmpty={asset.id === first.asset}
      />
    ));

  // With nothing to show, the order of the checks matters: a running load goes before an earlier
  // failure, and the notice that there is no equipment appears when neither holds.
  if (categories.length + uncategorized.length + orders.length === 0) {
    if (isLoading) return <LoadingEquipment />;
    if (hasFailed) return <ShopFailure onRetry={onRetry} />;
    const text = intl.formatMessage({ id: 'message.you_have_no_equipment' });
    return <NoticeMessage picture="cart" content={text} />;
  }
  // From here on there is something to show, so a failure stands above the sections instead of
  // replacing them, and waits until loading is over.
  return (
    <>
      {hasFailed && !isLoading && <ShopFailure onRetry={onRetry} />}
      {orders.length > 0 && (
        <Section
          title={intl.formatMessage({ id: 'label.unordered_cart_items' })}
          line={formatMessage({ id: 'label.order', value: orders.length })}
        >
          {orders.map((order) => (
            <OrderItem
              key={order.id}
              order={order}
              active={order.id === Number(params.orderID)}
              activeEmpty={order.id === first.order}
            />
          ))}
        </Section>
      )}
      {categories.map(({ category, assets }) => (
        <Section
          key={category.id}
          title={intl.formatMessage(
            { id: 'ui.equipment.my_category' },
            { category: getShopCategoryTranslation(intl, category.name) },
          )}
          line={intl.formatMessage({ id: 'label.items_title' }, { assetsCount: assets.length })}
        >
          {drawAssets(assets)}
        </Section>
      ))}
      {uncategorized.length > 0 && (
        <Section
          title={intl.formatMessage({ id: 'label.no_category' })}
          line={intl.formatMessage(
            { id: 'label.items_title' },
            { assetsCount: uncategorized.length },
          )}
        >
          {drawAssets(uncategorized)}
        </Section>
      )}
    </>
  );
}

interface SectionProps {
  readonly title: string;
  /** How much is in it. */
  readonly line: string;
  readonly children: ReactNode;
}

/**
 * The title serves twice: as the visible heading of the accordion, next to the count, and as the
 * accessible name of the list inside.
 */
function Section({ title, line, children }: SectionProps) {
  return (
    <Accordion
      defaultOpen
      className={styles.section}
      title={
        <span className={styles.title}>
          {title} <small>{line}</small>
        </span>
      }
    >
      <List divided aria-label={title}>
        {children}
      </List>
    </Accordion>
  );
}

interface ShownProps {
  /**
   * The address names this entry.
   */
  readonly active: boolean;
  /**
   * The entry is the one `useFirstEquipment` picked, whether or not the address names another.
   */
  readonly activeEmpty: boolean;
}

function AssetItem({ asset, ...shown }: ShownProps & { readonly asset: Asset }) {
  const { id, product_images: images, product_name: name } = asset;
  return (
    <ListItem
      {...shown}
      to={appRoutes.genPath('app.equipment.detail', { equipmentID: id })}
      className={styles.item}
      image={<ProductPicture product={{ images }} />}
      header={name}
      description={asset.product_short_description}
    />
  );
}

function OrderItem({ order, ...shown }: ShownProps & { readonly order: PendingOrder }) {
  const intl = useIntl();
  // `items` may be missing from an order; the empty default then gives an entry with a header and
  // no lines.
  const { id, ref_num: number, items = [] } = order;
  // Items without a product name are left out, and the quantity is written from two upwards: two
  // of "Mouse" give "Mouse (2)", a single one gives "Mouse".
  const names = items.flatMap(({ product_name: name, quantity = 1 }) =>
    name ? [quantity > 1 ? `${name} (${quantity})` : name] : [],
  );
  // Up to three items are listed in full. Of five named items the first two are shown, and the
  // last line counts the other 5 - 2 = 3. The limit is three because two names and "1 more" would
  // take as many lines as three names.
  const lines =
    items.length > 3
      ? [
          ...names.slice(0, 2),
          intl.formatMessage({ id: 'message.more_items' }, { number: items.length - 2 }),
        ]
      : names;
  return (
    <ListItem
      {...shown}
      to={appRoutes.genPath('app.equipment.pendingOrderDetail', { orderID: id })}
      header={number || intl.formatMessage({ id: 'message.order_number' }, { number: id })}
      content={
        <ul className={styles.lines}>
          {lines.map((line, place) => (
            // oxlint-disable-next-line react/no-array-index-key -- two lines may say the same
            <li key={place}>{line}</li>
          ))}
        </ul>
      }
    />
  );
}

/**
 * Uses the same `ListItem` and class as the real assets, so the placeholders take their layout.
 */
function LoadingEquipment() {
  return (
    <List divided>
      {LOADING_PLACEHOLDERS.PLACEHOLDER_EQUIPMENT.map((item) => (
        <ListItem
          key={item.id}
          isLoading
          className={styles.item}
          image={item.product_images[0]?.image_480}
          header={item.product_name}
          description={item.product_short_description}
        />
      ))}
    </List>
  );
}
