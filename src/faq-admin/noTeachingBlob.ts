import { NO_ACCESS_BLOB } from '#/workflow/noAccessBlob';
import type { FrontendBlob } from '#/workflow/records';
import { sayTexts } from '#/workflow/sayTexts';

const [agent, ...others] = NO_ACCESS_BLOB.blocks ?? [];

/** Stands in for a workflow that teaches the agent, for whoever may not do that. */
export const NO_TEACHING_BLOB: FrontendBlob = {
  ...NO_ACCESS_BLOB,
  blocks: [
    { ...agent!, ...sayTexts('ui.workflow.oops', 'ui.workflow.no_right', 'ui.workflow.ask_admin') },
    ...others,
  ],
};
