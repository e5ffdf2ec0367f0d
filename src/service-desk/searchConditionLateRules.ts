import { caseMgmtReducer, changePart, type CaseMgmtState } from './caseMgmtState';
import type { TellwynSearchCondition } from './records';
import type { tellwynSearchConditionActions } from './searchConditionActions';

type Conditions = CaseMgmtState['tellwynSearchConditions'];

const change = (state: CaseMgmtState, fields: Partial<Conditions>) =>
  changePart(state, 'tellwynSearchConditions', fields);

caseMgmtReducer.add<typeof tellwynSearchConditionActions>({
  CREATE_TELLWYN_SEARCH_CONDITION_START: (state) => change(state, { isAddingNew: true }),
  CREATE_TELLWYN_SEARCH_CONDITION_ERROR: (state) => change(state, { isAddingNew: false }),
  CREATE_TELLWYN_SEARCH_CONDITION_SUCCESS: (state, { condition, prepend }) => {
    const { list } = state.tellwynSearchConditions;
    const moved = list.map((other) => ({
      ...other,
      order_of_execution: other.order_of_execution + 1,
    }));
    return change(state, {
      isAddingNew: false,
      list: prepend ? [condition, ...moved] : [...list, condition],
    });
  },

  LOAD_TELLWYN_SEARCH_CONDITIONS_START: (state) => change(state, { isLoading: true }),
  LOAD_TELLWYN_SEARCH_CONDITIONS_ERROR: (state) => change(state, { isLoading: false }),
  LOAD_TELLWYN_SEARCH_CONDITIONS_SUCCESS: (state, { results, serviceDepartmentEID }) =>
    change(state, { isLoading: false, list: results, serviceDepartmentEID }),

  UPDATE_TELLWYN_SEARCH_CONDITION_START: (state) => change(state, { isUpdating: true }),
  UPDATE_TELLWYN_SEARCH_CONDITION_ERROR: (state) => change(state, { isUpdating: false }),
  UPDATE_TELLWYN_SEARCH_CONDITION_SUCCESS: replaceCondition,
  TOGGLE_TELLWYN_SEARCH_CONDITION_SUCCESS: replaceCondition,

  SWAP_TELLWYN_SEARCH_CONDITIONS_SUCCESS: (state, { eid1, eid2 }) => {
    const { list } = state.tellwynSearchConditions;
    return change(state, { list: swap(list, eid1, eid2) });
  },
});

function replaceCondition(
  state: CaseMgmtState,
  { condition }: { readonly condition: TellwynSearchCondition },
): CaseMgmtState {
  const { list } = state.tellwynSearchConditions;
  return change(state, {
    isUpdating: false,
    list: list.map((other) => (other.eid === condition.eid ? condition : other)),
  });
}

/** The two trade places; each place keeps its number in the order. */
function swap(list: readonly TellwynSearchCondition[], eid1: string, eid2: string) {
  const places = [eid1, eid2].map((wanted) => list.findLastIndex(({ eid }) => eid === wanted));
  const [first, second] = places.map((place) => list[place]);
  if (!first || !second) return list;
  return list.map((condition, place) => {
    const other = place === places[0] ? second : place === places[1] ? first : undefined;
    return other ? { ...other, order_of_execution: condition.order_of_execution } : condition;
  });
}
