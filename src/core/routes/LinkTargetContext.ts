import { createContext } from 'react';

/** Where links open: "_blank" around a table out of which people are choosing, whose ticks would be lost with the page. */
export const LinkTargetContext = createContext<string | undefined>(undefined);
