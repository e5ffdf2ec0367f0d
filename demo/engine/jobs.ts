import { orNotFound } from './call';
import type { Fields } from './records';

interface Job {
  readonly finish: () => Fields;
  readonly apiPath: string;
  readonly startedAt: string;
  questions: number;
}

/** Work that takes the server a moment: whoever asks a second time finds it done. */
export class Jobs {
  readonly #jobs: Job[] = [];

  /** Gives the job's id. `finish` does the work, and tells what came of it. */
  start(finish: () => Fields, apiPath = '', startedAt = new Date().toISOString()): number {
    return this.#jobs.push({ finish, apiPath, startedAt, questions: 0 });
  }

  /** For lists, which do no work: there a job is done a moment after its start. */
  all(): Fields[] {
    return this.#jobs.map(({ apiPath, startedAt }, index) => ({
      id: index + 1,
      status: Date.now() - Date.parse(startedAt) > 2000 ? 'COMPLETED' : 'IN_PROGRESS',
      api_path: apiPath,
      sys_date_updated: startedAt,
    }));
  }

  ask(id: number): Fields {
    const job = orNotFound(this.#jobs[id - 1]);
    job.questions += 1;
    if (job.questions === 1) return { id, status: 'IN_PROGRESS', result_details: null };
    return { id, status: 'COMPLETED', result_details: { result: job.finish() } };
  }
}
