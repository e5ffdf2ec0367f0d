import { createContext } from 'react';

export interface FoldState {
  readonly isOpen: boolean;
  readonly setOpen: (isOpen: boolean) => void;
}

export interface AdminStructureState {
  /** The drawer that is shown, by its key; the last one that came. */
  readonly drawer: string | null;
  readonly setDrawer: (change: (current: string | null) => string | null) => void;
  /** Where the drawer's content is drawn. */
  readonly drawerHost: HTMLElement | null;
  /** The page is as narrow as a phone. Unset outside a frame, like the next. */
  readonly isSizeMedium?: boolean;
  /** The navigation: folded away at first on a narrow page, always open on a wide one. */
  readonly menuNav?: FoldState;
}

/** What the frame of the administration pages shares with everything inside it. */
export const AdminStructureContext = createContext<AdminStructureState>({
  drawer: null,
  setDrawer: () => undefined,
  drawerHost: null,
});
