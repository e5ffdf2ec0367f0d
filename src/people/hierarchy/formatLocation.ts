import { startCase } from 'es-toolkit/string';
import type { ViewIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import type { HierarchyTreeNode } from './records';
import { translateTypeName } from './translateTypeName';

/** "Building: Harbour House" */
export function formatLocation(
  intl: ViewIntl,
  { name, location_type_name: type }: HierarchyTreeNode,
): string {
  return type ? withLabel(translateTypeName(intl, type) ?? startCase(type), name) : name;
}
