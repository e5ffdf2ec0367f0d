import { sortBy } from 'es-toolkit/array';
import type { FaqAnswer, FaqAnswerLine } from './records';

/** The lines of an answer as people read them, whatever order the server lists them in. */
export function sortLines({ lines = [] }: Pick<FaqAnswer, 'lines'>): FaqAnswerLine[] {
  return sortBy(lines, ['order']);
}
