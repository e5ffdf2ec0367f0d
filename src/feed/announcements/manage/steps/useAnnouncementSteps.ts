import { useState } from 'react';
import { flushSync } from 'react-dom';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import { useIsShown } from '#/ui/useIsShown';
import { announcementActions } from '../../announcementActions';
import { announcementThunks } from '../../announcementCommands';
import {
  readMoment,
  toAnnouncementForm,
  type AnnouncementFormValues,
} from '../../announcementForm';
import { isAnnouncementBusy } from '../../announcementSelectors';
import {
  ANNOUNCEMENT_STATUSES,
  NEW_ANNOUNCEMENT,
  type Announcement,
  type AnnouncementStatus,
} from '../../records';
import type { SavedAnnouncement } from '../../saveAnnouncement';

type Step = AnnouncementStatus | 'recall' | 'delete';

/** What can be done with an announcement, and where that leads. Whoever has gone elsewhere meanwhile stays there. */
export function useAnnouncementSteps(id: string, announcement: Partial<Announcement>) {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const isBusy = useAppSelector((state) => isAnnouncementBusy(state, id));
  const [step, setStep] = useState<Step>();
  /** Nothing is left that leaving could lose. */
  const [isDone, setDone] = useState(false);

  const isShown = useIsShown();

  const run = async <Result>(next: Step, command: () => Promise<Result>) => {
    const { pathname } = history.location;
    setStep(next);
    const result = await command();
    // Another new announcement has the same address.
    const isHere = id !== NEW_ANNOUNCEMENT || isShown.current;
    return isHere && history.location.pathname === pathname ? result : undefined;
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
          toastActions.warn({ title: formatMessage({ id: explainHalfSaved(status, saved) }) }),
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
      const before = toAnnouncementForm(announcement);
      const eta = readMoment(eta_date, eta_time);
      const hasOtherEta = eta_date !== before.eta_date || eta_time !== before.eta_time;
      const changes = {
        ...(subject !== before.subject && { subject }),
        ...(body !== before.body && { body }),
        ...(hasOtherEta && { eta: eta?.toISOString() ?? null, has_eta: eta !== null }),
      };
      if (!(await dispatch(announcementThunks.updateAnnouncement(id, changes)))) return false;
      await dispatch(announcementThunks.loadOneAnnouncement(id)).catch(() => {
        // It has been sent, whatever can't be loaded.
        const corrected = { ...announcement, ...changes } as Announcement;
        dispatch(announcementActions.loadOneAnnouncementSuccess(corrected));
      });
      return true;
    },
  };
}

function explainHalfSaved(
  status: AnnouncementStatus,
  { hasOtherAudience }: SavedAnnouncement,
): MessageId {
  if (hasOtherAudience) return 'ui.announcements.other_audience';
  return status === ANNOUNCEMENT_STATUSES.STATUS_PUBLISHED
    ? 'ui.announcements.not_published'
    : 'ui.announcements.half_saved';
}
