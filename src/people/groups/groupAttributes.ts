import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import type { Query } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { DEVICE_TYPE_OPTIONS } from '#/core/utilities/deviceTypes';
import type { MessageId } from '#/i18n/messageIds';

export interface AttributeOption {
  readonly text: string;
  readonly value: string;
}

/** What administrators filter people by. */
export interface UserGroupAttribute {
  /** Its name in expressions. */
  readonly field: string;
  readonly text: MessageId;
  /** How it reads in a finished filter. */
  readonly label: MessageId;
  readonly type: 'choice' | 'text' | 'days';
  readonly hint?: MessageId;
  /** Of a choice. */
  readonly loadOptions?: () => Command<Promise<readonly AttributeOption[]>>;
}

export const USER_GROUP_ATTRIBUTES: readonly UserGroupAttribute[] = [
  {
    field: 'computer_type',
    text: 'console.groups.computer',
    label: 'console.groups.computer',
    type: 'choice',
    loadOptions: () => async () => DEVICE_TYPE_OPTIONS.computer,
  },
  {
    field: 'location__name',
    text: 'console.groups.country',
    label: 'console.groups.location_name',
    type: 'choice',
    loadOptions: () =>
      loadNames(apiEndpoints.genPath('qvrPlaces.locations'), {
        qvr_filters: new FilterQueryBuilder().notNull('iso_country_code').asQueryString(),
        limit: 1000,
      }),
  },
  {
    field: 'department__name',
    text: 'label.department',
    label: 'console.groups.department_name',
    type: 'choice',
    loadOptions: () => loadNames(apiEndpoints.genPath('qvrUser.department')),
  },
  {
    field: 'email',
    text: 'label.Email',
    label: 'label.Email',
    type: 'text',
    hint: 'console.groups.email_hint',
  },
  {
    field: 'job_role__name',
    text: 'console.users.job_title',
    label: 'console.groups.job_role_name',
    type: 'choice',
    loadOptions: () => loadNames(apiEndpoints.genPath('qvrUser.jobRoles')),
  },
  {
    field: 'since_last_interaction_date',
    text: 'console.groups.last_interaction',
    label: 'console.groups.last_interaction',
    type: 'days',
  },
  {
    field: 'mobile_type',
    text: 'console.users.mobile_type',
    label: 'console.users.mobile_type',
    type: 'choice',
    loadOptions: () => async () => DEVICE_TYPE_OPTIONS.mobile,
  },
];

interface Named {
  readonly name: string;
  /** Of a country, which is known by its code. */
  readonly iso_country_code?: string | null;
}

function loadNames(url: string, query?: Query): Command<Promise<readonly AttributeOption[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const found = await fetchWholeList<Named>(APIcall, { url, query, token: true });
    if (found === 'dropped') return [];
    // Several departments may have one name, and a filter means them all.
    const options = new Map(
      found.map(({ name, iso_country_code: code }) => [
        code ?? name,
        { text: name, value: code ?? name },
      ]),
    );
    return [...options.values()];
  };
}
