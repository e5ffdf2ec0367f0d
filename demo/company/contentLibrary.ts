/*
 * Registers the routes for importing the library as a job and for the timetable of such imports.
 * Jobs are shared with the rest of the world, while the schedules live in a table that only these
 * routes reach. One function writes every schedule, whether first, new or changed. Writing needs
 * the ADMIN group.
 */
import { orNotFound, Reply, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, toText } from '../engine/records';
import type { World } from '../world';

type Schedule = {
  readonly id: string;
  readonly eid: string;
  readonly days_of_week: readonly string[];
  readonly scheduled_time: string;
};

const IMPORT_PATH = '/api/tellwyn/v0.1/vtn/import_all_vtn/';

/** What the platform's own library of answers brings, and when. */
export function addContentLibraryRoutes({ clock, jobs, routes }: World): void {
  const importAll = () => ({});
  // Dated two days and three hours back, so that the job list shows a past import from the
  // beginning.
  jobs.start(importAll, IMPORT_PATH, clock.ago({ days: 2, hours: 3 }));
  const schedules = new Table<Schedule>();
  const readSchedule = (
    eid: string,
    { days_of_week: days, scheduled_time: time }: object & Partial<Schedule>,
  ) =>
    schedules.put({
      id: eid,
      eid,
      days_of_week: Array.isArray(days) ? days.map(toText) : [],
      scheduled_time: `${toText(time)}:00`,
    });
  // Seconds are added on the way in: "22:00" is kept as "22:00:00".
  readSchedule(clock.newId(), { days_of_week: ['mon', 'thu'], scheduled_time: '22:00' });

  routes.get('common/v0.1/job_status', ({ address }) => answerList(jobs.all(), address));
  routes.post('tellwyn/v0.1/vtn/import_all_vtn', (call) => {
    requireGroup(call, 'ADMIN');
    const id = jobs.start(importAll, IMPORT_PATH);
    // Starting a job gives only its id, so the job itself is looked up for the answer.
    return { job: orNotFound(jobs.all().find((job) => job.id === id)) };
  });

  routes.get('tellwyn/v0.1/scheduled_vtn_sync', ({ address }) =>
    answerList(schedules.all(), address),
  );
  routes.post('tellwyn/v0.1/scheduled_vtn_sync', (call) => {
    requireGroup(call, 'ADMIN');
    return new Reply(201, readSchedule(clock.newId(), call.body));
  });
  routes.patch('tellwyn/v0.1/scheduled_vtn_sync/:eid', (call) => {
    requireGroup(call, 'ADMIN');
    // The record is built anew from the body, so a change has to bring both days and time.
    return readSchedule(orNotFound(schedules.get(call.params.eid)).eid, call.body);
  });
}
