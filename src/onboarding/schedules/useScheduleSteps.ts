import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { describeFailure } from '#/backend/http/describeFailure';
import { readCreated } from '#/backend/http/partlyCreated';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { getFormValues } from '#/core/forms/formSelectors';
import { readRefusal } from '#/core/forms/readRefusal';
import { runSubmit } from '#/core/forms/runSubmit';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useIsShown } from '#/ui/useIsShown';
import { SCHEDULE_STATUSES, type ActivitySchedule } from '../records';
import { scheduleThunks } from '../scheduleCommands';
import { genScheduleFormName } from '../scheduleFormName';
import type { ScheduleStep } from './ScheduleButtons';

/** Each step stores the form, and then gives the schedule its status. */
const STATUS_AFTER: Readonly<Record<ScheduleStep, string>> = {
  save: SCHEDULE_STATUSES.STATUS_DRAFT,
  publish: SCHEDULE_STATUSES.STATUS_PUBLISHED,
  unpublish: SCHEDULE_STATUSES.STATUS_DRAFT,
  archive: SCHEDULE_STATUSES.STATUS_ARCHIVED,
};

interface OpenSchedule {
  /** Of the address. */
  readonly scheduleID: number | 'new';
  readonly isCopy: boolean;
  /** How it is called where its form says nothing. */
  readonly keptName?: string;
}

/** What the buttons below a schedule do, and where that leads. */
export function useScheduleSteps({ scheduleID, isCopy, keptName = '' }: OpenSchedule) {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const [running, setRunning] = useState<ScheduleStep>();
  const [failure, setFailure] = useState<string>();
  /** Nothing is left that leaving could lose. */
  const [isDone, setDone] = useState(false);
  /** What an earlier try has made, although not all of it is there. */
  const begun = useRef<ActivitySchedule>(undefined);
  const isShown = useIsShown();

  const form = genScheduleFormName(scheduleID);
  const isMade = isCopy || scheduleID === 'new';
  const save = (): Command<Promise<number>> => async (_dispatch, getState) => {
    const values = getFormValues(getState(), form);
    const name = typeof values.name === 'string' && values.name ? values.name : keptName;
    const key = isCopy ? 'copy' : scheduleID;
    const source = isCopy ? Number(scheduleID) : undefined;
    try {
      const id = await dispatch(scheduleThunks.saveSchedule(key, source, begun.current));
      const text = isMade ? 'console.schedules.created' : 'console.schedules.updated';
      dispatch(tellSuccess(text, { values: { name } }));
      return id;
    } catch (error) {
      begun.current = readCreated<ActivitySchedule>(error) ?? begun.current;
      const refusal = readRefusal(error, values);
      if (!refusal.isTold) setFailure(describeFailure(error));
      throw refusal.error;
    }
  };
  const run = async (step: ScheduleStep) => {
    if (running) return;
    setRunning(step);
    setFailure(undefined);
    const submit = async () => {
      const id = await dispatch(save());
      // A draft stays one, unless a colleague has published it meanwhile: then it stays published.
      if (step !== 'save' || isMade) {
        // The schedule is stored, whatever comes of this.
        await dispatch(scheduleThunks.saveStatus(id, STATUS_AFTER[step])).catch((error: unknown) =>
          dispatch(tellFailure('console.schedules.same_status', error)),
        );
      }
      // Whoever has gone elsewhere meanwhile stays there.
      if (!isMade || !isShown.current) return;
      // Before, the page would ask whether its changes may be lost.
      flushSync(() => setDone(true));
      const route = 'admin.adminActivities.onboardingActivities.schedule';
      history.replace(appRoutes.genPath(route, { scheduleID: String(id) }));
    };
    // What is missing keeps nobody from taking a schedule back.
    await runSubmit(form, true, submit, dispatch);
    setRunning(undefined);
  };
  return { running, failure, isDone, run };
}
