import { workflowScratchThunks } from './workflowScratchCommands';
import { workflowStartThunks } from './workflowStartCommands';
import { workflowTaskThunks } from './workflowTaskCommands';

/** What guided workflows ask of the server. Each command rejects with the failure. */
export const workflowThunks = {
  ...workflowStartThunks,
  ...workflowTaskThunks,
  ...workflowScratchThunks,
};
