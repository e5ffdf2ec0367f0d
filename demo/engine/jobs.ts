import { orNotFound } from './call';
import type { Fields } from './records';

interface Job {
  readonly finish: () => Fields;
  questions: number;
}

/** Work that takes the server a moment: whoever asks a second time finds it done. */
export class Jobs {
  readonly #jobs: Job[] = [];

  /** Gives the job's id. `finish` does the work, and tells what came of it. */
  start(finish: () => Fields): number {
    return this.#jobs.push({ finish, questions: 0 });
  }

  ask(id: number): Fields {
    const job = orNotFound(this.#jobs[id - 1]);
    job.questions += 1;
    if (job.questions === 1) return { id, status: 'IN_PROGRESS', result_details: null };
    return { id, status: 'COMPLETED', result_details: { result: job.finish() } };
  }
}
