import { approvalThunks } from './approvalCommands';
import { caseChangeThunks } from './caseChangeCommands';
import { caseFeedThunks } from './caseFeedCommands';
import { caseLookupThunks } from './caseLookupCommands';
import { proposalThunks } from './proposalCommands';
import { caseSubscriberThunks } from './subscriberCommands';
import { teachThunks } from './teachCommands';

/** Everything that reads and changes cases and approvals on the server. Import the part that you need. */
export const caseThunks = {
  ...caseFeedThunks,
  ...caseLookupThunks,
  ...caseChangeThunks,
  ...approvalThunks,
  ...proposalThunks,
  ...caseSubscriberThunks,
  ...teachThunks,
};
