import { type Condition, joinConditions, joinFilters } from '#/backend/filters/joinConditions';
import { filtersToQvrFilters } from '#/lumeno/admin/filter/filtersToQvrFilters';
import { HELPFUL_FEEDBACK_VALUES } from './helpfulFeedback';
import { APPLICATION_TYPES, INTERACTION_REPORT_FIELDS } from './interactionFields';
import type { InteractionFilterValues } from './interactionFilters';
import type { InteractionReportQuery } from './records';
import { toServerDates } from './toServerDates';

const FIELDS = INTERACTION_REPORT_FIELDS;

/** What all figures of the dashboard are asked for. */
export function toInteractionReportQuery(values: InteractionFilterValues): InteractionReportQuery {
  const { deflected, qvr_filters: given, case_reference, operator_case_reference } = values;
  const ask = (operator: TextOperator, ...fields: readonly string[]) =>
    fields.map((field) => filterBy(field, operator, listValues(values[field])));
  const filter = [
    joinConditions([
      filterSmallTalk(listValues(values[FIELDS.ACTUAL_MATCHED_APPLICATION_TYPE])),
      ...ask('in', FIELDS.QVR_SERVICE_DEPARTMENT, FIELDS.USER_DEPARTMENT, FIELDS.ISO_COUNTRY_CODE),
      filterByResponse(values[FIELDS.NO_RESPONSE]),
      ...ask('insensitiveEqualTo', FIELDS.ACTUAL_MATCHED_INTENT, FIELDS.CHANNEL),
      ...ask('equalTo', FIELDS.OS, FIELDS.CLIENT),
      filterByFeedback(listValues(values[FIELDS.HELPFUL])),
      ...ask('equalTo', FIELDS.ACTUAL_MATCHED_APPLICATION, FIELDS.ACTUAL_MATCHED_ARCHETYPE),
    ]),
    operator_case_reference
      ? filtersToQvrFilters({
          filters: { case_reference, operator_case_reference },
          keepsDates: true,
        }).qvr_filters
      : '',
    joinConditions(ask('equalTo', FIELDS.KB_ARTICLES)),
    listValues(given).join('&'),
  ].reduce<string>((all, one) => joinFilters(all, one ?? ''), '');
  return {
    ...toServerDates(values),
    ...(typeof deflected === 'string' && deflected !== 'all' && { deflected }),
    ...(filter && { qvr_filters: filter }),
  };
}

type TextOperator = 'equalTo' | 'in' | 'insensitiveEqualTo';

/** Several values ask for any of them. */
function filterBy(field: string, operator: TextOperator, values: readonly string[]): Condition {
  if (values.length === 0 || values.includes('all')) return [];
  return [
    (filter) =>
      operator === 'in' || values.length > 1
        ? filter.in(field, values)
        : filter[operator](field, values.join()),
  ];
}

function filterSmallTalk(types: readonly string[]): Condition {
  const { CHITCHAT } = APPLICATION_TYPES;
  if (types.includes(CHITCHAT)) return [];
  return [(filter) => filter.differentTo(FIELDS.ACTUAL_MATCHED_APPLICATION_TYPE, CHITCHAT)];
}

function filterByResponse(value: InteractionFilterValues[string]): Condition {
  if (value === 'true') return [(filter) => filter.isTrue(FIELDS.NO_RESPONSE)];
  return value === 'false' ? [(filter) => filter.isFalse(FIELDS.NO_RESPONSE)] : [];
}

/** "No feedback" is an empty value, which a list of values can't ask for alone. */
function filterByFeedback(kinds: readonly string[]): Condition {
  const stored = kinds.flatMap((kind) => (isFeedback(kind) ? [HELPFUL_FEEDBACK_VALUES[kind]] : []));
  if (stored.length === 0 || kinds.includes('all')) return [];
  const isAnyOf: Condition[number] = (filter) => filter.in(FIELDS.HELPFUL, stored);
  return stored.includes('')
    ? [(filter) => filter.equalTo(FIELDS.HELPFUL, ''), isAnyOf]
    : [isAnyOf];
}

function isFeedback(kind: string): kind is keyof typeof HELPFUL_FEEDBACK_VALUES {
  return Object.hasOwn(HELPFUL_FEEDBACK_VALUES, kind);
}

function listValues(value: InteractionFilterValues[string]): readonly string[] {
  return [value ?? []].flat().filter(Boolean);
}
