import { ACTION_TYPES } from '#/core/actionTypes';
import type { User } from '#/core/users/records';

/** How long signed links to files live, in seconds. */
export interface SignedUrlConfig {
  readonly enabled: boolean;
  readonly sign_buffer_duration: number | null;
  readonly sign_duration: number | null;
}

/** What the server tells a page that starts for a signed-in person, less the person and their settings. */
export interface BootstrapData {
  readonly analytics_enabled?: boolean;
  readonly employee_onboarded?: boolean;
  readonly environment?: string | null;
  readonly menu_customizations?: Readonly<Record<string, string>> | null;
  readonly multi_language_support_enabled?: boolean;
  readonly rollbar_enabled?: boolean;
  readonly s3_signed_url_cfg?: Partial<SignedUrlConfig> | null;
  /** Id of the virtual agent's user. */
  readonly virtual_assistant?: number | null;
  /** The onboarding workflow of somebody who works here already. */
  readonly workflow_id?: string | null;
}

export const appBootstrapActions = {
  appBootstrapStart: () => ({ type: ACTION_TYPES.APP_BOOTSTRAP_START }),
  appBootstrapSuccess: (bootstrapData: BootstrapData, me: User) => ({
    type: ACTION_TYPES.APP_BOOTSTRAP_SUCCESS,
    bootstrapData,
    me,
  }),
  appBootstrapFail: (error: string) => ({ type: ACTION_TYPES.APP_BOOTSTRAP_FAIL, error }),
  helloActionsStart: () => ({ type: ACTION_TYPES.APP_HELLO_ACTIONS_START }),
  helloActionsEnd: () => ({ type: ACTION_TYPES.APP_HELLO_ACTIONS_END }),
};
