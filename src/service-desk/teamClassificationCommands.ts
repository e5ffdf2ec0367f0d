import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { Command } from '#/core/store/command';
import { fetchDeskPage } from './fetchDeskPage';
import type { TeamClassification } from './records';

interface ClassificationSearch {
  readonly searchQuery?: string;
  /** The kind of department whose teams are meant: "IT". */
  readonly departmentName?: string;
  readonly id?: number;
}

/** What kinds of teams there are, for pickers. */
export function searchTeamClassifications({
  searchQuery = '',
  departmentName,
  id,
}: ClassificationSearch): Command<Promise<readonly TeamClassification[]>> {
  return async (dispatch) => {
    const terms = new FilterQueryBuilder();
    if (departmentName) terms.equalTo('service_department', departmentName);
    if (id) terms.equalTo('id', id);
    const words = searchQuery.trim().split(' ').filter(Boolean);
    for (const [index, word] of words.entries()) {
      if (index > 0) terms.or();
      terms.contains('name', word).or().contains('description', word);
    }
    const { results } = await dispatch(
      fetchDeskPage<TeamClassification>(
        'qvrCaseMgmt.serviceTeamClassification',
        { limit: 30, orderBy: 'name' },
        terms.asQueryString(),
      ),
    );
    // The department narrows only the first group of the filter.
    return results.filter(({ service_department: kind }) => kind === (departmentName ?? kind));
  };
}
