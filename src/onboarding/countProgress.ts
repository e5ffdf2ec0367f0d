import type { ProgressCounts } from './records';

/** As a manager counts: what is still to come doesn't belong to it yet. */
export function countProgress(summary: ProgressCounts) {
  const {
    complete_state_count: completed = 0,
    delinquent_state_count: delinquent = 0,
    normal_state_count: normal = 0,
    overdue_state_count: overdue = 0,
  } = summary;
  return { completed, total: completed + delinquent + normal + overdue };
}
