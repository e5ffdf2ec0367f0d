import { useState } from 'react';
import { flushSync } from 'react-dom';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage } from '#/i18n/formatMessage';
import { announcementActions } from '../../announcementActions';
import { announcementThunks } from '../../announcementCommands';
import { readMoment, type AnnouncementFormValues } from '../../announcementForm';
import { isAnnouncementBusy } from '../../announcementSelectors';
import {
  ANNOUNCEMENT_STATUSES,
  NEW_ANNOUNCEMENT,
  type Announcement,
  type AnnouncementStatus,
} from '../../records';

type Step = AnnouncementStatus | 'recall' | 'delete';

/** What can be done with an announcement, and where that leads. Whoever has gone elsewhere meanwhile stays there. */
export function useAnnouncementSteps(id: string, announcement: Partial<Announcement>) {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const isBusy = useAppSelector((state) => isAnnouncementBusy(state, id));
  const [step, setStep] = useState<Step>();
  /** Nothing is left that leaving could lose. */
  const [isDone, setDone] = useState(false);

  const run = async <Result>(next: Step, command: () => Promise<Result>) => {
    const { pathname } = history.location;
    setStep(next);
    const result = await command();
    return history.location.pathname === pathname ? result : undefined;
  };
  const leave = (go: () => void) => {
    // Before, the page would ask whether its changes may be lost.
    flushSync(() => setDone(true));
    go();
  };
  // Back would lead to something that is gone.
  const goToList = () => leave(() => history.replace(appRoutes.genPath('app.announcements')));

  return {
    isDone,
    /** How the button of a step looks: it turns while its own step runs, and rests during the others. */
    getLook: (own: Step, disabled = false) => ({
      loading: isBusy && step === own,
      disabled: disabled || (isBusy && step !== own),
    }),
    save: async (status: AnnouncementStatus) => {
      const saved = await run(status, () =>
        dispatch(announcementThunks.saveAnnouncement(id, status)),
      );
      if (!saved) return;
      if (!saved.isComplete) {
        dispatch(
          toastActions.warn({ title: formatMessage({ id: 'ui.announcements.half_saved' }) }),
        );
      }
      if (id === NEW_ANNOUNCEMENT) {
        const params = { announcementID: saved.id };
        leave(() => history.replace(appRoutes.genPath('app.announcements.manage', params)));
      } else if (status === ANNOUNCEMENT_STATUSES.STATUS_ARCHIVED && saved.isComplete) {
        goToList();
      }
    },
    recall: async () => {
      const question = { text: 'message.recall_msg', title: 'message.recall' } as const;
      if (!(await askToConfirm({ ...question, agree: 'label.ok' }))) return;
      if (await run('recall', () => dispatch(announcementThunks.recall(id)))) goToList();
    },
    remove: async () => {
      if (await run('delete', () => dispatch(announcementThunks.deleteAnnouncement(id)))) {
        goToList();
      }
    },
    /** Tells everybody of another text. Gives whether they know it now. */
    correct: async ({ subject, body, eta_date, eta_time }: AnnouncementFormValues) => {
      const eta = readMoment(eta_date, eta_time);
      const data = { subject, body, eta: eta?.toISOString() ?? null, has_eta: eta !== null };
      if (!(await dispatch(announcementThunks.updateAnnouncement(id, data)))) return false;
      await dispatch(announcementThunks.loadOneAnnouncement(id)).catch(() => {
        // It has been sent, whatever can't be loaded.
        const corrected = { ...announcement, ...data } as Announcement;
        dispatch(announcementActions.loadOneAnnouncementSuccess(corrected));
      });
      return true;
    },
  };
}
