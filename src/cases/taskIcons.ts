import type { IconName } from '#/ui/kit/icons';
import { CASE_TASK_TYPES, HIGH_LEVEL_TASK_TYPES } from './records';

export const TASK_TYPE_ICONS = {
  action_item: 'checkmark box',
  case: 'briefcase',
  purchase_request: 'cart',
  incident: 'exclamation',
  qvr_service_request: 'help circle',
} as const satisfies Record<string, IconName>;

const ICONS = new Map<string, IconName>(Object.entries(TASK_TYPE_ICONS));
const TYPES_WITH_ICON = new Set<string>([
  ...Object.values(HIGH_LEVEL_TASK_TYPES),
  ...Object.values(CASE_TASK_TYPES),
]);

/** Holds for "service_request" too, which has no icon of its own. */
export function hasTaskIcon(type = ''): boolean {
  return TYPES_WITH_ICON.has(type);
}

export function getTaskIcon(type = ''): IconName | undefined {
  return ICONS.get(type);
}
