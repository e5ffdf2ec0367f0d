import type { Draft } from '@reduxjs/toolkit';
import type { announcementActions } from './announcementActions';
import { announcementReducer, type AnnouncementState } from './announcementState';
import { readAnnouncement } from './readAnnouncement';
import type { Announcement, AnnouncementGroup, AnnouncementId } from './records';

type State = Draft<AnnouncementState>;

/** Stands for groups that the server has not told. Whoever saves it would lose the real ones. */
const UNTOLD_GROUP: AnnouncementGroup = { include_remote: false, notification: 0, user_count: 0 };

const LOADING = { loadDone: false, loading: true };
const LOADED = { loadDone: true, loading: false };

announcementReducer.add<typeof announcementActions>({
  LOAD_ANNOUNCEMENTS_START: (state) => {
    state.loaded = false;
    state.isLoading = true;
  },
  LOAD_ANNOUNCEMENTS_SUCCESS: (state, { announcements, status, pagination, count }) => {
    for (const loaded of announcements.map(readAnnouncement)) {
      const stored = findAnnouncement(state, loaded.id);
      store(state, mergeLoaded(stored as Announcement | undefined, loaded));
    }
    state.loaded = true;
    state.isLoading = false;
    state.countByStatus[status] = count;
    state.pagination[status] = pagination;
  },
  LOAD_ANNOUNCEMENTS_FAIL: (state, { error }) => {
    state.loaded = true;
    state.isLoading = false;
    state.error = error;
  },

  GET_ANNOUNC_SUCCESS: (state, { announcement }) => store(state, readAnnouncement(announcement)),
  GET_ANNOUNC_FAIL: (state, { errorMsg, announcementId }) => {
    state.errorManage = errorMsg;
    state.loadStates.jobRoles = LOADED;
    if (announcementId !== undefined) setBusy(state, announcementId, false);
  },

  NEW_ANNOUNCEMENT_CREATED: (state) => setBusy(state, 'new', false),
  POST_ANNOUNC_START: (state, { announcementId }) => setBusy(state, announcementId, true),
  POST_ANNOUNC_END: (state, { announcementId }) => setBusy(state, announcementId, false),
  SAVE_ANNOUNC_STATUS_SUCCESS: (state, { announcementId, status, previousStatus }) => {
    setBusy(state, announcementId, false);
    if (previousStatus !== status) {
      if (previousStatus) addToCount(state, previousStatus, -1);
      addToCount(state, status, 1);
    }
    const stored = findAnnouncement(state, announcementId);
    if (!stored) return;
    if (stored.status !== status) noteGone(state, stored.status);
    stored.status = status;
  },
  ANNOUNC_UPDATE_START: (state) => {
    state.isUpdating = true;
  },
  ANNOUNC_UPDATE_SUCCESS: endUpdate,
  ANNOUNC_UPDATE_FAIL: endUpdate,
  DELETE_ANNOUNC_START: (state, { announcementId }) => setBusy(state, announcementId, true),
  DELETE_ANNOUNCEMENT_SUCCESS: (state, { announcementId }) => {
    const stored = findAnnouncement(state, announcementId);
    if (!stored) return;
    if (stored.status) addToCount(state, stored.status, -1);
    remove(state, announcementId);
  },
  START_RECALL_ANNOUNCEMENT: (state, { announcementId }) => setBusy(state, announcementId, true),
  FAIL_RECALL_ANNOUNCEMENT: (state, { announcementId }) => setBusy(state, announcementId, false),
  SUCCESS_RECALL_ANNOUNCEMENT: (state, { announcementId }) => {
    setBusy(state, announcementId, false);
    remove(state, announcementId);
  },

  ANNOUNC_SAVE_GROUP_SUCCESS: (state, { group }) => {
    const groups = findAnnouncement(state, group.notification)?.groups;
    const position = groups?.findIndex(({ id }) => id === group.id) ?? -1;
    if (position >= 0) groups?.splice(position, 1, group);
  },
  ANNOUNC_ADDED_GROUP_SUCCESS: (state, { group }) => {
    const stored = findAnnouncement(state, group.notification);
    if (stored) stored.groups = [...(stored.groups ?? []), group];
  },
  ANNOUNC_DELETED_GROUP_SUCCESS: (state, { groupId, announcementId }) => {
    const groups = findAnnouncement(state, announcementId)?.groups;
    const position = groups?.findIndex(({ id }) => id === groupId) ?? -1;
    if (position >= 0) groups?.splice(position, 1);
  },

  TEST_ANNOUNCEMENTS_START: (state) => {
    state.testAnnouncement.isLoading = true;
  },
  TEST_ANNOUNCEMENTS_SUCCESS: (state, { status, invalidEmails }) => {
    state.testAnnouncement = { isLoading: false, status, invalidEmails: [...invalidEmails] };
  },
  TEST_ANNOUNCEMENTS_FAIL: (state) => {
    state.testAnnouncement.isLoading = false;
  },
  TEST_ANNOUNCEMENTS_CLEAN_ERRORS: (state) => {
    state.testAnnouncement.status = 0;
    state.testAnnouncement.invalidEmails = [];
  },

  ANNOUNC_SLACK_CHANNELS_START: (state) => {
    state.isLoading = true;
  },
  ANNOUNC_SLACK_CHANNELS_END: (state) => {
    state.isLoading = false;
  },
  ANNOUNC_SET_SLACK_CHANNELS_SUCCESS: (state, { slackChannels }) => ({ ...state, slackChannels }),

  ANNOUNC_LOAD_ROLE_START: (state) => {
    state.loadStates.jobRoles = LOADING;
  },
  ANNOUNC_LOAD_ROLE_SUCCESS: (state, { jobRoles }) => {
    state.loadStates.jobRoles = LOADED;
    state.jobRoles = [...jobRoles];
  },
  ANNOUNC_LOAD_ROLE_FAIL: (state) => {
    state.loadStates.jobRoles = LOADED;
  },
  ANNOUNC_LOAD_DPTS_START: (state) => {
    state.loadStates.departments = LOADING;
  },
  ANNOUNC_LOAD_DPTS_SUCCESS: (state, { departments }) => {
    state.loadStates.departments = LOADED;
    state.departments = [...departments];
  },
  ANNOUNC_LOAD_DPTS_FAIL: (state) => {
    state.loadStates.departments = LOADED;
  },
});

/** A list tells less of an announcement than its own page: what is known already stays. */
function mergeLoaded(stored: Announcement | undefined, loaded: Announcement): Announcement {
  if (stored?.groups) return { ...loaded, ...stored };
  if (stored || !loaded.groups) return { ...loaded, groups: [UNTOLD_GROUP] };
  return loaded;
}

function store(state: State, announcement: Announcement): void {
  const { announcements } = state;
  const position = announcements.findIndex(({ id }) => id === announcement.id);
  const status = announcements[position]?.status;
  if (status !== announcement.status) noteGone(state, status);
  const place = position < 0 ? announcements.length : position;
  announcements.splice(place, 1, announcement as Draft<Announcement>);
}

/** Addresses have ids as text. */
function findAnnouncement({ announcements }: State, id: AnnouncementId | undefined) {
  return announcements.find((announcement) => announcement.id === Number(id));
}

function remove(state: State, id: AnnouncementId): void {
  noteGone(state, findAnnouncement(state, id)?.status);
  state.announcements = state.announcements.filter(
    (announcement) => announcement.id !== Number(id),
  );
}

function noteGone({ goneByStatus }: State, status: string | undefined): void {
  if (status) goneByStatus[status] = (goneByStatus[status] ?? 0) + 1;
}

function setBusy({ loadStates }: State, id: AnnouncementId, isBusy: boolean): void {
  loadStates.announcements[String(id)] = isBusy;
}

/** A corrected announcement changes its status without being counted. So one status may have less than none, and the sum is right. */
function addToCount({ countByStatus }: State, status: string, difference: number): void {
  countByStatus[status] = (countByStatus[status] ?? 0) + difference;
}

function endUpdate(state: State): void {
  state.isUpdating = false;
}
