/*
 * Hands the block being drawn down to the parts inside it, without a prop at each level.
 */
import { createContext, useContext } from 'react';
import type { WorkflowBlock } from '../records';

export const BlockContext = createContext<WorkflowBlock | undefined>(undefined);

/** The block that is being drawn. */
export function useBlock(): WorkflowBlock {
  const block = useContext(BlockContext);
  // The default is undefined, so a missing provider shows at once.
  if (!block) throw new Error('A part of a block stands outside of one.');
  return block;
}
