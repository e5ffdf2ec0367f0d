import { useLayoutEffect, useRef, useState } from 'react';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import { BUNDLE_ITEM_TYPES, BUNDLE_SELECTION_MODES, type BundleItem } from '#/catalog/records';
import { selectEntity } from '#/core/entities/entitySelectors';
import { formActions } from '#/core/forms/formActions';
import { isFormPristine, isFormValid } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { Section } from '#/lumeno/Section';
import { bundleThunks, type BundleValues } from '../../bundleCommands';
import type { BundleContent } from '../../bundleItemCommands';
import { ProductImageCarousel } from '../../pictures/ProductImageCarousel';
import { BUNDLE_KINDS, type BundleKind } from '../../records';
import { KIND_WORDS } from '../bundleKinds';
import { BUNDLE_FORM, BundleDescriptionForm } from '../editor/BundleDescriptionForm';
import { BundleItems } from '../editor/BundleItems';
import { BundleStatusBar } from '../editor/BundleStatusBar';
import styles from '../editor/editor.module.css';
import { useItemPictures } from '../useItemPictures';

export function AdminNewBundle() {
  return <NewBundle kind={BUNDLE_KINDS.BUNDLE} />;
}

export function AdminNewRoleBundle() {
  return <NewBundle kind={BUNDLE_KINDS.ROLE_BUNDLE} />;
}

const EMPTY: BundleValues = {
  name: '',
  description: '',
  selects: BUNDLE_SELECTION_MODES.SELECT_ALL,
};

/** A bundle that is being put together. Nothing of it reaches the server before it is created. */
function NewBundle({ kind }: { readonly kind: BundleKind }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const words = KIND_WORDS[kind];
  const items = useAppSelector(({ bundles }) => bundles.tmpBundleItems);
  const pictures = useItemPictures(items, Infinity);
  const isTyped = useAppSelector((state) => !isFormPristine(state, BUNDLE_FORM));
  const isValid = useAppSelector((state) => isFormValid(state, BUNDLE_FORM));
  const asked = useRef<string>(undefined);
  const [creating, setCreating] = useState<string>();
  useLayoutEffect(() => {
    // Somebody may have left another one half-way.
    dispatch(bundleActions.clearTemporaryBundleItem());
    dispatch(bundleActions.clearBundleJobRoleTemporaryPermissions());
  }, [dispatch]);

  const ask = (status: string) => {
    asked.current = isValid ? status : undefined;
    dispatch(formActions.requestSubmit(BUNDLE_FORM));
  };
  const create = async (values: BundleValues) => {
    const { current: status } = asked;
    asked.current = undefined;
    // Enter in a field doesn't say whether to publish.
    if (!status) return;
    setCreating(status);
    const isRoleBundle = kind === BUNDLE_KINDS.ROLE_BUNDLE;
    const record = { ...values, role_bundle: isRoleBundle, status };
    await dispatch(bundleThunks.createNewBundle(record)).catch(passOver);
    setCreating(undefined);
  };
  const order = (next: readonly BundleItem[]) =>
    dispatch(bundleActions.replaceAllTemporaryBundleItem(next));
  const makeFirst = (item: BundleItem) => {
    const [first] = items;
    if (first) order(items.with(items.indexOf(item), first).with(0, item));
  };
  return (
    <ConsolePage
      title={formatMessage({ id: words.newTitle })}
      sub={formatMessage({ id: words.title })}
      backTo={appRoutes.genPath(words.list, { page: 1 })}
      actions={<BundleStatusBar isNew saving={creating} onSave={ask} />}
    >
      <LeaveQuestion
        isDirty={isTyped && !creating}
        question={formatMessage({ id: 'message.unsaved_changes_content' })}
      />
      <Section>
        <div className={styles.head}>
          <ProductImageCarousel images={pictures} />
          <BundleDescriptionForm kind={kind} initialValues={EMPTY} onSubmit={create} />
        </div>
      </Section>
      <BundleItems
        kind={kind}
        items={items}
        isBusy={creating !== undefined}
        onAdd={(content) => dispatch(addItem(content))}
        onReplace={({ id }, content) => dispatch(replaceItem(id, content))}
        onDelete={({ id }) => dispatch(bundleActions.removeTemporaryBundleItem(id))}
        onMakeFirst={makeFirst}
        onOrder={order}
      />
    </ConsolePage>
  );
}

function addItem(content: BundleContent): Command {
  return (dispatch) => {
    dispatch(bundleActions.addTemporaryBundleItem(dispatch(describe(content))));
    dispatch(
      content.bundle
        ? bundleActions.setAddNewBundleState(false)
        : bundleActions.setAddNewProductState(false),
    );
  };
}

function replaceItem(id: number, content: BundleContent): Command {
  return (dispatch) => {
    dispatch(bundleActions.replaceTemporaryBundleItem({ id, ...dispatch(describe(content)) }));
  };
}

function describe({
  bundle,
  product,
}: BundleContent): Command<Parameters<typeof bundleActions.addTemporaryBundleItem>[0]> {
  return (_dispatch, getState) => {
    if (bundle) return { bundleItemType: BUNDLE_ITEM_TYPES.PRODUCT_BUNDLE, bundle };
    const family = selectEntity(getState(), 'products', product)?.product_family;
    return family
      ? { bundleItemType: BUNDLE_ITEM_TYPES.PRODUCT_FAMILY, product, product_family: family }
      : { bundleItemType: BUNDLE_ITEM_TYPES.PRODUCT, product };
  };
}
