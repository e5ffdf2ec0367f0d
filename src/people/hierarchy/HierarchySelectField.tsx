import type { ComponentType } from 'react';
import { BoundField } from '#/ui/fields/BoundField';
import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { findFieldError } from '#/ui/fields/findFieldError';
import type { HierarchySelectProps } from './HierarchySelect';
import type { HierarchyTreeNode } from './records';

export interface HierarchySelectFieldProps
  extends
    Omit<BoundFieldProps, 'defaultValue' | 'onChange' | 'readOnly'>,
    Omit<HierarchySelectProps, 'onChange'> {}

interface FrameProps extends HierarchySelectFieldProps {
  readonly picker: ComponentType<HierarchySelectProps>;
  /** What the form stores; otherwise the id. */
  readonly mapToValue?: (node: HierarchyTreeNode) => unknown;
  readonly onSelect?: (node: HierarchyTreeNode | null, value: unknown) => void;
}

/** What the fields for places and for departments share. */
export function HierarchySelectField({
  picker: Picker,
  mapToValue = ({ id }) => id,
  onSelect,
  input,
  meta,
  label,
  required,
  inline,
  formError,
  showErrorsWithoutSubmitting,
  synchroError,
  removeErrorHandler,
  ...rest
}: FrameProps) {
  const handleChange = (node: HierarchyTreeNode | null) => {
    const value = node && mapToValue(node);
    removeErrorHandler?.();
    input.onChange(value);
    onSelect?.(node, value);
  };
  return (
    <BoundField
      name={input.name}
      label={label}
      error={findFieldError({ formError, meta, showErrorsWithoutSubmitting, synchroError })}
      required={required}
      inline={inline}
    >
      <Picker defaultSelectedNodeID={readNodeID(input.value)} {...rest} onChange={handleChange} />
    </BoundField>
  );
}

/** Forms may hold something else of a node than its id. */
function readNodeID(value: unknown): number | null | undefined {
  if (typeof value === 'number') return value;
  return value ? undefined : null;
}
