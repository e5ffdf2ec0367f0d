import type { Command } from '#/core/store/command';
import { takeStart } from '#/core/utilities/takeStart';
import { formatMessage } from '#/i18n/formatMessage';
import { openConsoleTexts } from '#/i18n/languages';
import { readDay } from './readDay';
import type { Faq, FaqAnswer } from './records';
import { sortLines } from './sortLines';

/** Somebody else has changed an answer while it was being edited. Saving it once more puts the own one in its place. */
export class AnswerChangedError extends Error {}

/** By answer: what was saved here last, or shown to who wanted to save over it. */
const knownVersions = new Map<string, string>();

export function rememberVersion(answer: FaqAnswer): void {
  if (answer.eid) knownVersions.set(answer.eid, describeVersion(answer));
}

/** Enough of an answer to know it by. */
const QUOTED = 300;

/**
 * Rejects when the server has another answer than the one that was opened, unless that other one is known here. An
 * answer that is gone is left for the server to refuse. Where nothing else shows the other one, the error quotes it.
 */
export function requireUnchanged(
  opened: readonly FaqAnswer[],
  { answers = [] }: Faq,
  { isQuoted = false } = {},
): Command<Promise<void>> {
  return async () => {
    const changed = opened.flatMap((answer) => {
      const stored = answers.find(({ eid }) => eid === answer.eid);
      return stored && hasChanged(answer, stored) ? [stored] : [];
    });
    if (changed.length === 0) return;
    changed.forEach(rememberVersion);
    await openConsoleTexts();
    throw new AnswerChangedError(
      isQuoted
        ? formatMessage({ id: 'console.faqs.changed_to', values: { text: quote(changed) } })
        : formatMessage({ id: 'console.faqs.changed_meanwhile' }),
    );
  };
}

function quote(answers: readonly FaqAnswer[]): string {
  const lines = answers.flatMap((answer) => sortLines(answer));
  const text = lines.flatMap(({ phrase }) => phrase || []).join(' ');
  const start = takeStart(text, QUOTED);
  return start === text ? text : `${start}…`;
}

function hasChanged(opened: FaqAnswer, stored: FaqAnswer): boolean {
  const version = describeVersion(stored);
  return version !== describeVersion(opened) && version !== knownVersions.get(stored.eid ?? '');
}

/** What it says, to whom and when. Addresses of files change by themselves. */
function describeVersion(answer: FaqAnswer): string {
  const lines = sortLines(answer).map(({ eid, phrase }) => [eid, phrase ?? '']);
  return JSON.stringify([
    answer.condition ?? '',
    answer.else_condition ?? false,
    readDay(answer.start_date),
    readDay(answer.end_date),
    lines,
  ]);
}
