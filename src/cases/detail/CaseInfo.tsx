/*
 * Decides whether a case can be shown and worked on, and lays out its parts. CaseInfo settles the
 * loading, failed and foreign cases first, so that OwnCaseInfo can count on a task. There, the
 * search gate is shared: the search button opens it, and choosing another team or resolving the
 * case may have to pass it first. Whether the case is being acted on or isn't there for now is
 * worked out once and handed down to the parts.
 */
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import type { KeptTask } from '../frame/useKeptTask';
import { CASE_TASK_TYPES, HIGH_LEVEL_TASK_TYPES, TASK_STATUSES, type Task } from '../records';
import { writeMoment } from '../taskTexts';
import styles from './CaseDetail.module.css';
import { CaseFacts } from './CaseFacts';
import { CaseFields } from './CaseFields';
import { CaseFooter } from './CaseFooter';
import { CaseNotes } from './CaseNotes';
import { CasePlace } from './CasePlace';
import { CaseSubtasks } from './CaseSubtasks';
import { isOwnCase } from './isOwnCase';
import { ParentLine } from './ParentLine';
import { RelatedResponses } from './RelatedResponses';
import { useCaseSwitches } from './useCaseSwitches';
import { useDepartment } from './useDepartment';
import { UnsavedText } from './UnsavedText';
import { useSearchGate } from './useSearchGate';

/** What is known of a case, and all that can be done about it. */
export function CaseInfo({ record }: { readonly record: KeptTask }) {
  const { formatMessage } = useIntl();
  const { failure, task } = record;
  // As long as no service teams are known for the user, no case counts as foreign and the case is
  // shown. Only somebody with teams can get the notice instead.
  const isForeign = useAppSelector(
    (state) =>
      task !== undefined &&
      caseMgmtSelectors.selectMyServiceTeams(state).length > 0 &&
      !isOwnCase(state, task),
  );
  // After a failure this stays empty, because CaseFailure gives the reason above it. A task that
  // is still at hand is shown in spite of a failure.
  if (!task) return failure ? null : <Loader size="large" />;
  if (isForeign) {
    return (
      <div className={styles.notice}>
        <NoticeMessage
          header={formatMessage({ id: 'label.task_not_match_criteria' })}
          content={formatMessage({ id: 'label.other_team_description' })}
        />
        <UnsavedText taskId={task.id} />
      </div>
    );
  }
  // A component of its own, so that its hooks run only once there is a task to give them.
  return <OwnCaseInfo task={task} record={record} />;
}

interface OwnCaseInfoProps {
  readonly task: Task;
  readonly record: KeptTask;
}

/**
 * Search and order are imported dynamically, and their hooks may have no module to give yet. Both
 * are therefore checked before they are rendered.
 */
const useLateSearch = lateModule(() => import('../search/CaseSearch'));
const useLateOrder = lateModule(() => import('./CaseOrder'));

function OwnCaseInfo({ task, record: { isThere, tryAgain } }: OwnCaseInfoProps) {
  const { formatMessage, locale } = useIntl();
  const switches = useCaseSwitches();
  const department = useDepartment(task.service_department?.id);
  // A case without an entry in cardsState counts as idle.
  const isActing = useAppSelector(({ cases }) => Boolean(cases.cardsState[task.id]?.isDoingAction));
  const gate = useSearchGate(task, tryAgain);
  // The search is asked for once the gate holds one. Its key below is the number of openings, so
  // each opening starts with fresh state.
  const late = useLateSearch(gate.search !== undefined);
  // The parts above the footer get both reasons as one. The footer gets them apart: acting shows
  // progress on the pressed button, while waiting disables them all.
  const isBusy = isActing || !isThere;

  const { id, owner, status, type } = task;
  const isPurchase = type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;
  // A purchase request whose cart is missing or has no items shows no order, and the module for it
  // isn't asked for.
  const hasOrder = isPurchase && switches.hasServiceRequests && Boolean(task.cart?.items?.length);
  const order = useLateOrder(hasOrder);
  // An open subtask qualifies with any of the high-level types, an open case without a parent only
  // with one of CASE_TASK_TYPES. Once resolved, neither does. Where this is false there is no
  // search button, and another team can be chosen without passing the gate.
  const isSearchable =
    SEARCHED_STATUSES.includes(status) &&
    SEARCHED_TYPES[task.parent ? 'below' : 'top'].includes(type);
  // Without responses this is an empty object, so the length check below hides the section.
  const responses = task.related_responses?.responses ?? {};
  return (
    <div className={styles.info}>
      {task.parent && task.parent_info && <ParentLine parent={task.parent_info} owner={owner} />}
      {switches.hasServiceRequests && (
        <CaseFacts task={task}>
          {isSearchable && (
            <span className={styles.search}>
              {gate.isRequired && formatMessage({ id: 'message.tellwyn_search_condition' })}
              <Button
                basic
                size="small"
                icon="search"
                aria-haspopup="dialog"
                onClick={gate.openSearch}
              >
                {formatMessage({ id: 'label.tellwyn_search' })}
              </Button>
            </span>
          )}
        </CaseFacts>
      )}
      {hasOrder && order && <order.CaseOrder key={id} task={task} />}
      <CasePlace
        task={task}
        isBusy={isBusy}
        onTeamOpen={(open) => (isSearchable ? gate.pass('REASSIGN_SERVICE_TEAM', open) : open())}
      />
      <p className={styles.dates}>
        <span>
          {withLabel(
            formatMessage({ id: 'label.last_updated' }),
            writeMoment(task.sys_date_updated, locale),
          )}
        </span>
        {task.assigned_date && (
          <span>
            {withLabel(
              formatMessage({ id: 'label.assigned' }),
              writeMoment(task.assigned_date, locale),
            )}
          </span>
        )}
      </p>
      <CaseFields task={task} department={department} isBusy={isBusy} />
      <CaseNotes task={task} isBusy={isBusy} />
      {switches.hasServiceRequests && !task.parent && (
        <CaseSubtasks task={task} department={department} />
      )}
      {switches.hasSearchResponses && Object.keys(responses).length > 0 && (
        <RelatedResponses responses={responses} />
      )}
      <CaseFooter
        task={task}
        isBusy={isActing}
        isWaiting={!isThere}
        onResolve={(resolve) => gate.pass('RESOLVE_TASK', resolve)}
      />
      {late && (
        <late.CaseSearch
          key={gate.openings}
          task={task}
          search={gate.search}
          onClose={gate.close}
          onComplete={gate.complete}
        />
      )}
    </div>
  );
}

/** For which cases agents can search answers: for subtasks, and for those that stand alone. */
const SEARCHED_STATUSES: readonly unknown[] = [TASK_STATUSES.OPEN, TASK_STATUSES.ASSIGNED];
/**
 * The key follows from task.parent: "below" for a subtask, "top" for a case without a parent.
 */
const SEARCHED_TYPES: Readonly<Record<'below' | 'top', readonly unknown[]>> = {
  below: Object.values(HIGH_LEVEL_TASK_TYPES),
  top: Object.values(CASE_TASK_TYPES),
};
