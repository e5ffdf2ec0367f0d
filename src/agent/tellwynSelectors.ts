import type { RootState } from '#/core/store/rootState';

/** Whoever has this id in a conversation is the virtual agent. */
export const getTellwynID = (state: RootState) => state.tellwyn.tellwynID;
