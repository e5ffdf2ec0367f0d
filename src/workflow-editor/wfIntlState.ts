import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** Where the texts of a workflow's tasks are translated. */
export interface WfIntlState {
  /** Where the text stands in the task. */
  readonly editorActiveBlobPathKey: readonly (string | number)[] | null;
  /** What is typed, by language. */
  readonly editorActiveFormTranslations: Readonly<Record<string, string>>;
  readonly editorActiveKey: string | null;
  readonly editorActiveKeyIntlResults: readonly UnknownRecord[];
  readonly editorActiveProposedKey: string | null;
  readonly editorIntlKeyIsLoading: boolean;
  readonly editorIsKeyEditorOpen: boolean;
  readonly editorIsSavigTranslations: boolean;
  readonly editorSelectedTask: string | number | null;
  readonly editorTaskError: unknown;
  readonly editorTaskIsLoading: boolean;
  /** By id. */
  readonly editorTasks: Readonly<Record<string, UnknownRecord>>;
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
