import { audienceThunks } from './audienceCommands';
import { departmentThunks } from './departmentCommands';
import { deskLookupThunks } from './deskLookupCommands';
import { substateThunks } from './substateCommands';
import { teamThunks } from './teamCommands';
import { teamContextThunks } from './teamContextCommands';
import { teamLocationThunks } from './teamLocationCommands';
import { teamMemberThunks } from './teamMemberCommands';

/** Everything that reads and changes the service desk on the server. Pages of cases import the parts that they need. */
export const caseMgmtThunks = {
  ...teamContextThunks,
  ...deskLookupThunks,
  ...audienceThunks,
  ...departmentThunks,
  ...teamThunks,
  ...teamMemberThunks,
  ...teamLocationThunks,
  ...substateThunks,
};
