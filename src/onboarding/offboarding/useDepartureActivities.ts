import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { ScheduledTemplateEntry } from '../records';
import { offboardingScheduleThunks } from './offboardingScheduleCommands';

const NONE: readonly ScheduledTemplateEntry[] = [];

/** What people get of a schedule: one copy for its page and the dialogs over it. */
export function useDepartureActivities(scheduleID: number | 'new') {
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(
      async () =>
        scheduleID === 'new'
          ? NONE
          : dispatch(offboardingScheduleThunks.loadOneScheduleActivity(scheduleID)),
      [dispatch, scheduleID],
    ),
  );
  return {
    entries: answer ?? NONE,
    state,
    onRetry: reload,
    /** Shows an activity at its new place; `moved` is the same one at its old place. */
    keep: (entry: ScheduledTemplateEntry, moved?: ScheduledTemplateEntry) =>
      setAnswer((held = NONE) => [...held.filter((other) => other !== moved), entry]),
    drop: useCallback(
      (entry: ScheduledTemplateEntry) =>
        setAnswer((held = NONE) => held.filter((other) => other !== entry)),
      [setAnswer],
    ),
  };
}
