import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { describeFailure } from '#/backend/http/describeFailure';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { announcementActions } from './announcementActions';
import { countRecipients } from './announcementSelectors';
import { audienceThunks } from './audienceCommands';
import type { Announcement, AnnouncementId } from './records';

const lists = new NewestLoad();
/** The announcement that is open. */
const single = new NewestLoad();

/** Whoever shows what was loaded also says that it could not be. */
const QUIETLY = { token: true, preventShowError: true } as const;

export const announcementLoadThunks = {
  /**
   * The next page of those with one status. After the last one, and after something has left the status, it begins anew.
   * It goes on to the first that isn't known. False when it could not be had: why stands in the store.
   */
  loadAnnouncementsByStatus:
    (status: string, isExtra = false): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      const client = isExtra ? forExtras(APIcall) : APIcall;
      dispatch(announcementActions.loadAnnouncementsStart(status));
      const countGone = () => getState().announcement.goneByStatus[status] ?? 0;
      const { announcements, pagination: pages } = getState().announcement;
      const last = pages[status] ?? {};
      const { next } = last;
      const goneBefore = countGone();
      const isShifted = goneBefore > (last.goneBefore ?? 0);
      const known = new Set(announcements.map(({ id }) => id));
      const loadPage = async (url: string): Promise<void> => {
        const answer = await lists.add(
          client.get<ListAnswer<Announcement>>({
            url,
            query: {
              qvr_filters: new FilterQueryBuilder().equalTo('status', status).asQueryString(),
              order_by: '-sys_date_updated',
            },
            ...QUIETLY,
          }),
        );
        if (answer === 'dropped') return;
        const { results, next: following, previous, count } = readList(answer);
        // Where some have left while a further page was on its way, it may have passed over as many: there is more to load.
        const isDoubtful = next && countGone() > goneBefore;
        const pagination = isDoubtful ? last : { next: following, prev: previous, goneBefore };
        dispatch(announcementActions.loadAnnouncementsSuccess(results, status, pagination, count));
        const isNews = results.some(({ id }) => !known.has(id));
        if (following && !isNews) await loadPage(following);
      };
      try {
        await loadPage((!isShifted && next) || apiEndpoints.genPath('qvrNotification.getAll'));
        return true;
      } catch (error) {
        dispatch(announcementActions.loadAnnouncementsFail(describeFailure(error), status));
        return false;
      }
    },

  /** Loads all of one announcement, with whom it reaches. Rejects when it can't be had. */
  loadOneAnnouncement:
    (id: AnnouncementId): Command<Promise<Announcement | 'dropped'>> =>
    async (dispatch) => {
      try {
        const announcement = await single.begin(dispatch(fetchAnnouncement(id)));
        if (announcement !== 'dropped') {
          dispatch(announcementActions.loadOneAnnouncementSuccess(announcement));
        }
        return announcement;
      } catch (error) {
        dispatch(announcementActions.loadOneAnnouncementFail(describeFailure(error)));
        throw error;
      }
    },

  /** What is on its way is older than what is about to be saved. */
  dropOneAnnouncement: () => single.drop(),
};

export function fetchAnnouncement(id: AnnouncementId): Command<Promise<Announcement>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrNotification.notification', { notificationID: id });
    const record = readRecord(await APIcall.get<Announcement>({ url, ...QUIETLY }));
    // One that goes to channels alone may come without any.
    const body = { ...record, groups: record.groups ?? [] };
    const total = countRecipients(body.groups);
    const announcement =
      total > 0
        ? { ...body, time_limit: await dispatch(audienceThunks.getTimeLimit(total)) }
        : body;
    if (!announcement.groups.some(({ adhoc_group: id }) => id)) return announcement;

    const groups = await Promise.all(
      announcement.groups.map(async (group) => {
        const { adhoc_group: groupId, user_count: active = 0 } = group;
        if (!groupId) return { group, active, real: active };
        const members = await dispatch(audienceThunks.countMembers(groupId));
        return { group: { ...group, real_members: members.real }, ...members };
      }),
    );
    return {
      ...announcement,
      groups: groups.map(({ group }) => group),
      real_members: groups.reduce((sum, { real }) => sum + real, 0),
      user_count: groups.reduce((sum, { active }) => sum + active, 0),
    };
  };
}
