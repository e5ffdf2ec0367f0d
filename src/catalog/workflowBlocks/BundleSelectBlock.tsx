import { sortBy } from 'es-toolkit/array';
import { useCallback, useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useBusyBlock, useOwnMove } from '#/workflow/blocks/WorkflowStep';
import { getRequestedForUser } from '#/workflow/workflowSelectors';
import { bundleActions } from '../bundles/bundleActions';
import { bundleImageThunks } from '../bundles/bundleImageCommands';
import { BUNDLE_ERRORS, bundleSelectThunks } from '../bundles/bundleSelectCommands';
import { getBundleItemImages, MOST_IMAGES } from '../bundles/bundleSelectors';
import type { Bundle } from '../records';
import { ShopFailure } from '../shop/ShopFailure';
import { BundleOption } from './BundleOption';
import styles from './catalog.module.css';
import type { bundleSelectDefinition } from './catalogDefinitions';

type Props = BlockProps<typeof bundleSelectDefinition>;

const TAG = 'parent';

/** Offers the bundles of the person's job role by their own pictures. */
export function BundleSelectBlock() {
  return (
    <BundleList>
      {(bundle, choice) => <PicturedBundle key={bundle.id} bundle={bundle} {...choice} />}
    </BundleList>
  );
}

/** Offers them by what they hold; for the person whom the workflow is about, if it says so. */
export function RoleBundleSelectBlock({ managerSelect }: Props) {
  const { formatMessage } = useIntl();
  const user = useAppSelector(managerSelect ? getRequestedForUser : getCurrentUser);
  const missing = findMissing(user);
  if (missing) {
    return (
      <BlockFrame>
        <NoticeMessage
          negative
          header={formatMessage({ id: 'ui.gear.contact_manager' })}
          content={formatMessage({ id: missing })}
        />
      </BlockFrame>
    );
  }
  return (
    <BundleList managerSelect={managerSelect}>
      {(bundle, choice) => <HoldingBundle key={bundle.id} bundle={bundle} {...choice} />}
    </BundleList>
  );
}

/** What has to be known of somebody before there can be a bundle for them. */
function findMissing(
  user:
    | (User & { readonly job_role_id?: unknown; readonly location_id?: unknown })
    | null
    | undefined,
): MessageId | undefined {
  if (!user?.job_role && !user?.job_role_id) return 'message.no_job_role_assign';
  return !user.location && !user.location_id ? 'message.no_location_assign' : undefined;
}

interface Choice {
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

interface BundleListProps {
  readonly managerSelect?: boolean;
  readonly children: (bundle: Bundle, choice: Choice) => React.ReactNode;
}

function BundleList({ managerSelect = false, children }: BundleListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const load = useCallback(() => {
    if (managerSelect) dispatch(bundleActions.resetBundlesList());
    return dispatch(bundleSelectThunks.loadBundles(TAG, managerSelect));
  }, [dispatch, managerSelect]);
  const { state, answer = [], reload } = useLoad(load);
  const bundles = answer.filter((bundle) => bundle.role_bundle);
  const { tellMove } = useOwnMove(state === 'loading' || bundles.length > 0);
  const hasFailed = state === 'failed';
  const isMissing = useAppSelector(
    ({ bundles: { errorMessage } }) => errorMessage === BUNDLE_ERRORS.bundle_missing,
  );
  const [chosen, setChosen] = useState<number>();
  useBusyBlock(chosen !== undefined);

  /** One at a time. When the step has failed the task is still there, and all can be pressed again. */
  const choose = async (id: number) => {
    if (chosen !== undefined) return;
    setChosen(id);
    const moved = await dispatch(bundleSelectThunks.selectBundle(id));
    setChosen(undefined);
    if (moved) tellMove(moved);
  };
  if (bundles.length > 0) {
    return (
      <BlockFrame>
        <ul className={styles.bundles}>
          {bundles.map((bundle) =>
            children(bundle, {
              isChosen: bundle.id === chosen,
              onChoose: () => void choose(bundle.id),
            }),
          )}
        </ul>
      </BlockFrame>
    );
  }
  if (state === 'loading') return <Loader size="large" />;
  return (
    <BlockFrame>
      {!hasFailed || isMissing ? (
        <NoticeMessage
          negative
          header={formatMessage({ id: 'ui.gear.contact_manager' })}
          content={formatMessage({
            id: hasFailed ? 'message.no_bundle_with_job_role' : 'message.no_available_bundles',
          })}
        />
      ) : (
        <ShopFailure onRetry={reload} />
      )}
    </BlockFrame>
  );
}

interface BundleProps extends Choice {
  readonly bundle: Bundle;
}

function PicturedBundle({ bundle, ...choice }: BundleProps) {
  const [first, ...others] = sortBy([...(bundle.images ?? [])], [({ ordering = 0 }) => ordering]);
  return (
    <BundleOption
      {...choice}
      name={first?.caption || bundle.name}
      description={first?.description}
      picture={first?.thumbnail}
      parts={others
        .slice(0, 2)
        .map(({ id, caption, thumbnail }) => ({ id, name: caption, thumbnail }))}
    />
  );
}

function HoldingBundle({ bundle, ...choice }: BundleProps) {
  const dispatch = useAppDispatch();
  const { items } = bundle;
  // A box stands for those that don't come.
  const { state } = useLoad(
    useCallback(() => dispatch(bundleImageThunks.loadBundleImages(items)), [dispatch, items]),
  );
  const question = useMemo(() => ({ bundle }), [bundle]);
  const [first, ...others] = useAppSelector((state) => getBundleItemImages(state, question));
  return (
    <BundleOption
      {...choice}
      name={bundle.name}
      description={bundle.description}
      picture={first?.thumbnail}
      parts={others.map(({ id, qvr_catalog_name: name, thumbnail }) => ({ id, name, thumbnail }))}
      room={state === 'loading' ? Math.min(items?.length ?? 0, MOST_IMAGES) - 1 : 0}
    />
  );
}
