/*
 * Turns a condition into a line for people and a key for comparing audiences. Both go through the
 * lists in the fixed order of `AUDIENCE_LISTS`, so the order of the keys in the condition doesn't
 * matter. Custom conditions come last in both, as their raw keys.
 */
import { formatMessage } from '#/i18n/formatMessage';
import { joinNames } from '#/i18n/joinNames';
import type { MessageId } from '#/i18n/messageIds';
import { withLabel } from '#/i18n/withLabel';
import {
  AUDIENCE_LISTS,
  listCustomConditions,
  type AudienceCondition,
  type AudienceList,
} from './records';

const LABELS: Readonly<Record<AudienceList, MessageId>> = {
  locations: 'ui.audience.locations',
  departments: 'label.departments',
  job_roles: 'ui.audience.job_roles',
  computerType: 'ui.audience.computer_type',
  mobileType: 'ui.audience.mobile_type',
  deviceType: 'ui.audience.device_type',
};

/** Whom a condition means, in one line, and a key that only equal audiences share. */
export function describeAudienceConditions(condition: AudienceCondition) {
  const custom = listCustomConditions(condition);
  const parts = AUDIENCE_LISTS.flatMap((list) => {
    // Empty lists restrict nobody and get no part in the line.
    if (!condition[list]?.length) return [];
    const kind = formatMessage({ id: LABELS[list] });
    const names = joinNames(condition[list].map(({ name }) => name));
    return [formatMessage({ id: 'ui.audience.part', values: { kind, names } })];
  });
  if (custom.length > 0) {
    parts.push(withLabel(formatMessage({ id: 'ui.audience.custom' }), custom.join('; ')));
  }
  // Places read for editing have an empty id until they are looked up, so their code is used
  // instead. Empty lists keep their slot: without it, place 5 and department 5 would share a key.
  const ids = AUDIENCE_LISTS.map((list) =>
    (condition[list] ?? []).map(({ id, code }) => id || code).join(','),
  );
  // Judged by the parts, so a condition with only empty lists and flags that are off also counts
  // as meant for all.
  const isForAll = parts.length === 0;
  return {
    locationDepartment: isForAll ? formatMessage({ id: 'label.all' }) : parts.join('; '),
    locationDeptRoleName: isForAll ? 'empty' : [...ids, ...custom].join(';'),
    realLocationdeptrole: condition,
  };
}
