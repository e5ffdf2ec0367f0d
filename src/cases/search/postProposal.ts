import type { History } from 'history';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { proposalThunks, type ProposingMessage } from '../proposalCommands';
import { CASE_TASK_TYPES, HIGH_LEVEL_TASK_TYPES, type Task } from '../records';
import { keepTeam } from '../taskPath';

export interface ProposalChoice {
  /** The case itself becomes what is proposed; else a subtask does. */
  readonly isUpdate: boolean;
  /** The person who asked reads what the virtual agent has said. */
  readonly isCopied: boolean;
}

interface Proposal {
  readonly task: Task;
  readonly message: ProposingMessage;
  readonly choice: ProposalChoice;
  /** For what was searched. */
  readonly words: string;
  readonly history: History;
  readonly onComplete: () => Promise<void>;
}

const REQUESTS: readonly unknown[] = [
  CASE_TASK_TYPES.SERVICE_REQUEST,
  CASE_TASK_TYPES.SNOW_SERVICE_REQUEST,
];

/** For these a subtask is offered first. */
export const isRequest = ({ type }: Task) => REQUESTS.includes(type);

export const beginsWithSubtask = (task: Task) =>
  isRequest(task) || task.type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;

/** Makes of a case what was proposed, and leads to the result. The search counts as made in any case. */
export function postProposal(proposal: Proposal): Command<Promise<void>> {
  return async (dispatch) => {
    const { choice, history, message, onComplete, task, words } = proposal;
    const { location: start } = history;
    const { isCopied, isUpdate } = choice;
    const command = isUpdate
      ? proposalThunks.updateCaseFromTellwynSearch(task, message, isCopied)
      : proposalThunks.createNewCaseFromTellwynSearch(task, message, isCopied, words);
    // People hear of a failure from the client.
    const result = await dispatch(command).catch(passOver);
    await onComplete();
    // Whoever has gone on to something else meanwhile stays there, with the team of the list there.
    if (history.location !== start) return;
    const { service_team: team } = result ?? {};
    if (team) dispatch(caseMgmtActions.selectServiceTeam(team.id));
    const caseID = isUpdate ? task.id : (result?.id ?? task.id);
    const path = appRoutes.genPath('app.casesFeed.detail', { caseID });
    history.push(keepTeam(path, { team: team && String(team.id) }));
  };
}
