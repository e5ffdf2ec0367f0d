/*
 * Gathers what the filters above the interaction table need: the fields that the server describes,
 * the choices for some of them, and labels in the reader's language. Two loads start when the hook
 * mounts, and the selectors pick up what the store holds at each render. `buildFilterAttributes`
 * then joins fields, choices, labels and the query in the address into one list. That list is
 * rebuilt as data arrives, so callers may first see a shorter one, and `areKnown` tells them
 * whether the fields are still being loaded.
 */
import { useCallback, useEffect, useMemo } from 'react';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { readQueryText } from '#/core/urls/queryText';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { interactionThunks } from '../dashboard/interactionCommands';
import { selectDashboardCountryCodes } from '../dashboard/dashboardSelectors';
import {
  BOOLEAN_FILTER_OPTIONS,
  DEFLECTED_OPTIONS,
  HELPFUL_FEEDBACK_OPTIONS,
  toCountryOptions,
  toEmployeeDepartmentOptions,
  toLanguageOptions,
  toServiceDepartmentOptions,
} from '../dashboard/filterOptions';
import { INTERACTION_REPORT_FIELDS } from '../dashboard/interactionFields';
import { translateOptions } from '../translateOptions';
import { buildFilterAttributes, type InteractionFieldDescription } from './buildFilterAttributes';
import { loadFilterChoices } from './filterChoiceCommands';
import { INTERACTION_TABLE_COLUMNS } from './interactionColumns';
import { toServerLanguages } from './loadReportData';

const FIELDS = INTERACTION_REPORT_FIELDS;

/**
 * The types stand untranslated, with the same word as key, text and value. `genFaqPath` compares
 * the type with "FAQ" in just this spelling.
 */
const INTENT_TYPE_OPTIONS = ['system', 'user', 'chitchat', 'FAQ'].map((type) => ({
  key: type,
  text: type,
  value: type,
}));

/** The server's fields by the names of their columns, and of the filters above the dashboard. */
const FIELD_LABELS: readonly (readonly [string, MessageId])[] = [
  ...INTERACTION_TABLE_COLUMNS.map(
    ({ attribute, csvKey = attribute, label }) => [csvKey, label] as const,
  ),
  [FIELDS.KB_RESULTS, 'console.drill_down.articles'],
  [FIELDS.USER_DEPARTMENT, 'console.interactions.employee_department'],
  [FIELDS.ISO_COUNTRY_CODE, 'console.interactions.country'],
  [FIELDS.USER_LANGUAGE, 'label.preferred_language'],
];

/** What the table can be filtered by, as its address stands, and whether the server has said so already. */
export function useFilterAttributes(search: string) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  // Nothing here waits for these choices. Until they are in the store, the lists below are built
  // from what is there already.
  useEffect(() => {
    dispatch(loadFilterChoices());
  }, [dispatch]);
  // The callback keeps its identity between renders, as `dispatch` does. Its state is the one that
  // `areKnown` goes by.
  const { state } = useLoad(
    useCallback(() => dispatch(interactionThunks.loadFieldOptions()), [dispatch]),
  );

  const fields = useAppSelector(({ dashboard }) => dashboard.fieldsInfo.results);
  const departments = useAppSelector(({ announcement }) => announcement.departments);
  const serviceDepartments = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartment.list);
  const countries = useAppSelector(selectDashboardCountryCodes);
  const languages = useAppSelector((root) => root.intl.supportedLanguages);
  // Labels are keyed by the server's names, so the column `requester` gives its heading to
  // `user_name`. Where a key comes twice, the later one wins, which is why the label with "(EID)"
  // stands after the spread: it keeps the application's id apart from its name.
  const attributes = useMemo(
    () =>
      buildFilterAttributes(fields.filter(isDescription), {
        choices: {
          [FIELDS.QVR_SERVICE_DEPARTMENT]: toServiceDepartmentOptions(
            serviceDepartments.map(({ id, name = '' }) => ({ id, name })),
            intl,
          ),
          [FIELDS.USER_DEPARTMENT]: toEmployeeDepartmentOptions(departments ?? [], intl),
          [FIELDS.HELPFUL]: translateOptions(HELPFUL_FEEDBACK_OPTIONS, intl),
          [FIELDS.DEFLECTED]: translateOptions(DEFLECTED_OPTIONS, intl),
          [FIELDS.ISO_COUNTRY_CODE]: toCountryOptions(countries, intl),
          [FIELDS.NO_RESPONSE]: translateOptions(BOOLEAN_FILTER_OPTIONS, intl),
          [FIELDS.ACTUAL_MATCHED_APPLICATION_TYPE]: INTENT_TYPE_OPTIONS,
          [FIELDS.USER_LANGUAGE]: toLanguageOptions(toServerLanguages(languages)),
        },
        labels: {
          ...Object.fromEntries(
            FIELD_LABELS.map(([field, id]) => [field, intl.formatMessage({ id })]),
          ),
          [FIELDS.ACTUAL_MATCHED_APPLICATION_EID]: `${intl.formatMessage({ id: 'console.drill_down.application' })} (EID)`,
        },
        query: readQueryText(search),
      }),
    [fields, departments, serviceDepartments, countries, languages, intl, search],
  );
  // Any state but "loading" counts as known, even if no field came. `useKnownConditions` relies on
  // that: with an empty list of attributes it keeps all conditions.
  return { attributes, areKnown: state !== 'loading' };
}

/**
 * Entries without a text for both `attribute` and `type` are dropped before they reach
 * `buildFilterAttributes`.
 */
function isDescription(field: UnknownRecord): field is UnknownRecord & InteractionFieldDescription {
  return typeof field.attribute === 'string' && typeof field.type === 'string';
}
