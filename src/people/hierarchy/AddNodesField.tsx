import type { ComponentType } from 'react';
import type { EntityId } from '#/core/entities/entityRecords';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { Label } from '#/ui/kit/Label';
import { PickedLabels } from '#/ui/lists/PickedLabels';
import styles from './AddNodesField.module.css';
import type { HierarchySelectProps } from './HierarchySelect';
import type { HierarchyTree } from './hierarchyTrees';
import { useHierarchyPath } from './useHierarchyPath';

/** A place or a department as lists keep it. */
export interface PickedNode {
  readonly id: EntityId | null;
  /** Where it is empty, the node's own is shown. */
  readonly name: string;
  readonly code?: string;
  /** It can't be taken out. */
  readonly isFixed?: boolean;
}

export interface AddNodesFieldProps {
  readonly nodes: readonly PickedNode[];
  /** `isUnasked`: the picker has chosen the only node at the top by itself. */
  readonly onChange: (nodes: readonly PickedNode[], isUnasked?: boolean) => void;
  readonly readOnly?: boolean;
  /** Stands for an empty list; otherwise "All". */
  readonly placeholder?: string;
  readonly noRootPreselect?: boolean;
}

interface FrameProps extends AddNodesFieldProps {
  readonly tree: HierarchyTree;
  readonly picker: ComponentType<HierarchySelectProps>;
  readonly label: string;
  readonly addText: string;
}

/** What `AddLocationsField` and `AddDepartmentsField` share. */
export function AddNodesField({
  nodes,
  onChange,
  readOnly = false,
  placeholder,
  noRootPreselect = true,
  tree,
  picker: Picker,
  label,
  addText,
}: FrameProps) {
  const { formatMessage } = useIntl();
  const remove = (node: PickedNode) => onChange(nodes.filter((other) => other !== node));
  return (
    <Fields label={label}>
      <PickedLabels>
        {nodes.length > 0
          ? nodes.map((node) => (
              <PickedLabel
                key={`${node.id}/${node.code}`}
                tree={tree}
                node={node}
                onRemove={readOnly || node.isFixed ? undefined : () => remove(node)}
              />
            ))
          : [<Label key="none">{placeholder ?? formatMessage({ id: 'label.all' })}</Label>]}
      </PickedLabels>
      {!readOnly && (
        <div className={styles.add}>
          <Picker
            clearAfterSelection
            noRootPreselect={noRootPreselect}
            // An empty list may mean everybody: nobody gets there by confirming nothing.
            selectOptionRequired
            trigger={
              <Button basic size="small" icon="add">
                {addText}
              </Button>
            }
            onChange={(node, event) => {
              if (!node || nodes.some((other) => isSameNode(other, node))) return;
              const { id, name, code } = node;
              onChange([...nodes, { ...(code && { code }), id, name }], event === undefined);
            }}
          />
        </div>
      )}
    </Fields>
  );
}

/** Ids that were read from a text are texts; some places are known by their code alone. */
function isSameNode(one: PickedNode, other: PickedNode): boolean {
  return one.id ? String(one.id) === String(other.id) : one.code === other.code;
}

interface PickedLabelProps {
  readonly tree: HierarchyTree;
  readonly node: PickedNode;
  readonly onRemove: (() => void) | undefined;
}

function PickedLabel({ tree, node: { id, name, code }, onRemove }: PickedLabelProps) {
  const { path } = useHierarchyPath(tree, name ? null : Number(id));
  return <Label onRemove={onRemove}>{name || path.at(-1)?.name || code || String(id)}</Label>;
}
