/*
 * Shows who asked, which team and agent have the case, and where it belongs, and sends each choice
 * as a command of its own. The case's status and type decide which rows appear and which can be
 * changed: a row that mustn't be changed gets undefined instead of a handler. Opening the choice
 * of teams first goes through onTeamOpen, so the parent can hold it back.
 */
import { useAppDispatch } from '#/core/store/hooks';
import { HIGH_LEVEL_TASK_TYPES, TASK_STATUSES, type Task } from '../records';
import { AgentRow } from './AgentRow';
import styles from './CaseDetail.module.css';
import { caseDetailThunks } from './caseDetailCommands';
import { LocationRow } from './LocationRow';
import { RequesterRow } from './RequesterRow';
import { TeamRow } from './TeamRow';
import { useCaseSwitches } from './useCaseSwitches';

interface CasePlaceProps {
  readonly task: Task;
  readonly isBusy: boolean;
  /** Runs before another team can be chosen, and may keep that from happening. */
  readonly onTeamOpen: (open: () => void) => void;
}

/** Whom a case concerns, and where it belongs. What is chosen here is saved at once. */
export function CasePlace({ task, isBusy, onTeamOpen }: CasePlaceProps) {
  // The handlers below don't wait for their commands or look at the results. The rows show what
  // the task says.
  const dispatch = useAppDispatch();
  const { hasLocations } = useCaseSwitches();
  const { id, owner, status, type } = task;
  // Takes the change handlers from requester, team and location, but leaves the rows in sight.
  const isClosed = status === TASK_STATUSES.CLOSED;
  // Hides requester, team and agent together. The location doesn't depend on it.
  const isGone = GONE.includes(status);
  // The requester of a purchase request is fixed in any status, while its team can still be
  // changed until the case is closed.
  const isPurchase = type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;
  // Set by the department, so a case without one shows no location.
  const preference = task.service_department?.loc_display_preference;
  // Three things are needed: the switch for locations, a preference, and one other than 'none'.
  // With the switch on and 'none' chosen, the row stays away just as it does without a preference.
  const hasPlace = hasLocations && preference && preference !== 'none';
  return (
    <div className={styles.rows}>
      {!isGone && (
        <>
          <RequesterRow
            author={task.author}
            onChange={
              isPurchase || isClosed
                ? undefined
                : ({ userID }) => void dispatch(caseDetailThunks.changeAuthor(id, userID))
            }
          />
          <TeamRow
            name={task.service_team?.name}
            isBusy={isBusy}
            onOpen={onTeamOpen}
            onChange={
              isClosed
                ? undefined
                : (teamId) => void dispatch(caseDetailThunks.changeTeam(id, teamId))
            }
          />
          <AgentRow
            owner={owner}
            teamId={task.service_team?.id}
            isResolved={status === TASK_STATUSES.RESOLVED}
            onAssign={(userId, teamId) =>
              void dispatch(caseDetailThunks.assign(id, userId, teamId))
            }
          />
        </>
      )}
      {hasPlace && (
        <LocationRow
          locationId={task.location}
          name={task.location_name}
          ancestry={task.location_ancestry}
          preference={preference}
          onChange={
            isClosed
              ? undefined
              : (locationId) => void dispatch(caseDetailThunks.changeLocation(id, locationId))
          }
        />
      )}
    </div>
  );
}

/** Nobody works on these. */
const GONE: readonly unknown[] = [
  TASK_STATUSES.CANCELLED_BY_AGENT,
  TASK_STATUSES.CANCELLED_BY_USER,
  TASK_STATUSES.DISCARDED,
];
