import { createContext, useContext } from 'react';
import { PlatformDetector } from '#/backend/shells/PlatformDetector';

/** Where the page runs doesn't change while it is there. */
export const PlatformContext = createContext(new PlatformDetector());

/** There the page has no address that people know, and signs them on in a window of the shell. */
export function useIsInShell(): boolean {
  const { type } = useContext(PlatformContext);
  return type === 'mobile shell' || type === 'desktop shell';
}
