import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { FormAction } from './formActions';
import { createFormRecord, type FormRecord } from './formRecord';
import { reduceForm } from './reduceForm';

declare module '#/core/store/rootState' {
  interface RootState {
    readonly form: FormsState;
  }
}

/** Every form by its name. */
export type FormsState = Readonly<Record<string, FormRecord>>;

const CREATING_TYPES: readonly FormAction['type'][] = [
  'form/initialize',
  'form/change',
  'form/insertItem',
];

export const formReducer: Reducer<FormsState> = (state = {}, action) => {
  if (!isFormAction(action)) return state;
  const old = state[action.form];
  // A late answer, or a field that loses the focus by going, doesn't bring a form back.
  if (!old && !CREATING_TYPES.includes(action.type)) return state;
  if (action.type === 'form/destroy') {
    const { [action.form]: _destroyed, ...others } = state;
    return others;
  }
  const next = reduceForm(old ?? createFormRecord(), action);
  return next === old ? state : { ...state, [action.form]: next };
};

/** For whoever has to follow what happens in forms, as the workflow editor does. */
function isFormAction(action: UnknownAction): action is FormAction {
  return typeof action.type === 'string' && action.type.startsWith('form/');
}
