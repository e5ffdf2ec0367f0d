import { startCase } from 'es-toolkit/string';
import type { ViewIntl } from '#/i18n/useIntl';
import { translateTypeName } from '../hierarchy/translateTypeName';

/** "Building"; types of the company's own are called as it has named them. */
export function nameLocationType(intl: ViewIntl, type: string | undefined): string {
  return type ? (translateTypeName(intl, type) ?? startCase(type)) : '-';
}
