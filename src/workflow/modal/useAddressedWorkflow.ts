import { useEffect, useEffectEvent } from 'react';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { workflowStartThunks } from '../workflowStartCommands';
import type { NamedWorkflow } from './WorkflowGate';

const REQUEST = 'workflowRequestID';
const WORKFLOW = 'workflowEID';
const REQUEST_ID = /^\d+$/;

/**
 * Opens what the address names: a request, or a workflow to begin. A workflow that has begun is named by its request
 * from then on, so that a reload doesn't begin another. Gives back how to take both out of the address.
 */
export function useAddressedWorkflow(named: NamedWorkflow | undefined): () => void {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const hasUser = useAppSelector(getCurrentUserId) !== null;
  const { isOpen, isLaunching } = useAppSelector(({ appUI }) => appUI.workflowModal);

  const rename = (names: Readonly<Record<string, number | undefined>>) => {
    const { pathname, search, hash } = history.location;
    const query = readQueryText(search);
    if (!(REQUEST in query) && !(WORKFLOW in query)) return;
    const next = writeQueryText({
      ...query,
      [REQUEST]: undefined,
      [WORKFLOW]: undefined,
      ...names,
    });
    history.replace({ pathname, hash, search: next && `?${next}` });
  };
  const start = useEffectEvent(() => {
    if (isOpen || !named) return;
    const { requestID, eid } = named;
    if (typeof requestID === 'string' && REQUEST_ID.test(requestID)) {
      dispatch(appUIActions.openWorkflowModal(Number(requestID)));
    } else if (!isLaunching && typeof eid === 'string' && isEID(eid)) {
      dispatch(workflowStartThunks.createWorkflowRequestID(eid)).then(
        (id) => rename({ [REQUEST]: id }),
        () => {
          rename({});
          dispatch(appUIActions.closeWorkflowModal());
        },
      );
    } else if (requestID !== undefined) {
      console.warn(`${String(requestID)} is not a valid value for workflowRequestID query param.`);
    } else if (eid !== undefined) {
      console.warn(`${String(eid)} is not a valid value for workflow ID query param.`);
    }
  });
  useEffect(() => {
    if (hasUser) start();
  }, [hasUser, named]);
  return () => rename({});
}

/** Written in five groups, as a UUID is. */
function isEID(text: string): boolean {
  return text.match(/-+/g)?.length === 4;
}
