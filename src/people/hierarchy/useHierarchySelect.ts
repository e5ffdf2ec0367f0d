import { useEffect, useEffectEvent, useState, type SyntheticEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { hierarchyLevelThunks } from './hierarchyLevelCommands';
import type { HierarchyTree } from './hierarchyTrees';
import type { HierarchyTreeNode } from './records';
import { useHierarchyPath } from './useHierarchyPath';

export interface HierarchySelectOptions {
  readonly tree: HierarchyTree;
  /** What is chosen at first. Another id replaces the choice, `null` takes it away, and `undefined` changes nothing. */
  readonly defaultSelectedNodeID?: number | null;
  /** Leaves a single top node to be chosen by hand. */
  readonly noRootPreselect?: boolean;
  /** False where only the end of a branch will do: then single children are chosen by themselves. */
  readonly nonLeafNodeSelectEnabled?: boolean;
  /** Starts over after each choice, for lists to which places are added. */
  readonly clearAfterSelection?: boolean;
  /** Gets the chosen node, or `null` for none. Without an event the picker chose it by itself. */
  readonly onChange?: (node: HierarchyTreeNode | null, event?: SyntheticEvent) => void;
}

type Path = readonly number[];

interface Choice {
  /** The ids from the top down that the levels show. */
  readonly path: Path;
  /** Those that the owner has heard of, or gave. */
  readonly confirmed: Path;
  readonly isConfirmedByPerson: boolean;
  /** Something has been chosen before: from then on the top is left to the person. */
  readonly isTouched: boolean;
}

const UNTOUCHED: Choice = { path: [], confirmed: [], isConfirmedByPerson: false, isTouched: false };
const EMPTY: Choice = { ...UNTOUCHED, isTouched: true };

/** What a picker of places or departments has chosen, level by level. `HierarchyLevels` draws the levels. */
export function useHierarchySelect({
  tree,
  defaultSelectedNodeID,
  noRootPreselect = false,
  nonLeafNodeSelectEnabled = true,
  clearAfterSelection = false,
  onChange,
}: HierarchySelectOptions) {
  const nodes = useAppSelector(tree.selectNodes);
  const [choice, setChoice] = useState(UNTOUCHED);
  const isLoading = useDefault(tree, defaultSelectedNodeID, choice, setChoice);
  const { path } = choice;
  const last = nodes[path.at(-1) ?? 0];

  // What the owner holds stays theirs, also while it can't be loaded.
  const isTopOpen = !defaultSelectedNodeID && !choice.isTouched && !noRootPreselect;
  const isBranchOpen = !nonLeafNodeSelectEnabled && last !== undefined && !last.isLeaf;

  const confirm = (next: Path, node: HierarchyTreeNode | null, event?: SyntheticEvent) => {
    const isConfirmedByPerson = event !== undefined;
    setChoice(
      clearAfterSelection
        ? EMPTY
        : { path: next, confirmed: next, isConfirmedByPerson, isTouched: true },
    );
    onChange?.(node, event);
  };
  useOnlyNode(tree, isBranchOpen ? last.id : isTopOpen ? null : undefined, (node) =>
    confirm([...path, node.id], node),
  );

  return {
    tree,
    nodes,
    path,
    confirmed: choice.confirmed,
    /** The node that is chosen at first is on its way. */
    isLoading,
    /** It could not be loaded, and nobody has chosen another one. */
    isLost: Boolean(defaultSelectedNodeID) && !isLoading && !choice.isTouched,
    /** Whether the choice can be left as it stands. */
    isComplete: last !== undefined && (nonLeafNodeSelectEnabled || last.isLeaf === true),
    /** Chooses a node on a level, counted from the top; what was chosen below it is gone. */
    pick: (level: number, id: number) =>
      path[level] !== id &&
      setChoice({ ...choice, path: [...path.slice(0, level), id], isTouched: true }),
    clear: (level: number) => setChoice({ ...choice, path: path.slice(0, level) }),
    /** Whether `clear` would bring back the same node at once. */
    isForced: (level: number) =>
      !nonLeafNodeSelectEnabled && nodes[path[level - 1] ?? 0]?.children.length === 1,
    confirm: (event: SyntheticEvent) => confirm(path, last ?? null, event),
    /** Goes back to what the owner gave or heard of last, unless a person has confirmed a choice of their own. */
    reset: () => !choice.isConfirmedByPerson && setChoice({ ...choice, path: choice.confirmed }),
  };
}

export type HierarchyChoice = ReturnType<typeof useHierarchySelect>;

/** Takes over what the owner has chosen, once it is loaded. Tells whether it is still on its way. */
function useDefault(
  tree: HierarchyTree,
  id: number | null | undefined,
  choice: Choice,
  setChoice: (choice: Choice) => void,
): boolean {
  const { path, isLoading } = useHierarchyPath(tree, id);
  const [takenID, setTakenID] = useState<number | null>();
  if (id !== takenID && (!id || path.length > 0)) {
    setTakenID(id);
    // An owner who hands back what was just chosen must not disturb somebody who goes on choosing.
    const isKnown = choice.confirmed.at(-1) === id;
    const ids = path.map((node) => node.id);
    if (id) {
      setChoice({
        path: isKnown ? choice.path : ids,
        confirmed: ids,
        isConfirmedByPerson: false,
        isTouched: true,
      });
    } else if (id === null && choice.isTouched) {
      setChoice(EMPTY);
    }
  }
  return isLoading;
}

/** Looks at a level, once it is loaded completely, for a node that stands there alone. */
function useOnlyNode(
  tree: HierarchyTree,
  parentID: number | null | undefined,
  onFound: (node: HierarchyTreeNode) => void,
) {
  const dispatch = useAppDispatch();
  const tellFound = useEffectEvent(onFound);
  useEffect(() => {
    if (parentID === undefined) return;
    let isCurrent = true;
    dispatch(hierarchyLevelThunks.loadLevel(tree, parentID)).then(
      ([first, ...others]) => isCurrent && first && others.length === 0 && tellFound(first),
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, tree, parentID]);
}
