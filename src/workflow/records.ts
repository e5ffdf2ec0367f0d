import type { UnknownRecord } from '#/core/entities/entityRecords';

/** The form in the store that holds the answers of the current task. */
export const WORKFLOW_FORM = 'Form01';

/** Where a field gets its first value, and where it goes: `attributes['2'].attribute_value`. */
export interface InputValue {
  readonly map?: string;
  /** Stands in while the attribute is empty. */
  readonly value?: unknown;
  /** A second attribute to begin with. */
  readonly mapDefault?: string;
}

/** One thing that a task draws: a text, a field, a choice ... Its other fields depend on the template. */
export interface WorkflowBlock {
  readonly id: number | string;
  readonly template: string;
  readonly type: string;
  readonly [property: string]: unknown;
}

/** The frame around the blocks. */
export interface WorkflowNav {
  readonly background?: UnknownRecord & { readonly hide?: boolean };
  readonly quarvelLogo?: boolean;
  readonly footer?: { readonly hide?: boolean; readonly next?: string; readonly skip?: string };
  readonly progress?: unknown;
  readonly toolbar?: {
    readonly hide?: boolean;
    readonly next?: string;
    readonly prev?: string;
    readonly title?: string;
  };
}

/** What one task shows. */
export interface FrontendBlob {
  readonly blocks: readonly WorkflowBlock[];
  readonly nav: WorkflowNav;
  /** Laid over the blob, place by place, for people with that language. */
  readonly intl?: Readonly<
    Record<string, { readonly blocks?: readonly UnknownRecord[]; readonly nav?: WorkflowNav }>
  >;
}

/** One piece of a task's data. */
export interface WorkflowAttribute {
  readonly name?: string;
  readonly label?: string;
  readonly attribute_value?: unknown;
}

/** By number; the server may send a list as well. */
export type WorkflowAttributes = Readonly<Record<string, WorkflowAttribute>>;

export interface WorkflowTask {
  readonly id: number;
  readonly name?: string;
  readonly attributes?: WorkflowAttributes;
  readonly frontend_blob: FrontendBlob;
  readonly frontend_intl?: Readonly<Record<string, string>> | null;
}

/** One run of a workflow, as the server keeps it. */
export interface WorkflowRequest {
  readonly id: number;
  readonly owner?: number | null;
  readonly assigned_to: number | null;
  /** Whom it is about. */
  readonly requested_for?: number | null;
  readonly starting_workflow?: number;
  readonly current_workflow: number | null;
  readonly current_workflow_name?: string;
  /** Null when all is done. */
  readonly current_workflowtask: WorkflowTask | null;
  /** What this client hands on to later tasks. */
  readonly frontend_scratch?: UnknownRecord | null;
  /** What the server's steps hand on to later tasks. */
  readonly backend_scratch?: UnknownRecord | null;
  readonly other_info?: { readonly history?: readonly (readonly unknown[])[] | null } | null;
  readonly state?: string;
  readonly max_steps?: number;
  readonly steps_completed?: number;
}

/** The first page of an invitation: whoever answers it is signed in. */
export interface OnboardActivity {
  readonly id: number | string;
  readonly frontend_blob: FrontendBlob;
  readonly frontend_intl?: Readonly<Record<string, string>> | null;
  readonly attributes?: WorkflowAttributes;
  readonly methods?: unknown;
}

/** What went wrong with a call, as the task's blocks look for it. */
export interface WorkflowError {
  readonly messages: unknown;
  readonly status: number | '';
}

/** The workflows that the application starts by itself. Their ids differ from company to company. */
export const WORKFLOW_EIDS = {
  CONTACT_ME: '70e9d819-e0ac-404a-94f8-788091468d36',
  CREATE_FAQ: '1a1597c6-0022-491c-a749-21ca71a3f33b',
  CREATE_NEW_EMPLOYEE: '1753db17-e36d-41ac-9185-8cc9981c7dc6',
  DOWNLOAD_APP: 'a564df66-939f-4b1a-98f0-0dfb234f407d',
  EDIT_FAQ: 'aea680ac-b81a-498e-a084-778c3f830626',
  EXISTNG_EMPLOYEE: 'e3974bb8-c3bc-46a9-91ed-39db76afd4ac',
  TEACH_TELLWYN: '94257332-a04c-4a88-a00b-0a083961a2a1',
} as const;
