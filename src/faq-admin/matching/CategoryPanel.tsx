/*
 * Shows the categories of the matching wizard with a search above them. The rows and the chosen
 * one are read from the store, while the search term, the load state and the handlers come from
 * `lists`. Choosing a row hands its id and the ids of its matching keywords back to `lists`, which
 * the neighbouring panels share.
 */
import { useAppSelector } from '#/core/store/hooks';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { PanelHeader } from '#/lumeno/admin/wizard/PanelHeader';
import { PanelList } from '#/lumeno/admin/wizard/PanelList';
import { PanelSearch } from '#/lumeno/admin/wizard/PanelSearch';
import type { AgentEntity } from '../records';
import type { MatchingLists } from './useMatchingLists';

/** Groups of keywords, found by their own name or by a keyword. */
export function CategoryPanel({ lists }: { readonly lists: MatchingLists }) {
  const { formatMessage } = useIntl();
  // A category without a name is listed by its `eid`, so that its row can still be read and
  // chosen.
  const categories = useAppSelector((state) => state.matchingWizard.entityResults);
  const chosen = useAppSelector((state) => state.matchingWizard.selections.entityEid);
  // One load state serves both the search box and the list, and `reload` is what the list offers
  // as a retry.
  const { state, reload } = lists.categories;
  return (
    <>
      <PanelHeader
        content={formatMessage({ id: 'console.common.categories' })}
        subheader={formatMessage({ id: 'console.matching.categories_hint' })}
      />
      <PanelSearch
        value={lists.categoryTerm}
        onSearch={lists.searchCategories}
        loading={state === 'loading'}
      />
      <PanelList
        state={state}
        onRetry={reload}
        empty={formatMessage({ id: 'console.list.no_matches' })}
        items={categories.map((category) => ({
          key: category.eid,
          name: category.name || category.eid,
          description: <CategoryDescription category={category} />,
          active: category.eid === chosen,
          wordEids: category.entity_value_eids ?? undefined,
        }))}
        onSelection={({ key, wordEids }) => lists.chooseCategory(key, wordEids)}
      />
    </>
  );
}

function CategoryDescription({ category }: { readonly category: AgentEntity }) {
  const { formatMessage } = useIntl();
  const { description, sys_date_created: created, type } = category;
  const words = category.words ?? [];
  // A category with a creation date gets its plain description. For others a line is added that
  // says why they were found: with a `type`, that the category itself matched, otherwise how many
  // keywords did. Two entries in `words` give a count of 2, with both names below.
  if (created) return description;
  return (
    <>
      {description}
      <br />
      <strong>
        {type
          ? formatMessage({ id: 'console.matching.category_match' })
          : formatMessage({ id: 'console.matching.keywords_found' }, { count: words.length })}
      </strong>
      {words.length > 0 && (
        <>
          <br />
          <em>{joinNames(words)}</em>
        </>
      )}
    </>
  );
}
