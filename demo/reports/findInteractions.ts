import { Refusal } from '../engine/call';
import { parseFilter } from '../engine/filter';
import { readFilter } from '../engine/list';
import type { User } from '../people/users';
import type { Interaction } from './interaction';

/** Those of the interactions that a figure or a list asks for: by days, by what it spared, by words and conditions. */
export function findInteractions(all: readonly Interaction[], { searchParams }: URL) {
  const get = (name: string) => searchParams.get(name) ?? '';
  const [start, end] = [get('start_date'), get('end_date') || '9999'];
  const deflected = DEFLECTED[get('deflected')];
  const words = get('query').toLowerCase().split(/\s+/).filter(Boolean);
  // Conditions on the shown articles speak of the same ones as "kb_articles".
  const isMeant = parseFilter(readFilter(searchParams).replaceAll('kb_results__', 'kb_articles__'));
  return all.filter((row) => {
    const day = row.date.slice(0, 10);
    return (
      day >= start &&
      day <= end &&
      (deflected === undefined || row.deflected === deflected) &&
      isMeant(row) &&
      hasWords(row, words)
    );
  });
}

const DEFLECTED: Readonly<Record<string, boolean | null>> = {
  true: true,
  false: false,
  null: null,
};

function hasWords(row: Interaction, words: readonly string[]): boolean {
  if (words.length === 0) return true;
  const text = [
    row.interaction_text,
    row.actual_matched_intent,
    row.user_name,
    row.case_reference,
    row.keywords,
  ]
    .join(' ')
    .toLowerCase();
  return words.every((word) => text.includes(word));
}

/** What people ask is read by those who look after something in the company, whatever it is. */
export function requireAdministrator({ user }: { readonly user: User }): void {
  if (!isAdministrator(user)) throw new Refusal(403, 'You have no permission to do this.');
}

export function isAdministrator({ groups }: User): boolean {
  return groups.some((name) => name.endsWith('ADMIN'));
}
