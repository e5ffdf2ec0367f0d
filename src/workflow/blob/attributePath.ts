import type { WorkflowAttributes } from '../records';

/** `attributes['2'].attribute_value` leads over "attributes" and "2" to "attribute_value". */
export function toAttributePath(map: string): readonly string[] {
  return map.replace(/\['(\d+)'\]/g, '.$1').split('.');
}

/** What a task's author points at; nothing where the path leads nowhere. */
export function readAttribute(attributes: WorkflowAttributes, map: string): unknown {
  let value: unknown = { attributes };
  for (const key of toAttributePath(map)) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, key)) return undefined;
    value = (value as Readonly<Record<string, unknown>>)[key];
  }
  return value;
}
