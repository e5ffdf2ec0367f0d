import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { Command } from '#/core/store/command';
import { announcementActions } from './announcementActions';
import { isAnnouncementBusy } from './announcementSelectors';
import { audienceThunks } from './audienceCommands';
import { announcementLoadThunks } from './loadCommands';
import {
  ANNOUNCEMENT_STATUSES,
  NEW_ANNOUNCEMENT,
  type Announcement,
  type AnnouncementId,
  type SlackWorkspace,
} from './records';
import { saveAnnouncement } from './saveAnnouncement';

const { STATUS_PUBLISHED, STATUS_UPDATED } = ANNOUNCEMENT_STATUSES;

interface AnnouncementUpdate {
  readonly subject: string;
  readonly body: string;
  /** ISO 8601 in UTC. */
  readonly eta: string | null;
  readonly has_eta: boolean;
}

/**
 * Everything that can be done with an announcement. What a button does tells whether it went well; why not, people have
 * heard from the client. A second press meanwhile does nothing and gives the answer of a failure.
 */
export const announcementThunks = {
  ...announcementLoadThunks,
  ...audienceThunks,
  saveAnnouncement,

  /** Tells everybody who has it already of another text. What isn't given stays as somebody may have corrected it meanwhile. */
  updateAnnouncement:
    (id: AnnouncementId, changes: Partial<AnnouncementUpdate>): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      if (getState().announcement.isUpdating || isAnnouncementBusy(getState(), id)) return false;
      dispatch(announcementActions.updateAnnouncementStart());
      try {
        const params = { notificationID: id };
        const { body: latest } = await APIcall.get<Announcement>({
          url: apiEndpoints.genPath('qvrNotification.notification', params),
          token: true,
        });
        const { subject = '', body = '', eta = null } = latest;
        const path = 'qvrNotification.notification.updateNotification';
        await forChanges(APIcall).patch({
          url: apiEndpoints.genPath(path, params),
          data: { subject, body, eta, has_eta: eta !== null, ...changes },
          token: true,
        });
        dispatch(announcementActions.updateAnnouncementSuccess());
        return true;
      } catch {
        dispatch(announcementActions.updateAnnouncementFail());
        return false;
      }
    },

  /** Takes it back from everybody. */
  recall:
    (id: AnnouncementId): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      if (isAnnouncementBusy(getState(), id)) return false;
      dispatch(announcementActions.startRecall(id));
      try {
        const path = 'qvrNotification.notification.recall';
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath(path, { notificationID: id }),
          token: true,
        });
        dispatch(announcementActions.successRecall(id));
        // A recall leaves the counts alone, and the list may stand beside it.
        for (const status of [STATUS_UPDATED, STATUS_PUBLISHED]) {
          void dispatch(announcementLoadThunks.loadAnnouncementsByStatus(status, true));
        }
        return true;
      } catch {
        dispatch(announcementActions.failRecall(id));
        return false;
      }
    },

  deleteAnnouncement:
    (id: AnnouncementId): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      if (isAnnouncementBusy(getState(), id)) return false;
      try {
        if (id !== NEW_ANNOUNCEMENT) {
          dispatch(announcementActions.deleteOneAnnouncementStart(id));
          const path = 'qvrNotification.notification';
          const url = apiEndpoints.genPath(path, { notificationID: Number(id) });
          await forChanges(APIcall).del({ url, token: true });
        }
        dispatch(announcementActions.deleteAnnouncementSuccess(id));
        return true;
      } catch {
        dispatch(announcementActions.postOneAnnouncementEnd(id));
        return false;
      }
    },

  /** Sends it to a few addresses, separated by commas. Which of them are unknown stands in `announcement.testAnnouncement`. */
  testAnnouncement:
    (id: AnnouncementId, emails: string): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      if (getState().announcement.testAnnouncement.isLoading) return false;
      dispatch(announcementActions.testAnnouncementsStart());
      try {
        const path = 'qvrNotification.notification.send';
        const url = apiEndpoints.genPath(path, { notificationID: id });
        const data = { test_email_addresses: emails };
        const { body } = await forChanges(APIcall).post<TestAnswer | null>({
          url,
          data,
          token: true,
        });
        const invalidEmails = body?.unknown_test_recipients ?? [];
        const status = invalidEmails.length > 0 ? 401 : 200;
        dispatch(announcementActions.testAnnouncementsSuccess({ status, invalidEmails }));
        return true;
      } catch {
        dispatch(announcementActions.testAnnouncementsFail());
        return false;
      }
    },

  /** The channels that the company's bot can write to: `announcement.slackChannels`. Most companies have none. */
  loadSlackChannels:
    (): Command<Promise<boolean>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(announcementActions.slackChannelsStart());
      try {
        const url = apiEndpoints.genPath('qvrTellwynBot.integrations.slackChannels');
        const { body } = await forExtras(APIcall).get<SlackAnswer | null>({
          url,
          token: true,
          preventShowError: true,
        });
        dispatch(announcementActions.setSlackChannelsSuccess(readCatalogue(body?.slack_channels)));
        return true;
      } catch {
        return false;
      } finally {
        dispatch(announcementActions.slackChannelsEnd());
      }
    },
};

interface TestAnswer {
  readonly unknown_test_recipients?: readonly string[];
}

interface SlackAnswer {
  readonly slack_channels?: readonly SlackWorkspace[];
}

/** A channel that two workspaces share is offered once, under the first. */
function readCatalogue(workspaces: readonly SlackWorkspace[] = []) {
  const channels = workspaces.map((workspace) => ({
    ...workspace,
    channels: workspace.channels.toSorted((one, other) => (one.name < other.name ? -1 : 1)),
  }));
  const options = new Map<string, { key: string; text: string; value: string }>();
  for (const workspace of channels) {
    for (const { id, name } of workspace.channels) {
      const text = `${workspace.name}/${name}`;
      if (!options.has(id)) options.set(id, { key: id, text, value: id });
    }
  }
  return {
    channels,
    isSlackConfigured: channels.length > 0,
    slackChannelsOptions: [...options.values()],
  };
}
