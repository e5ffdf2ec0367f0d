import { useState } from 'react';
import { flushSync } from 'react-dom';
import { describeFailure } from '#/backend/http/describeFailure';
import { readCreated } from '#/backend/http/partlyCreated';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { formActions } from '#/core/forms/formActions';
import { getFormValues, isFormPristine } from '#/core/forms/formSelectors';
import { readRefusal } from '#/core/forms/readRefusal';
import { runSubmit } from '#/core/forms/runSubmit';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIsShown } from '#/ui/useIsShown';
import { SCHEDULE_STATUSES } from '../records';
import type { ScheduleStep } from '../schedules/ScheduleButtons';
import {
  genOffboardingFormName,
  toOffboardingForm,
  type OffboardingSchedule,
} from './offboardingSchedule';
import { offboardingScheduleThunks } from './offboardingScheduleCommands';

const { STATUS_ARCHIVED, STATUS_DRAFT, STATUS_PUBLISHED } = SCHEDULE_STATUSES;

interface OpenSchedule {
  /** Of the address. */
  readonly scheduleID: number | 'new';
  readonly isCopy: boolean;
  /** Gets the schedule as it is stored after a step. */
  readonly onStored: (schedule: OffboardingSchedule) => void;
  /** Nobody knows how it is stored now. */
  readonly onReload: () => void;
}

/** What the buttons below a schedule do, and where that leads. */
export function useOffboardingSteps({ scheduleID, isCopy, onStored, onReload }: OpenSchedule) {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const [running, setRunning] = useState<ScheduleStep>();
  const [failure, setFailure] = useState<string>();
  /** Nothing is left that leaving could lose. */
  const [isDone, setDone] = useState(false);
  const isShown = useIsShown();

  const form = genOffboardingFormName(scheduleID, isCopy);
  const { loadSchedule, saveDraft, updateScheduleStatus } = offboardingScheduleThunks;

  const save =
    (isPublished: boolean): Command<Promise<number>> =>
    async (_dispatch, getState) => {
      try {
        return await dispatch(saveDraft(scheduleID, isCopy, { keepsStatus: !isPublished }));
      } catch (error) {
        // Only groups are missing, and what was published is a draft now.
        if (readCreated(error)) onReload();
        const refusal = readRefusal(error, getFormValues(getState(), form));
        if (!refusal.isTold) setFailure(describeFailure(error));
        throw refusal.error;
      }
    };
  const open = (id: number) => {
    // Before, the page would ask whether its changes may be lost.
    flushSync(() => setDone(true));
    const route = 'admin.adminActivities.offboarding.schedule';
    history.replace(appRoutes.genPath(route, { scheduleID: String(id) }));
  };
  /** Shows the schedule as it is stored now. Gives nothing where that isn't known, or nobody looks any more. */
  const refresh = async (id: number) => {
    const stored = await dispatch(loadSchedule(id)).catch(passOver);
    if (!isShown.current) return undefined;
    if (stored) flushSync(() => onStored(stored));
    else onReload();
    return stored;
  };
  const store = async (isPublished: boolean) => {
    const id = await dispatch(save(isPublished));
    if (isPublished) {
      // It is stored, whatever comes of this.
      await dispatch(updateScheduleStatus(id, STATUS_PUBLISHED)).catch((error: unknown) =>
        dispatch(tellFailure('console.offboarding.not_published', error)),
      );
    }
    if (id === scheduleID && !isCopy) {
      const stored = await refresh(id);
      if (stored) dispatch(formActions.initialize(form, { ...toOffboardingForm(stored) }));
      // Whoever has gone elsewhere meanwhile stays there.
    } else if (isShown.current) open(id);
  };
  /** What was typed isn't stored. It stays, but not in a schedule that nobody can store any more. */
  const changeStatus =
    (id: number, status: string): Command<Promise<void>> =>
    async (_dispatch, getState) => {
      const isLast = status === STATUS_ARCHIVED;
      const isAsked = isLast && !isFormPristine(getState(), form);
      if (isAsked && !(await askToConfirm({ text: 'console.offboarding.archive_unsaved' }))) return;
      try {
        await dispatch(updateScheduleStatus(id, status));
      } catch (error) {
        dispatch(tellFailure('label.error', error));
        return;
      }
      if (isLast) dispatch(formActions.reset(form));
      await refresh(id);
    };
  const run = async (step: ScheduleStep) => {
    if (running) return;
    setRunning(step);
    setFailure(undefined);
    if (step === 'save' || step === 'publish') {
      await runSubmit(form, true, () => store(step === 'publish'), dispatch);
    } else {
      const status = step === 'archive' ? STATUS_ARCHIVED : STATUS_DRAFT;
      await dispatch(changeStatus(Number(scheduleID), status));
    }
    setRunning(undefined);
  };
  return { running, failure, isDone, run };
}
