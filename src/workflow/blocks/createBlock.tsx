import { useMemo, type ComponentType } from 'react';
import type { WorkflowBlock } from '../records';
import { BlockContext } from './BlockContext';
import { readAttributes, type BlockAttributes, type BlockDefinition } from './blockSchema';

/** What the view of a block gets: the attributes of its definition, and who it is. */
export type BlockProps<Definition extends BlockDefinition> = BlockAttributes<
  Definition['blobAttributes']
> & {
  /** Names the block's field in the form. */
  readonly id: string;
  readonly template: string;
  readonly type: string;
  /** The block as it came, for the few views that hand on more than their definition names. */
  readonly record: WorkflowBlock;
};

/** A view of the registry. */
export interface BlockView {
  readonly View: ComponentType<{ readonly block: WorkflowBlock }>;
  /** Whether Next would skip work if this view can't be drawn. */
  readonly isActing: boolean;
}

/**
 * Makes a view of the registry out of a definition and its component. "acts" marks a view with a hook of its own: should
 * it fail while drawing, nobody can go past it.
 */
export function createBlock<Definition extends BlockDefinition>(
  { blobAttributes }: Definition,
  Component: ComponentType<BlockProps<Definition>>,
  role?: 'acts',
): BlockView {
  function View({ block }: { readonly block: WorkflowBlock }) {
    const props = useMemo(() => {
      const { id, template, type } = block;
      const identity = { id: String(id), template, type, record: block };
      return { ...readAttributes(blobAttributes, block), ...identity } as BlockProps<Definition>;
    }, [block]);
    return (
      <BlockContext value={block}>
        <Component {...props} />
      </BlockContext>
    );
  }
  return { View, isActing: role === 'acts' };
}
