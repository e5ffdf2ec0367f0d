import { performanceThunks } from './performanceCommands';
import { placementThunks } from './placementCommands';
import { recipientGroupThunks } from './recipientGroupCommands';
import { scheduleThunks } from './scheduleCommands';
import { templateThunks } from './templateCommands';

/** Everything that the console of onboarding asks of the server. A command rejects with its failure. */
export const onboardActivityThunks = {
  ...performanceThunks,
  ...scheduleThunks,
  ...placementThunks,
  ...recipientGroupThunks,
  ...templateThunks,
};
