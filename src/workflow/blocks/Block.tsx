import { Boundaries } from '#/ui/boundary/Boundaries';
import { ErrorFallback, type ErrorFallbackProps } from '#/ui/boundary/ErrorFallback';
import type { WorkflowBlock } from '../records';
import { findBlockView } from './blockFamilies';
import { useHold } from './WorkflowStep';

/** Draws one block of a task whose views are loaded. A block that fails leaves the others alone; an unknown one isn't drawn. */
export function Block({ block }: { readonly block: WorkflowBlock }) {
  const view = findBlockView(block);
  if (!view) return null;
  return (
    <Boundaries ErrorComponent={view.isActing ? FailedActingBlock : ErrorFallback}>
      <view.View block={block} />
    </Boundaries>
  );
}

/** Next would pass by the work that the block was there for. */
function FailedActingBlock(props: ErrorFallbackProps) {
  useHold('closed');
  return <ErrorFallback {...props} />;
}
