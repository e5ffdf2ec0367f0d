import { sortBy } from 'es-toolkit/array';
import { isEqual } from 'es-toolkit/predicate';
import {
  buildConditionText,
  readConditionText,
  updateConditionText,
} from './audience/conditionText';
import { toFaqResponseLines, type FaqResponseLine } from './audience/faqResponseLines';
import type { Faq, FaqAnswer, FaqAnswerLine } from './records';

export type AnswerLines = Readonly<Record<string, FaqResponseLine>>;
type PickedFiles = Readonly<Record<string, File>>;

/** A file for a line that is created without it. */
export interface PendingFile {
  readonly conditions: string;
  readonly file: File | undefined;
  readonly lineOrder: number;
  /** Where it is known: two answers can be for the same people. */
  readonly answerEID?: string;
}

interface BuiltAnswer extends FaqAnswer {
  readonly condition: string;
  readonly lines: FaqAnswerLine[];
}

/** All answers of a question as lines that can be edited, each with the audience of its answer. */
export function answerLinesFromFaq(faq: Faq) {
  const lines = toFaqResponseLines(faq, (text) => readConditionText(text).condition);
  const marked = [...(faq.triggers ?? []), ...Object.values(lines)];
  return { lines, isProtected: marked.some((one) => one.is_protected) };
}

/** Makes answers of lines: those for the same people belong together. */
export function answersFromLines<Target extends object>(
  lines: AnswerLines | readonly FaqResponseLine[],
  target: Target,
  pickedFiles: PickedFiles = {},
): {
  readonly newObj: Target & { readonly answers: readonly BuiltAnswer[] };
  readonly fileToUpload: readonly PendingFile[];
} {
  const answers: { readonly isProtected: boolean; readonly answer: BuiltAnswer }[] = [];
  const fileToUpload: PendingFile[] = [];
  for (const line of Object.values(lines)) {
    const conditions = buildConditionText(line);
    const isProtected = line.main_answer_is_protected ?? false;
    const known = answers.find(
      (one) => one.answer.condition === conditions && one.isProtected === isProtected,
    )?.answer;
    const order = known ? (known.lines.length + 1) * 100 : 1;
    const { fileName, attachment } = readResponse(line);
    if (fileName) fileToUpload.push({ conditions, file: pickedFiles[fileName], lineOrder: order });
    else if (!known && !line.response && !line.url) continue;
    const built: FaqAnswerLine = {
      active: line.active ?? true,
      eid: line.eid ?? null,
      order,
      phrase: typeof line.response === 'string' ? line.response : '',
      url: fileName ? '' : line.url,
      ...(attachment && { attachment_eid: attachment }),
    };
    if (known) known.lines.push(built);
    else {
      const answer: BuiltAnswer = {
        active: line.main_answer_active ?? true,
        condition: conditions,
        eid: fileName ? undefined : line.answerEID,
        lines: [built],
      };
      answers.push({ isProtected, answer });
    }
  }
  return { newObj: { ...target, answers: answers.map(({ answer }) => answer) }, fileToUpload };
}

function readResponse({ response }: FaqResponseLine) {
  const { name, attachment_eid: attachment } = (
    typeof response === 'object' && response ? response : {}
  ) as { readonly name?: string; readonly attachment_eid?: string };
  return { fileName: name, attachment };
}

/**
 * The answers of a stored question after its lines were edited. An answer that nobody has touched is named by its eid
 * alone, and stays on the server as it is; so does the audience of one in which only the text has changed.
 */
export function updateAnswers(lines: AnswerLines, stored: Faq, pickedFiles?: PickedFiles) {
  const answers: FaqAnswer[] = [];
  const files: PendingFile[] = [];
  const groups = groupByAnswer(lines);
  const touched: FaqAnswer[] = [];
  for (const [answerEID, group] of groups) {
    const known = stored.answers?.find(({ eid }) => eid === answerEID);
    if (known && isUntouched(group, known)) {
      answers.push({ eid: known.eid });
      continue;
    }
    const { newObj, fileToUpload } = answersFromLines(group, {}, pickedFiles);
    if (!known) {
      answers.push(...newObj.answers);
      files.push(...fileToUpload);
      continue;
    }
    touched.push(known);
    const [first, ...others] = newObj.answers;
    if (!first) continue;
    const condition = updateConditionText(known.condition ?? '', group[0] ?? {});
    answers.push(
      { ...first, condition, eid: known.eid },
      ...others.map((answer) => ({ ...answer, eid: undefined })),
    );
    files.push(
      ...fileToUpload.map((file) =>
        file.conditions === first.condition
          ? { ...file, conditions: condition, answerEID: known.eid }
          : file,
      ),
    );
  }
  // An answer without lines had none to show: nobody can have removed it. All others were removed by hand.
  for (const answer of stored.answers ?? []) {
    if (!answer.eid || groups.has(answer.eid)) continue;
    if (answer.lines?.length) touched.push(answer);
    else answers.push({ eid: answer.eid });
  }
  // Where several are for the same person, the first is said.
  const places = new Map(stored.answers?.map(({ eid }, place) => [eid, place]));
  const inTurn = sortBy(answers, [({ eid }) => (eid && places.get(eid)) ?? places.size]);
  return { answers: inTurn, fileToUpload: files, touched };
}

/** Lines of nobody's answer join the first one for the same people. New answers stand under "". */
function groupByAnswer(lines: AnswerLines): ReadonlyMap<string, readonly FaqResponseLine[]> {
  const groups = new Map<string, FaqResponseLine[]>();
  const add = (eid: string, line: FaqResponseLine) =>
    groups.set(eid, [...(groups.get(eid) ?? []), line]);
  const all = Object.values(lines);
  for (const line of all) if (line.answerEID) add(line.answerEID, line);
  for (const line of all.filter(({ answerEID }) => !answerEID)) {
    const text = buildConditionText(line);
    const home = [...groups].find(
      ([eid, [first]]) =>
        eid &&
        first &&
        buildConditionText(first) === text &&
        (first.main_answer_is_protected ?? false) === (line.main_answer_is_protected ?? false),
    );
    add(home?.[0] ?? '', line);
  }
  return groups;
}

function isUntouched(lines: readonly FaqResponseLine[], stored: FaqAnswer): boolean {
  const before = answerLinesFromFaq({ eid: '', answers: [stored] }).lines;
  return isEqual(lines.map(describeLine), Object.values(before).map(describeLine));
}

function describeLine(line: FaqResponseLine) {
  return [
    line.eid ?? null,
    line.active ?? true,
    line.main_answer_active ?? true,
    line.response ?? '',
    line.url ?? '',
    buildConditionText(line),
  ];
}
