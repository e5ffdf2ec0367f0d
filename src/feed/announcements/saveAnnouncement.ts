import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import type { FormRecord } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';
import { announcementActions } from './announcementActions';
import {
  isGroupReady,
  listReadyGroups,
  writeAnnouncementChanges,
  writeNewAnnouncement,
} from './announcementBody';
import {
  genAnnouncementFormName,
  toAnnouncementForm,
  type AnnouncementFormValues,
} from './announcementForm';
import { hasToldGroups, isAnnouncementBusy, selectAnnouncement } from './announcementSelectors';
import { groupThunks } from './groupCommands';
import { hasOtherAudience } from './hasOtherAudience';
import { announcementLoadThunks, fetchAnnouncement } from './loadCommands';
import {
  ANNOUNCEMENT_STATUSES,
  NEW_ANNOUNCEMENT,
  type Announcement,
  type AnnouncementId,
  type AnnouncementStatus,
  type SlackWorkspace,
} from './records';

export interface SavedAnnouncement {
  readonly id: number;
  /** False when its text is stored, but not all of its groups or not its status. The form still has what is missing. */
  readonly isComplete: boolean;
  /** It would have gone to others than its writer has seen: the form shows them now, and nobody has it yet. */
  readonly hasOtherAudience?: boolean;
}

/**
 * Saves what the form of an announcement holds, then its groups, then gives it the status: drafts are saved with
 * "DRAFT", and "PUBLISHED" is what sends it. Gives null when nothing was stored: the server refused it, it is being
 * saved already, or its groups aren't known yet. Of failures people have heard from the client.
 */
export function saveAnnouncement(
  id: AnnouncementId,
  status: AnnouncementStatus,
): Command<Promise<SavedAnnouncement | null>> {
  return async (dispatch, getState) => {
    const state = getState();
    const form = state.form[genAnnouncementFormName(id)];
    if (!form || isAnnouncementBusy(state, id)) return null;
    const stored = selectAnnouncement(state, id);
    if (id !== NEW_ANNOUNCEMENT && !(stored && hasToldGroups(stored))) return null;

    dispatch(announcementActions.postOneAnnouncementStart(id));
    announcementLoadThunks.dropOneAnnouncement();
    try {
      return await dispatch(stored ? change(stored, form, status) : create(form, status));
    } catch (error) {
      dispatch(announcementActions.loadOneAnnouncementFail(describeFailure(error), id));
      return null;
    }
  };
}

/** The mark of "new" stays, so that a second press makes no second one. The next new form takes it away. */
function create(
  form: FormRecord,
  status: AnnouncementStatus,
): Command<Promise<SavedAnnouncement | null>> {
  return async (dispatch, getState, { APIcall }) => {
    const values = readValues(form.values);
    const { channels } = getState().announcement.slackChannels;
    const data = {
      ...writeNewAnnouncement({ ...values, groups: listReadyGroups(values.groups) }, channels),
      ...writeStatus(status),
    };
    const url = apiEndpoints.genPath('qvrNotification.getAll');
    const hasSessionEnded = watchSession();
    const created = await createOnce({
      url,
      data,
      rewritten: ['eta'],
      create: async () =>
        readRecord(await forChanges(APIcall).post<Announcement>({ url, data, token: true })),
      find: async (isOurs) => {
        const query = { order_by: '-sys_date_created' };
        const { results } = await fetchList<Announcement>(APIcall, { url, query, token: true });
        const found = results.find(isOurs);
        return found && dispatch(fetchAnnouncement(found.id));
      },
    });
    if (hasSessionEnded()) return null;
    dispatch(announcementActions.loadOneAnnouncementSuccess(created));
    dispatch(refillForm(NEW_ANNOUNCEMENT, form, created, status));
    // From here on it exists: whatever fails now must not lead to another one.
    const isComplete = await dispatch(saveStatus(created.id, status));
    if (!isComplete) {
      const { STATUS_DRAFT } = ANNOUNCEMENT_STATUSES;
      dispatch(announcementActions.saveStatusSuccess(created.id, created.status || STATUS_DRAFT));
    }
    return { id: created.id, isComplete };
  };
}

function change(
  stored: Announcement,
  form: FormRecord,
  status: AnnouncementStatus,
): Command<Promise<SavedAnnouncement | null>> {
  return async (dispatch, getState, { APIcall }) => {
    const { id } = stored;
    const before = readValues(form.initialValues);
    const values = readValues(form.values);
    const groups = listReadyGroups(values.groups, before.groups);
    const workspaces = listWorkspaces(getState().announcement.slackChannels.channels, stored);
    const data = {
      ...writeAnnouncementChanges({ ...values, groups }, before, workspaces),
      ...writeStatus(status),
    };
    const url = apiEndpoints.genPath('qvrNotification.notification', { notificationID: id });
    const hasSessionEnded = watchSession();
    const answer = await forChanges(APIcall).patch<Announcement>({ url, data, token: true });
    // The groups follow, one by one.
    const changes = { ...data, groups: stored.groups };
    const answered = await readChanged(APIcall, answer, { known: () => stored, changes });
    if (hasSessionEnded()) return null;
    // Without groups it could not be saved again if the rest fails.
    const saved = { ...answered, groups: answered.groups ?? stored.groups };
    dispatch(announcementActions.loadOneAnnouncementSuccess(saved));
    const isPublished = status === ANNOUNCEMENT_STATUSES.STATUS_PUBLISHED;
    if (isPublished && saved.status && saved.status !== ANNOUNCEMENT_STATUSES.STATUS_DRAFT) {
      // A colleague was quicker, or the answer to an earlier try got lost. Nobody gets it twice.
      dispatch(refillForm(id, form, saved, status));
      dispatch(announcementActions.saveStatusSuccess(id, saved.status, stored.status));
      return { id, isComplete: true };
    }

    if (groups) {
      const result = await dispatch(
        groupThunks.saveAllGroups({ id, groups, before: before.groups ?? [] }),
      );
      if (!result.isComplete) {
        const unready = values.groups?.filter((group) => !groups.includes(group)) ?? [];
        const field = genAnnouncementFormName(id);
        dispatch(formActions.change(field, 'groups', [...result.groups, ...unready]));
        dispatch(announcementActions.postOneAnnouncementEnd(id));
        return { id, isComplete: false };
      }
    }
    dispatch(refillForm(id, form, selectAnnouncement(getState(), id) ?? saved, status));
    if (isPublished && hasOtherAudience(saved, before, values)) {
      dispatch(announcementActions.postOneAnnouncementEnd(id));
      return { id, isComplete: false, hasOtherAudience: true };
    }
    const isComplete = await dispatch(saveStatus(id, status, stored.status));
    // The save has gone well, whatever comes of this.
    if (isComplete) {
      dispatch(announcementLoadThunks.loadOneAnnouncement(id)).catch(passOver);
    }
    return { id, isComplete };
  };
}

/** Tells whether it went well. Either way the announcement can be saved again. */
export function saveStatus(
  id: number,
  status: AnnouncementStatus,
  previousStatus?: string,
): Command<Promise<boolean>> {
  return async (dispatch, _getState, { APIcall }) => {
    const path = 'qvrNotification.notification.changeStatus';
    const url = apiEndpoints.genPath(path, { notificationID: id });
    try {
      await forChanges(APIcall).post({ url, data: { status }, token: true });
    } catch {
      // Perhaps only the answer got lost.
      if (!(await dispatch(hasStatus(id, status)))) {
        dispatch(announcementActions.postOneAnnouncementEnd(id));
        return false;
      }
    }
    dispatch(announcementActions.saveStatusSuccess(id, status, previousStatus));
    return true;
  };
}

function hasStatus(id: number, status: AnnouncementStatus): Command<Promise<boolean>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrNotification.notification', { notificationID: id });
    const call = { url, token: true, preventShowError: true };
    const answer = await APIcall.get<Announcement>(call).catch(passOver);
    return answer?.body.status === status;
  };
}

/**
 * Begins the form anew with what is stored. What was typed while it was being saved stays, and so do a draft's groups in
 * which something is still to be chosen. A new announcement goes on in the form of its id.
 */
function refillForm(
  id: AnnouncementId,
  sent: FormRecord,
  stored: Announcement,
  status: AnnouncementStatus,
): Command {
  return (dispatch, getState) => {
    const form = getState().form[genAnnouncementFormName(id)];
    // Who has left the page meanwhile may have opened it again for something else.
    if (!form || (id === NEW_ANNOUNCEMENT && form.initialValues !== sent.initialValues)) return;
    const name = genAnnouncementFormName(stored.id);
    const fresh = toAnnouncementForm(stored);
    const isDraft = status === ANNOUNCEMENT_STATUSES.STATUS_DRAFT;
    const groups = (isDraft && readValues(form.values).groups) || [];
    const unready = groups.filter((group) => !isGroupReady(group));
    dispatch(formActions.initialize(name, { ...fresh }));
    for (const [field, value] of Object.entries(form.values)) {
      if (field !== 'groups' && !areValuesEqual(value, sent.values[field])) {
        dispatch(formActions.change(name, [field], value));
      }
    }
    if (unready.length > 0) {
      const kept = unready.map((group) => ({ ...group, id: 'tmp', url: undefined }));
      dispatch(formActions.change(name, 'groups', [...(fresh.groups ?? []), ...kept]));
    }
  };
}

/** The fields that the form may not have yet are those of an empty announcement. */
function readValues(values: FormRecord['values']): AnnouncementFormValues {
  return { ...toAnnouncementForm({}), ...values };
}

function writeStatus(status: AnnouncementStatus) {
  return status === ANNOUNCEMENT_STATUSES.STATUS_DRAFT ? { status } : {};
}

/** Channels that the company's bot no longer knows, or whose list didn't come, stay with the announcement. */
function listWorkspaces(
  catalogue: readonly SlackWorkspace[],
  { bot_channels_list: stored }: Announcement,
): readonly SlackWorkspace[] {
  const known = new Set(catalogue.flatMap(({ channels }) => channels.map(({ id }) => id)));
  const others = (stored?.bot_channels_dict ?? []).map((workspace) => ({
    ...workspace,
    channels: workspace.channels.filter(({ id }) => !known.has(id)),
  }));
  return [...catalogue, ...others];
}
