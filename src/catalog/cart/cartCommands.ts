import { cartItemThunks } from './cartItemCommands';
import { cartLoadThunks } from './cartLoadCommands';
import { orderThunks } from './orderCommands';

/** All that people do with their cart. Workflows fill it with `cartFillThunks`; cases show theirs with `taskCartThunks`. */
export const cartThunks = { ...cartLoadThunks, ...cartItemThunks, ...orderThunks };
