import { joinNames } from '#/i18n/joinNames';
import type { ViewIntl } from '#/i18n/useIntl';
import type { HierarchyNodeType } from '#/people/hierarchy/records';
import { nameLocationType } from '#/people/locations/nameLocationType';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { LOC_DISPLAY_PREFERENCES } from '../../records';

type Options = readonly DropdownOption<string>[];

/** The kinds that departments have had so far, in the order in which they are offered. */
const KINDS = [
  ['HR', 'label.department_hr'],
  ['IT', 'label.department_it'],
  ['SALES', 'label.department_sales'],
  ['FINANCE', 'label.department_finance'],
  ['PAYROLL', 'label.department_payroll'],
  ['LEGAL', 'label.department_legal'],
  ['PROCUREMENT', 'label.department_procurement'],
  ['MARKETING', 'label.department_marketing'],
  ['FACILITIES', 'label.department_facilities'],
  ['OTHER', 'label.department_other'],
  ['COMPLIANCE', 'label.department_compliance'],
  ['SECURITY', 'label.department_security'],
] as const;

const ROUTES = [
  ['QUARVEL', 'label.department_route_quarvel'],
  ['THIRD_PARTY', 'label.department_route_third_party'],
  ['BOTH', 'label.department_route_both'],
] as const;

export const listKinds = ({ formatMessage }: ViewIntl): Options =>
  KINDS.map(([value, id]) => ({ value, text: formatMessage({ id }) }));

export const listRoutes = ({ formatMessage }: ViewIntl): Options =>
  ROUTES.map(([value, id]) => ({ value, text: formatMessage({ id }) }));

/** Each level of places with the one below it, in either order; none of them comes last. */
export function listLocationDisplays(
  intl: ViewIntl,
  types: readonly Pick<HierarchyNodeType, 'name' | 'child_type'>[],
): Options {
  const pairs = types.flatMap(({ child_type: child, name }) =>
    child
      ? [
          [name, child.name],
          [child.name, name],
        ]
      : [[name]],
  );
  const options = pairs.map((pair) => ({
    value: pair.join('_'),
    text: joinNames(pair.map((name) => nameLocationType(intl, name))),
  }));
  const none = {
    value: LOC_DISPLAY_PREFERENCES.NONE,
    text: intl.formatMessage({ id: 'label.none' }),
  };
  return [none, ...options].toReversed();
}

/** What a record holds stays on offer. */
export function withOwn(options: Options, own: string | null | undefined): Options {
  const isMissing = own && options.every(({ value }) => value !== own);
  return isMissing ? [...options, { value: own, text: own }] : options;
}
