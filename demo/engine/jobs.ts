import { orNotFound } from './call';
import type { Fields } from './records';

const CANCELLED: Fields = {
  status: 'FAILED',
  result_details: { message: 'The job was cancelled.' },
};

interface Job {
  finish: () => Fields;
  readonly apiPath: string;
  readonly startedAt: string;
  questions: number;
}

/** Work that takes the server a moment: whoever asks a second time finds it done. */
export class Jobs {
  /** Why the next job that would be done fails instead. */
  nextFailure: string | undefined;
  readonly #jobs: Job[] = [];

  /** Gives the job's id. `finish` does the work, and tells what came of it. */
  start(finish: () => Fields, apiPath = '', startedAt = new Date().toISOString()): number {
    return this.startOwn(() => ({ result_details: { result: finish() } }), apiPath, startedAt);
  }

  /** For jobs that tell what came of them in fields of their own. */
  startOwn(finish: () => Fields, apiPath = '', startedAt = new Date().toISOString()): number {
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

  /** It does its work no more. One that is done stays so. */
  cancel(id: number): void {
    const job = orNotFound(this.#jobs[id - 1]);
    if (job.questions < 2) job.finish = () => CANCELLED;
  }

  ask(id: number): Fields {
    const job = orNotFound(this.#jobs[id - 1]);
    job.questions += 1;
    if (job.questions === 1) return { id, status: 'IN_PROGRESS', result_details: null };
    const message = this.nextFailure;
    this.nextFailure = undefined;
    if (message) return { id, status: 'FAILED', result_details: { message } };
    return { id, status: 'COMPLETED', ...job.finish() };
  }
}
