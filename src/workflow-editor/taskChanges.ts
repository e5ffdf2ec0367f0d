import { RunningWork } from '#/core/store/runningWork';

/** What is being changed in the tasks of a workflow, or in their order. */
export const taskChanges = new RunningWork();
