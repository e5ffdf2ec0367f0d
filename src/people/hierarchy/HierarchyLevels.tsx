import { Fragment, type ReactNode } from 'react';
import { HierarchyLevel } from './HierarchyLevel';
import type { HierarchyChoice } from './useHierarchySelect';

interface HierarchyLevelsProps {
  readonly choice: HierarchyChoice;
  /** Draws something around each field. */
  readonly renderDecoratedDropdown?: (field: ReactNode) => ReactNode;
}

/** One field for each level that is chosen, and one for the next. */
export function HierarchyLevels({
  choice,
  renderDecoratedDropdown = (field) => field,
}: HierarchyLevelsProps) {
  const { tree, nodes, path } = choice;
  const parents = [null, ...path.filter((id) => !nodes[id]?.isLeaf)];
  return parents.map((parentID, level) => (
    <Fragment key={parentID}>
      {renderDecoratedDropdown(
        <HierarchyLevel
          tree={tree}
          parentID={parentID}
          value={path[level]}
          onPick={(id) => choice.pick(level, id)}
          onClear={choice.isForced(level) ? undefined : () => choice.clear(level)}
        />,
      )}
    </Fragment>
  ));
}
