import { jobRoleThunks } from '#/catalog-admin/jobRoleCommands';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { User } from '#/core/users/records';
import { getManagerId } from '#/people/getManagerId';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import type { ListPage } from '../performanceCommands';
import { joinActivities, type PerformedActivity } from '../progress/progressSelectors';
import {
  escapeTerm,
  fetchActivities,
  fetchScheduledEntry,
  fetchSummaries,
  fetchTemplatesOf,
} from '../progressRequests';
import { DEPARTING_EMPLOYEE } from '../records';
import type { PerformanceRow } from './PerformanceTable';

interface PerformancePage extends ListPage {
  /** The role whose activities count. */
  readonly filterBy?: string;
  readonly searchTerm?: string;
}

interface PersonDetail {
  readonly user: User;
  readonly jobRole?: string;
  readonly manager?: User;
  readonly activities: readonly PerformedActivity[];
}

/** How far people are who leave, and those who do something for them. The page keeps what these commands bring. */
export const offboardingPerformanceThunks = {
  /** Who can't be named is left out, but counted. */
  loadOffboardingPerformanceList:
    ({
      filterBy = DEPARTING_EMPLOYEE,
      limit = 24,
      offset,
      orderBy,
      searchTerm = '',
    }: PerformancePage): Command<Promise<ListAnswer<PerformanceRow>>> =>
    async (dispatch) => {
      const term = escapeTerm(searchTerm);
      const search = term && `&user.nickname__IC=${term}&ORuser.last_name__IC=${term}`;
      const filter = `type__EQ=${filterBy}&status__!EQ=ARCHIVED${search}`;
      const query = { qvr_filters: filter, limit, offset, order_by: orderBy };
      const { people, results, ...page } = await dispatch(fetchSummaries(query));
      const byId = new Map(people.map((user) => [user.id, user]));
      const rows = results.flatMap((summary) => {
        const user = byId.get(summary.user);
        return user ? [{ ...summary, user }] : [];
      });
      return { ...page, results: rows };
    },

  loadOffboardingPerformanceDetail:
    (userID: number, type: string): Command<Promise<PersonDetail>> =>
    async (dispatch) => {
      const [activities, person] = await Promise.all([
        dispatch(loadActivities(userID, type)),
        dispatch(loadPerson(userID)),
      ]);
      return { ...person, activities };
    },
};

function loadActivities(
  userID: number,
  type: string,
): Command<Promise<readonly PerformedActivity[]>> {
  return async (dispatch) => {
    const activities = await dispatch(fetchActivities(userID, type));
    const templates = await dispatch(fetchTemplatesOf(activities));
    const scheduled = await dispatch(fetchScheduledEntry(userID, type));
    return joinActivities([...activities, scheduled], {}, templates);
  };
}

function loadPerson(userID: number): Command<Promise<Omit<PersonDetail, 'activities'>>> {
  return async (dispatch) => {
    const user = await dispatch(userLoadThunks.addUserEntity(userID, true));
    const { job_role: address } = user;
    // Without the two names there is still all that the person has to do.
    const jobRole = address
      ? await dispatch(jobRoleThunks.getUserJobRole(address)).catch(passOver)
      : undefined;
    const managerID = getManagerId(user);
    const manager = managerID
      ? await dispatch(userLoadThunks.addUserEntity(managerID, true, true)).catch(passOver)
      : undefined;
    return { user, jobRole: jobRole?.name, manager };
  };
}
