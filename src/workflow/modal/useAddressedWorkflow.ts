import { useEffect, useEffectEvent, useRef } from 'react';
import { appUIActions } from '#/core/appUI/appUIActions';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { loadPage } from '#/core/routes/loadPage';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUserId } from '#/core/users/currentUser';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { workflowStartThunks } from '../workflowStartCommands';
import type { NamedWorkflow } from './WorkflowGate';

type Teaching = (typeof import('#/cases/teachCommands'))['teachThunks'];

const REQUEST = 'workflowRequestID';
const WORKFLOW = 'workflowEID';
/** An article to teach from. */
const ARTICLE = { table: undefined, sys_id: undefined, title: undefined };
const REQUEST_ID = /^\d+$/;
/** Written in five groups, as a UUID is. Other signs would name other workflows in the filter that looks for it. */
const EID = /^[\da-z]+(?:-[\da-z]+){4}$/i;

/**
 * Opens what the address names: a request, or a workflow to begin. A workflow that has begun is named by its request
 * from then on, so that a reload doesn't begin another. What a link names inside an open workflow comes after it. Gives
 * back how to take what has been opened out of the address.
 */
export function useAddressedWorkflow(named: NamedWorkflow | undefined): () => void {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const hasUser = useAppSelector(getCurrentUserId) !== null;
  const {
    isOpen,
    isLaunching,
    requestID: openID,
  } = useAppSelector(({ appUI }) => appUI.workflowModal);

  /** What has opened something, or is open. The address may name what comes next. */
  const used = useRef<NamedWorkflow>(undefined);

  const rename = (names: Readonly<Record<string, number | string | undefined>>) => {
    const { pathname, search, hash } = history.location;
    const query = readQueryText(search);
    const isNaming = [REQUEST, WORKFLOW, ...Object.keys(names)].some((name) => name in query);
    if (!isNaming) return;
    const next = writeQueryText({
      ...query,
      [REQUEST]: undefined,
      [WORKFLOW]: undefined,
      ...names,
    });
    history.replace({ pathname, hash, search: next && `?${next}` });
  };
  const teach = async (begin: (thunks: Teaching) => Command<Promise<unknown>>) => {
    const { teachThunks } = await loadPage(() => import('#/cases/teachCommands'));
    // It has told of its failure.
    await dispatch(begin(teachThunks)).catch(passOver);
  };
  const start = useEffectEvent(() => {
    if (!named || named === used.current) return;
    const { requestID, eid, inc, article } = named;
    if (isOpen) {
      const isFollowed = !isSame(named, used.current) && requestID !== `${openID}`;
      if (!isFollowed) used.current = named;
      return;
    }
    used.current = named;
    if (typeof requestID === 'string' && REQUEST_ID.test(requestID)) {
      dispatch(appUIActions.openWorkflowModal(Number(requestID)));
    } else if (!isLaunching && typeof eid === 'string' && EID.test(eid)) {
      dispatch(workflowStartThunks.createWorkflowRequestID(eid)).then(
        (id) => rename({ [REQUEST]: id }),
        () => {
          rename({});
          dispatch(appUIActions.closeWorkflowModal());
        },
      );
    } else if (!isLaunching && requestID === undefined && isCaseNumber(inc)) {
      void teach((thunks) => thunks.checkCaseAndTeachTellwyn(inc));
    } else if (!isLaunching && requestID === undefined && article) {
      void teach((thunks) => thunks.checkKBAndTeachTellwyn(article.id, article.title));
    } else if (requestID !== undefined) {
      console.warn(`${String(requestID)} is not a valid value for workflowRequestID query param.`);
    } else if (eid !== undefined) {
      console.warn(`${String(eid)} is not a valid value for workflow ID query param.`);
    }
  });
  useEffect(() => {
    if (hasUser) start();
  }, [hasUser, named, isOpen]);
  const isArticleNamed = () => readQueryText(history.location.search).table === 'kb_knowledge';
  // The article stays in the address while somebody teaches from it: its answer leads there.
  const nameRequest = useEffectEvent((id: number) => {
    if (isArticleNamed()) rename({ table: 'kb_knowledge', [REQUEST]: id });
  });
  useEffect(() => {
    if (openID !== null) nameRequest(openID);
  }, [openID]);
  return () => {
    if (!named || named === used.current) {
      rename({ inc: undefined, ...(isArticleNamed() && ARTICLE) });
    }
  };
}

function isSame(one: NamedWorkflow, other: NamedWorkflow | undefined): boolean {
  return areValuesEqual({ ...one, key: '' }, { ...other, key: '' });
}

/** Of whatever kind, but "&" would begin another condition of the filter that looks for it. */
function isCaseNumber(inc: NamedWorkflow['inc']): inc is string {
  return typeof inc === 'string' && inc !== '' && !inc.includes('&');
}
