import { tableReducer } from '#/core/store/tableReducer';
import type { TenantLabel } from '#/core/tenant/records';
import type { EditedTask } from '../records';

/** Where the texts of a workflow's tasks are translated. */
export interface WfIntlState {
  /** Where the text stands in the task. */
  readonly editorActiveBlobPathKey: readonly (string | number)[] | null;
  /** What is typed, by language. */
  readonly editorActiveFormTranslations: Readonly<Record<string, string>>;
  /** What is being translated: a key, or a text that has none. */
  readonly editorActiveKey: string | null;
  /** Its texts, one for each language. */
  readonly editorActiveKeyIntlResults: readonly TenantLabel[];
  readonly editorActiveProposedKey: string | null;
  readonly editorIntlKeyIsLoading: boolean;
  readonly editorIsKeyEditorOpen: boolean;
  readonly editorIsSavigTranslations: boolean;
  readonly editorSelectedTask: string | null;
  readonly editorTaskError: unknown;
  readonly editorTaskIsLoading: boolean;
  /** By id. */
  readonly editorTasks: Readonly<Record<string, EditedTask>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly wfIntl: WfIntlState;
  }
}

const INITIAL: WfIntlState = {
  editorActiveBlobPathKey: null,
  editorActiveFormTranslations: {},
  editorActiveKey: null,
  editorActiveKeyIntlResults: [],
  editorActiveProposedKey: null,
  editorIntlKeyIsLoading: false,
  editorIsKeyEditorOpen: false,
  editorIsSavigTranslations: false,
  editorSelectedTask: null,
  editorTaskError: '',
  editorTaskIsLoading: false,
  editorTasks: {},
};

export const wfIntlReducer = tableReducer<WfIntlState>(INITIAL, {});
