import { createContext } from 'react';
import { PlatformDetector } from '#/backend/shells/PlatformDetector';

/** Where the page runs doesn't change while it is there. */
export const PlatformContext = createContext(new PlatformDetector());
