import { NO_CASES_FILTER, type CasesFilterState, type PickedStatus } from '../casesFilterState';
import { CASE_FILTER_VALUES, CASE_STATE_FILTER_OPTIONS } from '../caseFilterTables';

const { ALL, ALL_SUBSTATES, DATE_CREATED, LAST_UPDATED } = CASE_FILTER_VALUES;

/**
 * What is chosen in the filter of cases, as the list keeps it. Which options are ticked and which of them have something
 * to choose below follows from it.
 */
export interface CaseFilterSelections extends CasesFilterState {
  readonly state: Readonly<Record<string, PickedStatus>>;
}

const EVERY_SUBSTATE = { substateRadio: ALL, substates: [ALL_SUBSTATES] };

/** Open cases of everybody. */
export const FIRST_SELECTIONS: CaseFilterSelections = {
  ...NO_CASES_FILTER,
  state: Object.fromEntries(
    CASE_STATE_FILTER_OPTIONS.map((option) => [
      option.value,
      { text: option.text, value: 'checked' in option },
    ]),
  ),
};

/** Ticks a status or not; its substates begin anew. */
export function tickStatus(
  { state }: CaseFilterSelections,
  status: string,
  value: boolean,
): Pick<CaseFilterSelections, 'state'> {
  return changeStatus(state, status, { value, ...EVERY_SUBSTATE });
}

export function changeStatus(
  state: CaseFilterSelections['state'],
  status: string,
  fields: Partial<PickedStatus>,
): Pick<CaseFilterSelections, 'state'> {
  return { state: { ...state, [status]: { value: false, ...state[status], ...fields } } };
}

/** "All" stands alone: whoever adds a substate means that one, and whoever adds "all" means every one. */
export function chooseSubstates(
  before: readonly string[],
  next: readonly string[],
): readonly string[] {
  const others = next.filter((label) => label !== ALL_SUBSTATES);
  const isAllMeant = next.includes(ALL_SUBSTATES) && !before.includes(ALL_SUBSTATES);
  return isAllMeant || others.length === 0 ? [ALL_SUBSTATES] : others;
}

/** Another team has other agents, requesters, places and substates. The rest is the person's own way to look at a list. */
export function forgetTeam(selections: CaseFilterSelections): CaseFilterSelections {
  return {
    ...selections,
    taskType: ALL,
    assignedTo: ALL,
    requestedBy: ALL,
    location: ALL,
    state: Object.fromEntries(
      Object.entries(selections.state).map(([status, choice]) => [
        status,
        { ...choice, ...EVERY_SUBSTATE },
      ]),
    ),
  };
}

/** The option that is ticked: a choice made below an option belongs to it. */
export function findOption(
  choice: CasesFilterState[keyof CasesFilterState],
  optionWithChoice: string,
): string {
  if (typeof choice === 'string') return choice || ALL;
  return optionWithChoice;
}

const DATES: readonly unknown[] = [undefined, LAST_UPDATED, DATE_CREATED];

export function isSortedByTime({ sortBy }: CaseFilterSelections): boolean {
  return DATES.includes(sortBy ? sortBy.type : undefined);
}
