import { isPlain } from '#/core/forms/areValuesEqual';
import { describeAudienceConditions } from '../../audience/describeAudienceConditions';
import type { FaqResponseLine } from '../../audience/faqResponseLines';
import type { AudienceCondition } from '../../audience/records';

/** All lines that the agent says to the same people. */
export interface AnswerGroup {
  readonly key: string;
  /** Whom it is for, in words. */
  readonly summary: string;
  readonly audience: AudienceCondition;
  readonly answerEID?: string;
  readonly isActive: boolean;
  readonly isProtected: boolean;
  readonly lines: readonly FaqResponseLine[];
}

export function groupAnswers(lines: readonly FaqResponseLine[]): readonly AnswerGroup[] {
  const groups = new Map<string, AnswerGroup & { readonly lines: FaqResponseLine[] }>();
  for (const line of lines) {
    const audience = line.locationdeptrole ?? {};
    const { locationDepartment, locationDeptRoleName } = describeAudienceConditions(audience);
    const isProtected = line.main_answer_is_protected === true;
    const key = `${locationDeptRoleName}/${isProtected}`;
    const known = groups.get(key);
    if (known) known.lines.push(line);
    else {
      groups.set(key, {
        key,
        summary: locationDepartment,
        audience,
        answerEID: line.answerEID,
        isActive: line.main_answer_active ?? true,
        isProtected,
        lines: [line],
      });
    }
  }
  return [...groups.values()];
}

/** Lines as workflows keep them: by position, with a mark on the first whether another answer is wanted. */
export function readLines(value: unknown): readonly FaqResponseLine[] {
  if (typeof value !== 'object' || value === null) return [];
  return Object.values(value)
    .filter(isPlain)
    .filter((line) => Object.keys(line).some((key) => key !== ADD_NEW));
}

const ADD_NEW = 'addNewResponses';

export function writeLines(lines: readonly FaqResponseLine[], wantsAnother = false): object {
  const [first, ...others] = lines;
  const marked = { ...first, [ADD_NEW]: wantsAnother ? 'truly' : 'falsy' };
  return Object.fromEntries([marked, ...others].entries());
}

export function wantsAnotherAnswer(value: unknown): boolean {
  const [first] = typeof value === 'object' && value ? Object.values(value) : [];
  return isPlain(first) && first[ADD_NEW] === 'truly';
}

/** A copy of what came with the platform, for everybody, that can be changed. */
export function copyLine(line: FaqResponseLine): FaqResponseLine {
  return {
    ...line,
    active: true,
    answerEID: '',
    eid: null,
    is_protected: false,
    locationdeptrole: {},
    main_answer_active: true,
    main_answer_is_protected: false,
  };
}
