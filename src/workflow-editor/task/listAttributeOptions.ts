import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import type { TaskAttribute, TaskAttributes } from '../records';

/** How a block names one of the task's attributes. */
export function toExpression(key: string): string {
  return `attributes['${key}'].attribute_value`;
}

/** What a block may read and write, beginning with nothing. */
export function listAttributeOptions(
  attributes: TaskAttributes | null | undefined,
): readonly DropdownOption<string>[] {
  if (!attributes) return [];
  return [
    { text: '-None-', value: '' },
    ...Object.entries(attributes).map(([key, attribute]) => ({
      text: `${attribute.app_label}:${attribute.name}`,
      description: describeAttribute(attribute),
      value: toExpression(key),
    })),
  ];
}

/** Whose it is, and where the server keeps it. */
export function describeAttribute({ object, storage }: TaskAttribute): string {
  const owner = object === 'workflowrequest.requested_for' ? 'Requested_For' : object;
  return `Object: ${owner}, BE: ${storage ?? 'null'}`;
}
