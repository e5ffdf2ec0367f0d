import type * as TABLE from './actionTypeTable';

/** Every kind of state change. Producers and reducers name the key; nobody writes a type as text. */
export * as ACTION_TYPES from './actionTypeTable';

type Table = typeof TABLE;
export type ActionKey = keyof Table;

type ActionIn<Creators> = {
  [Name in keyof Creators]: Creators[Name] extends (...args: never[]) => infer Action
    ? Action
    : never;
}[keyof Creators];

/** The action of a key, among those that a table of creators builds. Join several tables with a bar. */
export type ActionFor<Creators, Key extends ActionKey> = Extract<
  Creators extends unknown ? ActionIn<Creators> : never,
  { readonly type: Table[Key] }
>;

type RenamedKey = { [Key in ActionKey]: Table[Key] extends Key ? never : Key }[ActionKey];

/** The few types that differ from their key. */
const RENAMED: { readonly [Key in RenamedKey]: Table[Key] } = {
  ANON_RESET_PASSWORD_VALIDATE_CODE_START: 'RESET_PASSWORD_VALIDATE_CODE_START',
  ANON_RESET_PASSWORD_VALIDATE_CODE_SUCCESS: 'RESET_PASSWORD_VALIDATE_CODE_SUCCESS',
  ANON_RESET_PASSWORD_VALIDATE_CODE_FAIL: 'RESET_PASSWORD_VALIDATE_CODE_FAIL',
  ANSWER_SURVEY_ON_CARD: 'ANSWER_SURVEY_ON_SURVEY_CARD',
  DELETE_SERVICE_DEPARTMENT_FAIL: 'DELETE_SERVICE_DEPARTMENT_FAIl',
};

/** The type behind a key that is known only at run time. The whole table would be loaded for it otherwise. */
export function getActionType(key: string): string {
  return Object.hasOwn(RENAMED, key) ? RENAMED[key as RenamedKey] : key;
}
