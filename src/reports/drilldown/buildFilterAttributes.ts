import type { AddressQuery } from '#/core/urls/queryText';
import { toTitleWords, type FieldDescription } from '#/lumeno/admin/filter/attributeFilterOptions';
import {
  FIELD_TYPE_INPUTS,
  type AttributeFilterOption,
  type FilterInputKind,
} from '#/lumeno/admin/filter/filterRecords';
import { ANY_FEEDBACK_VALUE } from '../dashboard/helpfulFeedback';
import { INTERACTION_REPORT_FIELDS } from '../dashboard/interactionFields';
import type { ReportOption } from '../translateOptions';

const FIELDS = INTERACTION_REPORT_FIELDS;

export interface InteractionFieldDescription extends FieldDescription {
  /** Can only be compared for equality. */
  readonly uses_custom_filter?: boolean;
  readonly placeholder?: string;
  readonly min?: string;
  readonly max?: string;
}

interface Surroundings {
  /** What can be chosen for a field, in place of what the server says. */
  readonly choices: Readonly<Record<string, readonly ReportOption[]>>;
  /** Names in place of those that the field's own name gives. */
  readonly labels: Readonly<Record<string, string>>;
  readonly query: AddressQuery;
}

/** What the table of interactions can be filtered by. */
export function buildFilterAttributes(
  fields: readonly InteractionFieldDescription[],
  { choices, labels, query }: Surroundings,
): readonly AttributeFilterOption[] {
  return fields
    .filter(({ attribute, type }) => !EXCLUDED.includes(attribute) && type !== 'ForeignKey')
    .map(({ attribute, type, choices: named, uses_custom_filter: isCustom = false, ...limits }) => {
      const key = ADDRESS_NAMES[attribute] ?? attribute;
      const options =
        choices[attribute]?.filter((option, index) => index > 0 || option.key !== 'all') ??
        named?.map((choice) => ({ key: choice, text: choice, value: choice }));
      return {
        ...limits,
        key,
        value: key,
        text: labels[attribute] ?? toTitleWords(key),
        field_type: options && attribute !== FIELDS.NO_RESPONSE ? 'options' : readKind(key, type),
        choices: options ?? [],
        isCustom: attribute !== FIELDS.KB_RESULTS && isCustom,
        // "Some feedback" reads "is different from no feedback".
        ...(attribute === FIELDS.HELPFUL &&
          query[attribute] === ANY_FEEDBACK_VALUE && {
            operator: 'differentTo',
            customValue: 'no_feedback',
          }),
      };
    });
}

/** Nobody filters by these, or above the table. */
const EXCLUDED: readonly string[] = [
  FIELDS.START_DATE,
  FIELDS.END_DATE,
  'sys_custom_fields',
  'interaction_text_translation',
];

/** What addresses call a field, where the server has another name. */
const ADDRESS_NAMES: Readonly<Record<string, string>> = {
  [FIELDS.KB_RESULTS]: FIELDS.KB_ARTICLES,
  [FIELDS.KB_RESPONSE]: FIELDS.KB_DISPLAYED,
};

function readKind(key: string, type: string): FilterInputKind {
  if (key === FIELDS.NO_RESPONSE) return 'boolean';
  return type === 'JSONField' ? 'JSONFIELD' : (FIELD_TYPE_INPUTS[type] ?? 'string');
}
