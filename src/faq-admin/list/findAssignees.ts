/*
 * Looks up the people who can be chosen as assignees and turns them into dropdown options. Each of
 * the two exported finders builds its own query from what was typed; `find` sends it, asking for
 * at most 100 records, and its errors go on to the caller.
 */
import { uniqBy } from 'es-toolkit/array';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import type { Query } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import type { Faq, TellwynApplication } from '../records';
import { writeAssignee } from './writeAssignee';

type Found = Command<Promise<readonly DropdownOption<string>[]>>;

/** Who looks after questions. */
export const findFaqAssignees = (words: string): Found =>
  find('qvrTellwyn.faqs.general.intentLookup', { assignee: words || 'assigned' });

/** Who looks after topics. */
export function findTopicAssignees(text: string): Found {
  const terms = new FilterQueryBuilder();
  const words = text.split(' ').filter(Boolean);
  // Blank text leaves no words, so the query asks for records that have an assignee. With "ann
  // lee" there are two words, and three fields for each make six `contains` terms.
  if (words.length === 0) terms.notNull('assignee');
  for (const word of words) {
    for (const field of ['first_name', 'last_name', 'email']) {
      terms.or().contains(`assignee.${field}`, word);
    }
  }
  return find('qvrTellwyn.application', { qvr_filters: terms.asQueryString() });
}

function find(
  endpoint: 'qvrTellwyn.application' | 'qvrTellwyn.faqs.general.intentLookup',
  query: Query,
): Found {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await fetchList<Faq | TellwynApplication>(APIcall, {
      url: apiEndpoints.genPath(endpoint),
      query: { ...query, limit: 100 },
      token: true,
      preventShowError: true,
    });
    // Without this, a record with no assignee would become an option with the text "undefined" as
    // its value.
    const kept = answer.results.filter(({ assignee }) => assignee);
    return uniqBy(kept, (record) => record.assignee_first_name).map((record) => ({
      value: String(record.assignee),
      text: writeAssignee(record),
    }));
  };
}
