/*
 * Ranks what people talked about: topics that the agent understood, and phrases that it didn't.
 * Both lists group the rows, count, sort the largest first and then cut to the number asked for.
 * An empty actual_matched_intent decides which of the two a row belongs to, so no row is in both.
 */
import { groupRows } from './groupRows';
import type { Interaction } from './interaction';
import { isSmallTalk } from './reportRows';

type Rows = readonly Interaction[];

/** Which questions came up most, as the report of the topics lists them. */
export function countTopics(rows: Rows, { searchParams }: URL) {
  // CHITCHAT keeps only small talk, any other text only the rest, and without a type both stay.
  const type = searchParams.get('interaction_type');
  const found = rows.filter(
    (row) => row.actual_matched_intent && (!type || isSmallTalk(row) === (type === 'CHITCHAT')),
  );
  return [...groupRows(found, 'actual_matched_intent')]
    .map(([name, group]) => ({
      'Topic Name': name,
      Count: group.length,
      Type: group.some(isSmallTalk) ? 'Chit Chat' : 'Non Chit Chat',
    }))
    .toSorted((left, right) => right.Count - left.Count)
    .slice(0, readLimit(searchParams.get('num_top_intents')));
}

/** What the agent didn't understand, by the words that phrases have in common. */
export function groupPhrases(rows: Rows, { searchParams }: URL) {
  const search = (searchParams.get('searchbar') ?? '').toLowerCase();
  const unknown = rows.filter((row) => !row.actual_matched_intent);
  const groups = [...groupRows(unknown, 'keywords')]
    .filter(([keywords]) => keywords.includes(search))
    .map(([keywords, group]) => {
      // A phrase counts the people who said it, not how often it was said: three times by one
      // person is 1.
      const phrases = [...groupRows(group, 'interaction_text')]
        .map(([text, said]) => ({ text, count: new Set(said.map((row) => row.user_id)).size }))
        .toSorted((left, right) => right.count - left.count);
      return {
        keywords: keywords || 'Phrases without common keywords',
        total_count: phrases.length,
        phrases,
      };
    })
    .toSorted((left, right) => right.total_count - left.total_count)
    .slice(0, readLimit(searchParams.get('num_top_keywords')));
  // Turned round only after the cut, so ascending shows the same top groups from the smallest up:
  // 9, 5, 2 with a limit of 2 gives 5, 9.
  return searchParams.get('sort_by') === 'ascending' ? groups.toReversed() : groups;
}

function readLimit(text: string | null): number {
  // A missing limit, 0 or text that is no number becomes Infinity, with which slice keeps the
  // whole list.
  return Number(text) || Infinity;
}
