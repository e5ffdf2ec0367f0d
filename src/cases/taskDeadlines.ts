import { readDate, type DateInput } from '#/core/dates/readDate';
import type { Task } from './records';

/** The part of the time to resolve that has to be left when the answer is due. */
const RESERVE = 0.25;

/** Whether somebody should look at the task soon. */
export function isTaskAtRisk(task: Partial<Task>, moment: DateInput): boolean {
  const reserve = (task.resolve_sla ?? 0) * RESERVE * 60_000;
  return !task.closed_datetime && isAfter(moment, task.response_deadline, reserve);
}

/** Whether the answer is late. What was late once stays so. */
export function isTaskBreached(task: Partial<Task>, moment: DateInput): boolean {
  if (task.response_sla_breach) return true;
  return !task.closed_datetime && isAfter(moment, task.response_deadline);
}

/** Nothing holds for what can't be read. */
function isAfter(moment: DateInput, deadline: string | undefined, reserve = 0): boolean {
  return readDate(moment).valueOf() > readDate(deadline).valueOf() - reserve;
}
