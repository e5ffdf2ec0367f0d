import { useCallback, useEffect, useState } from 'react';
import { errorReporter } from '#/backend/errorReporter';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import { BUNDLE_STATUS, type Bundle, type BundleItem } from '#/catalog/records';
import { formActions } from '#/core/forms/formActions';
import { isFormValid } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { adminSearchActions } from '../../adminSearchActions';
import { bundleThunks, getBundlePath } from '../../bundleCommands';
import { bundleItemThunks } from '../../bundleItemCommands';
import { STATUS_WORDS } from '../../list/statusWords';
import { ProductImageCarousel } from '../../pictures/ProductImageCarousel';
import { BUNDLE_KINDS, type BundleKind } from '../../records';
import { useTurns } from '../../useTurns';
import { KIND_WORDS } from '../bundleKinds';
import { BUNDLE_FORM } from '../editor/BundleDescriptionForm';
import { BundleItems } from '../editor/BundleItems';
import { BundleStatusBar } from '../editor/BundleStatusBar';
import styles from '../editor/editor.module.css';
import { useItemPictures } from '../useItemPictures';
import { SavedBundleForm } from './SavedBundleForm';

type DetailProps = RouteViewProps<'admin.bundle.detail'>;

export function AdminBundleDetail(props: DetailProps) {
  return <BundleDetail {...props} kind={BUNDLE_KINDS.BUNDLE} />;
}

export function AdminRoleBundleDetail(props: DetailProps) {
  return <BundleDetail {...props} kind={BUNDLE_KINDS.ROLE_BUNDLE} />;
}

/** A bundle that is there already. Every change counts at once. */
function BundleDetail({ kind, location, params }: DetailProps & { readonly kind: BundleKind }) {
  const dispatch = useAppDispatch();
  const bundleID = Number(params.bundleID);
  const bundle = useAppSelector(({ bundles: { currentBundle: held } }) =>
    held.id === bundleID ? (held as Bundle) : undefined,
  );
  const { pathname } = location;
  useEffect(() => {
    dispatch(adminSearchActions.setUrl(pathname));
  }, [dispatch, pathname]);

  const isRoleBundle = kind === BUNDLE_KINDS.ROLE_BUNDLE;
  if (bundle && Boolean(bundle.role_bundle) !== isRoleBundle) return <OtherKind bundle={bundle} />;
  return <BundleRecord key={bundleID} kind={kind} bundleID={bundleID} bundle={bundle} />;
}

/** Leads to the page of its own kind. */
function OtherKind({ bundle }: { readonly bundle: Bundle }) {
  const { id: bundleID, role_bundle: isRoleBundle } = bundle;
  useEffect(() => {
    errorReporter.report('app admin incorrect bundle type', { bundleID, isRoleBundle });
  }, [bundleID, isRoleBundle]);
  return <Redirect to={getBundlePath(bundle)} />;
}

interface BundleRecordProps {
  readonly kind: BundleKind;
  readonly bundleID: number;
  /** Absent until it is loaded. */
  readonly bundle?: Bundle;
}

function BundleRecord({ kind, bundleID, bundle }: BundleRecordProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const takeTurn = useTurns();
  const [isChanging, setChanging] = useState(false);
  const [saving, setSaving] = useState<string>();
  const { state, failure, reload } = useLoad(
    useCallback(() => dispatch(openBundle(bundleID)), [dispatch, bundleID]),
  );
  const words = KIND_WORDS[kind];
  const isGone = isHttpFailure(failure) && failure.status === 404;
  const items = bundle?.items ?? [];

  const change = async (command: Command<Promise<void>>) => {
    setChanging(true);
    await takeTurn(() => dispatch(changeItems(bundleID, command)));
    setChanging(false);
  };
  const order = (next: readonly BundleItem[]) =>
    void change(
      bundleItemThunks.reOrderBundleItems(next.map(({ id }, weight) => ({ id, weight }))),
    );
  const saveStatus = async (status: string) => {
    if (status === BUNDLE_STATUS.ACTIVE && !dispatch(checkForm())) return;
    setSaving(status);
    await takeTurn(() => dispatch(bundleThunks.changeBundleStatus(bundleID, status))).catch(
      passOver,
    );
    setSaving(undefined);
  };
  return (
    <ConsolePage
      title={bundle?.name ?? formatMessage({ id: words.one })}
      sub={formatMessage({ id: words.title })}
      backTo={appRoutes.genPath(words.list, { page: 1 })}
      actions={
        bundle && (
          <BundleStatusBar
            status={bundle.status}
            saving={saving}
            onSave={(status) => void saveStatus(status)}
          />
        )
      }
    >
      <LoadFrame
        state={bundle || isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!bundle}
        empty={formatMessage({ id: 'console.bundles.unknown' })}
      >
        {bundle && (
          <>
            <Section>
              <div className={styles.head}>
                <BundlePictures kind={kind} bundle={bundle} />
                <SavedBundleForm kind={kind} bundle={bundle} takeTurn={takeTurn} />
              </div>
            </Section>
            <BundleItems
              kind={kind}
              items={items}
              isBusy={isChanging}
              isLoading={isChanging || state === 'loading'}
              onAdd={(content) =>
                void change(
                  bundleItemThunks.addBundleItem({
                    parent: bundleID,
                    weight: items.length,
                    ...content,
                  }),
                )
              }
              onReplace={(item, content) => {
                const weight = items.indexOf(item);
                const next = { parent: bundleID, weight, ...content };
                void change(bundleItemThunks.replaceBundleItem(item, next));
              }}
              onDelete={({ id }) => void change(bundleItemThunks.deleteBundleItem(id))}
              onMakeFirst={(item) => order([item, ...items.filter((other) => other !== item)])}
              onOrder={order}
            />
          </>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}

interface BundlePicturesProps {
  readonly kind: BundleKind;
  readonly bundle: Bundle;
}

/** Its own pictures, or those of what it holds. */
function BundlePictures({ kind, bundle }: BundlePicturesProps) {
  const { formatMessage } = useIntl();
  const { id: bundleID, images = [], items, status = '' } = bundle;
  const hasOwn = kind === BUNDLE_KINDS.BUNDLE && images.length > 0;
  const pictures = useItemPictures(hasOwn ? undefined : items);
  const word = STATUS_WORDS[status];
  const ribbon = word && formatMessage({ id: word });
  return hasOwn ? (
    <ProductImageCarousel images={images} owner={{ bundleID }} limit={1} ribbon={ribbon} />
  ) : (
    <ProductImageCarousel images={pictures} ribbon={ribbon} />
  );
}

function openBundle(bundleID: number): Command<Promise<unknown>> {
  return (dispatch, getState) => {
    // What still comes for the one that was open before is nothing to this page.
    if (getState().bundles.currentBundle.id !== bundleID) {
      dispatch(bundleActions.clearCurrentBundleDetail());
    }
    return dispatch(bundleThunks.loadBundleDetailAdmin(bundleID));
  };
}

/** People have heard of a failure. Mostly a colleague was faster, so the page shows what there is by now. */
function changeItems(bundleID: number, command: Command<Promise<void>>): Command<Promise<void>> {
  return async (dispatch) => {
    await dispatch(command).catch(passOver);
    await dispatch(bundleThunks.reloadBundle(bundleID)).catch(passOver);
  };
}

/** Whether the words are complete. If not, it leads to what is missing. */
function checkForm(): Command<boolean> {
  return (dispatch, getState) => {
    const isValid = isFormValid(getState(), BUNDLE_FORM);
    if (!isValid) dispatch(formActions.requestSubmit(BUNDLE_FORM));
    return isValid;
  };
}
