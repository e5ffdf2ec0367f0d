import { userAssignmentThunks } from './userAssignmentCommands';
import { userChangeThunks } from './userChangeCommands';
import { userLoadThunks } from './userLoadCommands';
import { userSearchThunks } from './userSearchCommands';
import { userTableThunks } from './userTableCommands';

/** Everything that reads and changes people on the server. A command rejects with its failure. */
export const usersThunks = {
  ...userLoadThunks,
  ...userSearchThunks,
  ...userAssignmentThunks,
  ...userChangeThunks,
  ...userTableThunks,
};
