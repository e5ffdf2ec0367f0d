import { ACTION_TYPES } from '#/core/actionTypes';
import './announcementLateRules';
import type {
  Announcement,
  AnnouncementGroup,
  AnnouncementId,
  AudienceOption,
  SlackCatalogue,
} from './records';

interface Pagination {
  readonly next?: string | null;
  readonly prev?: string | null;
  readonly goneBefore?: number;
}

interface TestResult {
  readonly status: number;
  readonly invalidEmails?: readonly string[];
}

export const announcementActions = {
  loadAnnouncementsStart: (status: string) => ({
    type: ACTION_TYPES.LOAD_ANNOUNCEMENTS_START,
    status,
  }),
  loadAnnouncementsSuccess: (
    announcements: readonly Announcement[],
    status: string,
    pagination: Pagination,
    count: number,
  ) => ({
    type: ACTION_TYPES.LOAD_ANNOUNCEMENTS_SUCCESS,
    announcements,
    status,
    pagination,
    count,
  }),
  loadAnnouncementsFail: (error: string, status: string) => ({
    type: ACTION_TYPES.LOAD_ANNOUNCEMENTS_FAIL,
    error,
    status,
  }),

  loadOneAnnouncementSuccess: (announcement: Announcement) => ({
    type: ACTION_TYPES.GET_ANNOUNC_SUCCESS,
    announcement,
  }),
  loadOneAnnouncementFail: (errorMsg: string, announcementId?: AnnouncementId) => ({
    type: ACTION_TYPES.GET_ANNOUNC_FAIL,
    errorMsg,
    announcementId,
  }),

  /** A form for a new one has opened. */
  createNewAnnouncement: () => ({ type: ACTION_TYPES.NEW_ANNOUNCEMENT_CREATED }),
  postOneAnnouncementStart: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.POST_ANNOUNC_START,
    announcementId,
  }),
  postOneAnnouncementEnd: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.POST_ANNOUNC_END,
    announcementId,
  }),
  /** Without a previous status it is one more. */
  saveStatusSuccess: (announcementId: AnnouncementId, status: string, previousStatus?: string) => ({
    type: ACTION_TYPES.SAVE_ANNOUNC_STATUS_SUCCESS,
    announcementId,
    status,
    previousStatus,
  }),
  updateAnnouncementStart: () => ({ type: ACTION_TYPES.ANNOUNC_UPDATE_START }),
  updateAnnouncementSuccess: () => ({ type: ACTION_TYPES.ANNOUNC_UPDATE_SUCCESS }),
  updateAnnouncementFail: () => ({ type: ACTION_TYPES.ANNOUNC_UPDATE_FAIL }),
  deleteOneAnnouncementStart: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.DELETE_ANNOUNC_START,
    announcementId,
  }),
  deleteAnnouncementSuccess: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.DELETE_ANNOUNCEMENT_SUCCESS,
    announcementId,
  }),
  startRecall: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.START_RECALL_ANNOUNCEMENT,
    announcementId,
  }),
  successRecall: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.SUCCESS_RECALL_ANNOUNCEMENT,
    announcementId,
  }),
  failRecall: (announcementId: AnnouncementId) => ({
    type: ACTION_TYPES.FAIL_RECALL_ANNOUNCEMENT,
    announcementId,
  }),

  updateGroupSavedSuccess: (group: AnnouncementGroup) => ({
    type: ACTION_TYPES.ANNOUNC_SAVE_GROUP_SUCCESS,
    group,
  }),
  updateGroupAddedSuccess: (group: AnnouncementGroup) => ({
    type: ACTION_TYPES.ANNOUNC_ADDED_GROUP_SUCCESS,
    group,
  }),
  updateGroupDeletedSuccess: (
    groupId: AnnouncementGroup['id'],
    announcementId: AnnouncementGroup['notification'],
  ) => ({ type: ACTION_TYPES.ANNOUNC_DELETED_GROUP_SUCCESS, groupId, announcementId }),

  testAnnouncementsStart: () => ({ type: ACTION_TYPES.TEST_ANNOUNCEMENTS_START }),
  testAnnouncementsSuccess: ({ status, invalidEmails = [] }: TestResult) => ({
    type: ACTION_TYPES.TEST_ANNOUNCEMENTS_SUCCESS,
    status,
    invalidEmails,
  }),
  testAnnouncementsFail: () => ({ type: ACTION_TYPES.TEST_ANNOUNCEMENTS_FAIL }),
  testAnnouncementsCleanErrors: () => ({ type: ACTION_TYPES.TEST_ANNOUNCEMENTS_CLEAN_ERRORS }),

  slackChannelsStart: () => ({ type: ACTION_TYPES.ANNOUNC_SLACK_CHANNELS_START }),
  slackChannelsEnd: () => ({ type: ACTION_TYPES.ANNOUNC_SLACK_CHANNELS_END }),
  setSlackChannelsSuccess: (slackChannels: SlackCatalogue) => ({
    type: ACTION_TYPES.ANNOUNC_SET_SLACK_CHANNELS_SUCCESS,
    slackChannels,
  }),

  loadJobRolesStart: () => ({ type: ACTION_TYPES.ANNOUNC_LOAD_ROLE_START }),
  loadJobRolesSuccess: (jobRoles: readonly AudienceOption[]) => ({
    type: ACTION_TYPES.ANNOUNC_LOAD_ROLE_SUCCESS,
    jobRoles,
  }),
  loadJobRolesFail: (errorMsg: string) => ({ type: ACTION_TYPES.ANNOUNC_LOAD_ROLE_FAIL, errorMsg }),
  loadDepartmentsStart: () => ({ type: ACTION_TYPES.ANNOUNC_LOAD_DPTS_START }),
  loadDepartmentsSuccess: (departments: readonly AudienceOption[]) => ({
    type: ACTION_TYPES.ANNOUNC_LOAD_DPTS_SUCCESS,
    departments,
  }),
  loadDepartmentsFail: (errorMsg: string) => ({
    type: ACTION_TYPES.ANNOUNC_LOAD_DPTS_FAIL,
    errorMsg,
  }),
};
