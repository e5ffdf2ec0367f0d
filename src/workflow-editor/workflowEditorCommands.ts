import { chainThunks } from './chainCommands';
import { conditionThunks } from './conditionCommands';
import { taskThunks } from './taskCommands';

/** All that the editor of one workflow does. */
export const workflowEditorThunks = { ...chainThunks, ...taskThunks, ...conditionThunks };
