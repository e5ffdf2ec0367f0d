import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { jobRoleThunks } from '#/catalog-admin/jobRoleCommands';
import type { Bundle } from '#/catalog/records';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { NewestLoad } from '#/core/store/NewestLoad';
import { useIntl } from '#/i18n/useIntl';
import { ErrorFallback } from '#/ui/boundary/ErrorFallback';
import { Fields } from '#/ui/kit/Fields';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { BlockModal } from '#/ui/modals/BlockModal';
import { SwipeSlider } from '#/ui/movement/SwipeSlider';
import { useListBeginning } from '#/ui/movement/useListBeginning';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { getRequestedForUser } from '../../workflowSelectors';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { PickTile } from '../PickTile';
import { useBusyBlock } from '../WorkflowStep';
import { BundlePreview } from './BundlePreview';
import type { roleDefinition } from './selectionDefinitions';
import styles from './selection.module.css';
import { useInstantSave } from './useInstantSave';

interface Role {
  readonly id: number;
  readonly url: string;
  readonly name: string;
  readonly bundles: readonly Bundle[];
}

const NO_ROLES: readonly Role[] = [];

/** The job role of the person whom the workflow is about. It decides what they may order. */
export function RoleBlock({ id }: BlockProps<typeof roleDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useState<Role>();
  const knownID = useAppSelector((state) => getRequestedForUser(state)?.job_role_id);
  const save = useInstantSave((role: string) =>
    dispatch(workflowScratchThunks.updateRequestedForUser({ job_role: role })),
  );
  const choose = (role: Role) => {
    setOpen(false);
    if (role.id === current?.id) return;
    setChosen(role);
    save(role.url);
  };

  const { roles: answer, load } = useRoles((loaded) => {
    // Whoever has no role of these gets the first.
    const [first] = loaded;
    if (first && loaded.every((role) => role.id !== knownID)) choose(first);
  });
  const roles = answer === 'failed' ? NO_ROLES : answer;
  const { beginning, end } = useListBeginning(roles ?? NO_ROLES, 10);
  const current = chosen ?? roles?.find((role) => role.id === knownID);
  useBusyBlock(!roles);
  useFieldCheck(id, roles && !current ? () => true : undefined);

  if (!roles) return <Loader />;
  if (answer === 'failed') return <ErrorFallback resetErrorBoundary={load} />;
  if (roles.length === 0) {
    return (
      <BlockFrame>
        <Message kind="error" header={formatMessage({ id: 'ui.workflow.contact_admin' })}>
          {formatMessage({ id: 'ui.workflow.no_role_bundles' })}
        </Message>
      </BlockFrame>
    );
  }
  return (
    <BlockFrame className={styles.role}>
      <Fields label={formatMessage({ id: 'label.job_role' })}>
        <PickTile
          aria-haspopup="dialog"
          data-test-id="change-role-button"
          chosen={current?.name}
          action={formatMessage({ id: 'label.change' })}
          onClick={() => setOpen(true)}
        />
      </Fields>
      {current && <RoleBundles bundles={current.bundles} />}
      <BlockModal
        open={isOpen}
        modalTitle={formatMessage({ id: 'ui.workflow.select_role' })}
        onClose={() => setOpen(false)}
      >
        <div className={styles.roles}>
          {beginning.map((role) => (
            <div key={role.id} className={styles.role} data-role={role.name}>
              <PickTile
                chosen={role.id === current?.id ? role.name : undefined}
                action={role.id === current?.id ? undefined : formatMessage({ id: 'label.select' })}
                onClick={() => choose(role)}
              >
                {role.name}
              </PickTile>
              <RoleBundles bundles={role.bundles} />
            </div>
          ))}
          {end}
        </div>
      </BlockModal>
    </BlockFrame>
  );
}

function RoleBundles({ bundles }: Pick<Role, 'bundles'>) {
  return (
    <SwipeSlider pageNumbers>
      {bundles.map((bundle) => (
        <BundlePreview key={bundle.id} bundle={bundle} />
      ))}
    </SwipeSlider>
  );
}

/** The roles that have something to choose from. "failed": they didn't come, and `load` tries again. */
function useRoles(onLoaded: (roles: readonly Role[]) => void) {
  const dispatch = useAppDispatch();
  const [attempt, load] = useReducer((count: number) => count + 1, 1);
  const [answer, setAnswer] = useState<{ attempt: number; roles: readonly Role[] | 'failed' }>();
  const handleLoaded = useEffectEvent(onLoaded);
  useEffect(() => {
    const answers = new NewestLoad();
    answers.begin(dispatch(loadRoles())).then(
      (roles) => {
        if (roles === 'dropped') return;
        setAnswer({ attempt, roles });
        handleLoaded(roles);
      },
      () => setAnswer({ attempt, roles: 'failed' }),
    );
    return () => answers.drop();
  }, [dispatch, attempt]);
  return { roles: answer?.attempt === attempt ? answer.roles : undefined, load };
}

function loadRoles(): Command<Promise<readonly Role[]>> {
  return async (dispatch) => {
    const { jobRoles, allBundles } = await dispatch(jobRoleThunks.getJobRolesWithBundles());
    return jobRoles
      .map(({ availableBundles, ...role }) => ({
        ...role,
        bundles: allBundles.filter((bundle) => availableBundles.includes(bundle.id)),
      }))
      .filter(({ bundles }) => bundles.length > 0);
  };
}
