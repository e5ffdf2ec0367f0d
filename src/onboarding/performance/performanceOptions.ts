import type { MessageId } from '#/i18n/messageIds';

type Options = Readonly<Record<string, MessageId>>;

/** Those who look after somebody who comes or goes. */
const HELPERS: Options = {
  HR_CONTACT: 'label.hr_contact',
  HR_RECRUITER: 'label.hr_recruiter',
  ENABLEMENT: 'label.enablement',
  IT_CONTACT: 'label.it_contact',
  OPERATIONS: 'label.operations',
};

/** Whose activities the lists can show. */
export const ONBOARDING_ROLES: Options = { NEW_HIRE: 'label.new_hire', ...HELPERS };
export const OFFBOARDING_ROLES: Options = {
  DEPARTING_EMPLOYEE: 'console.activities.departing_employee',
  ...HELPERS,
};

/** In the words of the server. */
export const PERFORMANCE_ORDERS: Options = {
  '-user__start_date': 'label.date_start_newest',
  user__start_date: 'label.date_start_oldest',
  '-priority': 'label.priority',
};

export const PERFORMANCE_LIST = { perPage: 24, usualOrder: '-user__start_date' };
