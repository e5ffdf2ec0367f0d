import type { UnknownRecord } from '#/core/entities/entityRecords';

export interface TaskNote {
  readonly id: number;
  /** Id of the person who wrote it. */
  readonly author: number;
  readonly notes: string;
  readonly sys_date_created: string;
}

/** A case, an approval or a request. Lists send fewer fields than a single record. */
export interface Task {
  readonly id: number;
  readonly eid?: string;
  readonly type?: string;
  readonly title?: string;
  readonly status?: string;
  readonly task_conditions?: UnknownRecord;
  readonly task_notes?: readonly TaskNote[];
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    tasks: Task;
    requests: Task;
  }
}
