import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Loader } from '#/ui/kit/Loader';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import styles from './HierarchyLevel.module.css';
import { hierarchyLevelThunks } from './hierarchyLevelCommands';
import { isLevelLoaded } from './hierarchySelectors';
import { selectLevel, type HierarchyTree } from './hierarchyTrees';
import { translateTypeName } from './translateTypeName';

interface HierarchyLevelProps {
  readonly tree: HierarchyTree;
  /** Whose children these are; `null` for the top of the tree. */
  readonly parentID: number | null;
  readonly value: number | undefined;
  readonly onPick: (id: number) => void;
  readonly onClear: (() => void) | undefined;
}

/** Shorter lists are quicker to look over than to search, and phones need no keyboard for them. */
const MOST_WITHOUT_SEARCH = 10;

/** The choice among the children of one node, which load when they are first shown. */
export function HierarchyLevel({ tree, parentID, value, onPick, onClear }: HierarchyLevelProps) {
  const intl = useIntl();
  const { nodes, status, load } = useLevel(tree, parentID);
  const options = useMemo(() => {
    const { compare } = new Intl.Collator(intl.locale, { numeric: true });
    return nodes
      .map(({ id, name }) => ({ value: id, text: name }))
      .toSorted((one, other) => compare(one.text, other.text));
  }, [nodes, intl.locale]);
  const typeName = nodes[0]?.[tree.typeNameField] ?? '';
  const hasField = nodes.length > 0;

  const box = useRef<HTMLDivElement>(null);
  const focus = () =>
    (box.current?.querySelector<HTMLElement>('[role=combobox]') ?? box.current)?.focus();
  useEffect(() => {
    if (hasField && document.activeElement === box.current) focus();
  }, [hasField]);

  if (!hasField && status === 'loaded') return null;
  return (
    // Holds the focus for a field that is on its way. A dialog gives it to the first one.
    <div
      ref={box}
      className={styles.level}
      tabIndex={-1}
      data-autofocus={(parentID === null && !hasField) || undefined}
    >
      {hasField && (
        <Field label={translateTypeName(intl, typeName) ?? typeName.replace('_', ' ')}>
          <Dropdown
            options={options}
            value={value}
            placeholder={intl.formatMessage({ id: 'label.select_one' })}
            search={options.length > MOST_WITHOUT_SEARCH}
            loading={status === 'loading'}
            onChange={onPick}
            onClear={onClear}
          />
        </Field>
      )}
      {!hasField && status === 'loading' && <Loader inline />}
      {status === 'failed' && (
        <div className={styles.failure}>
          {intl.formatMessage({ id: 'ui.people.list_failed' })}
          <TryAgainButton
            size="small"
            onTry={() => {
              // Unless somebody is elsewhere when it presses itself.
              if (box.current?.contains(document.activeElement)) focus();
              load();
            }}
          />
        </div>
      )}
    </div>
  );
}

function useLevel(tree: HierarchyTree, parentID: number | null) {
  const dispatch = useAppDispatch();
  const nodes = useAppSelector((state) => selectLevel(state, tree, parentID));
  const isLoaded = useAppSelector((state) => isLevelLoaded(state, tree.type, parentID));
  const load = useCallback(
    () => dispatch(hierarchyLevelThunks.loadLevel(tree, parentID)),
    [dispatch, tree, parentID],
  );
  const { state, reload } = useLoad(load);
  const openStatus = state === 'failed' ? 'failed' : 'loading';
  return { nodes, status: isLoaded ? 'loaded' : openStatus, load: reload } as const;
}
