import type { Draft } from '@reduxjs/toolkit';
import type { Faq, FaqAnswer, FaqListLoad } from './records';

/** An answer that somebody is still writing. */
export const isUnsaved = ({ eid }: Pick<FaqAnswer, 'eid'>) => !eid;

/**
 * Puts a question in its place in a list, and says whether it stands there. A new answer that somebody is writing in
 * `edited` stays in it, above the others.
 */
export function replaceFaq(list: Draft<Faq>[], faq: Faq, edited?: Faq): boolean {
  const position = list.findIndex(({ eid }) => eid === faq.eid);
  if (position >= 0) list[position] = keepUnsaved(faq, edited) as Draft<Faq>;
  return position >= 0;
}

/** The same; one that isn't listed yet comes last. */
export function putFaq(list: Draft<Faq>[], faq: Faq, edited?: Faq): void {
  if (!replaceFaq(list, faq, edited)) list.push(keepUnsaved(faq, edited) as Draft<Faq>);
}

function keepUnsaved(faq: Faq, edited: Faq | undefined): Faq {
  const unsaved = edited?.answers?.filter(isUnsaved) ?? [];
  if (unsaved.length === 0) return faq;
  const saved = faq.answers?.filter((answer) => !isUnsaved(answer)) ?? [];
  return { ...faq, answers: [...unsaved, ...saved] };
}

export function endListLoad(
  list: Draft<{ readonly listLoad?: FaqListLoad }>,
  state: FaqListLoad['state'],
): void {
  if (list.listLoad) list.listLoad.state = state;
}
