import { activeSessionThunks } from './activeSessionCommands';
import { impersonateUser } from './impersonateUser';
import { profileThunks } from './profileCommands';
import { signInThunks } from './signInCommands';

/** Who is signed in, in whose name, and where else. */
export const sessionThunks = {
  ...signInThunks,
  ...profileThunks,
  ...activeSessionThunks,
  impersonateUser,
};
