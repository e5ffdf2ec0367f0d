/** How far a long-running job of the server has come. */
export const JOB_STATES = {
  SCHEDULED: 'SCHEDULED',
  IN_PROGRESS: 'IN_PROGRESS',
  COMPLETED: 'COMPLETED',
  FAILED: 'FAILED',
} as const;

export type JobState = keyof typeof JOB_STATES;
