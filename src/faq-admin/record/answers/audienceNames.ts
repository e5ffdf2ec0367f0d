import { createSelector } from '@reduxjs/toolkit';
import { isEmptyObject } from 'es-toolkit/predicate';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { DEVICE_TYPE_OPTIONS } from '#/core/utilities/deviceTypes';
import type { ConditionNames } from '../../adminFaqsState';
import { readConditionText } from '../../audience/conditionText';
import { findAudienceEntry, NAMED_LISTS, type NamedList } from '../../audience/findAudienceEntry';
import {
  isAudienceList,
  type AudienceCondition,
  type AudienceEntry,
  type AudienceList,
} from '../../audience/records';
import { faqAdminActions } from '../../faqAdminActions';
import type { FaqAnswer } from '../../records';

/**
 * Looks up what the places, departments and roles are called that these answers are for, each once. One that is gone
 * keeps its code or id as its name.
 */
export function loadAudienceNames(answers: readonly FaqAnswer[]): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const known = Object.values(getState().adminFaqs.conditionsNamesMap);
    const wanted = new Map<string, readonly [list: NamedList, value: string]>();
    for (const { condition } of answers) {
      const { values } = readConditionText(condition);
      for (const list of NAMED_LISTS) {
        for (const value of values[list]) wanted.set(`${list} ${value}`, [list, value]);
      }
    }
    const find = async ([list, value]: readonly [NamedList, string]): Promise<ConditionNames> => {
      const before = known.find((names) => names?.[list]?.[value] !== undefined)?.[list]?.[value];
      if (before !== undefined) return { [list]: { [value]: before } };
      const found = await dispatch(findAudienceEntry(list, value)).catch(() => 'failed' as const);
      // The next look asks again.
      if (found === 'failed') return {};
      const place = found &&
        list === 'locations' && { code: value, id: found.id, name: found.name };
      return { [list]: { [value]: place || found?.name || '' } };
    };
    const found = await Promise.all([...wanted.values()].map(find));
    const names = Object.fromEntries(
      NAMED_LISTS.map((list) => [list, Object.assign({}, ...found.map((one) => one[list]))]),
    ) as ConditionNames;
    for (const { eid = '' } of answers) {
      dispatch(faqAdminActions.setConditionLocDepJobNames(eid, names));
    }
  };
}

/**
 * Whom an answer is for: as somebody is changing it, else as it is stored. Each shown answer needs a selector of its own.
 * Names that are still being looked up are empty.
 */
export const createAudienceSelector = () =>
  createSelector(
    [
      (_state: RootState, answer: FaqAnswer) => answer.condition,
      ({ adminFaqs }: RootState, { eid = '' }: FaqAnswer) => adminFaqs.conditionsNamesMap[eid],
      ({ adminFaqs }: RootState, { eid = '' }: FaqAnswer) =>
        adminFaqs.editedConditionsByAnswer[eid],
    ],
    (text, names, edited): AudienceCondition =>
      edited && !isEmptyObject(edited)
        ? edited
        : nameEntries(readConditionText(text).condition, names),
  );

function nameEntries(condition: AudienceCondition, names: ConditionNames = {}): AudienceCondition {
  const named = Object.entries(condition).map(([key, entries]) => [
    key,
    isAudienceList(key) ? condition[key]?.map((entry) => nameEntry(key, entry, names)) : entries,
  ]);
  return Object.fromEntries(named) as AudienceCondition;
}

function nameEntry(list: AudienceList, entry: AudienceEntry, names: ConditionNames) {
  const value = String(entry.code ?? entry.id);
  if (list === 'deviceType') {
    return {
      ...entry,
      name: DEVICE_TYPE_OPTIONS.devices.find(({ key }) => key === value)?.text ?? value,
    };
  }
  if (list === 'computerType' || list === 'mobileType') return entry;
  const found = names[list]?.[value];
  if (found === undefined) return entry;
  if (list !== 'locations') return { ...entry, id: Number(entry.id), name: found || value };
  return typeof found === 'object'
    ? { ...entry, id: found.id, name: found.name }
    : { ...entry, name: value };
}

/** Whether an answer is only for some. The two flags alone don't count. */
export function hasAudience(condition: AudienceCondition): boolean {
  return Object.values(condition).some((entries) => Array.isArray(entries) && entries.length > 0);
}
