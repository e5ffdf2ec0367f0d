/*
 * Offers two ways to fill a group, by ticking people found by name or by building a filter, and
 * shows the matching people in a table below. The filter bar and the ticks are drafts in local
 * state. They reach the group only when add hands new parts to onChange, after which the used
 * draft is emptied. In filter mode the table previews the very expression that would be added.
 */
import { useMemo, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { readUserId, writeUserPart } from '../groupExpression';
import type { GroupParts } from '../records';
import { joinAppliedFilters, writeNameSearch } from './attributeFilter';
import styles from './groupEditor.module.css';
import { MemberTable } from './MemberTable';
import { EMPTY_FILTER_BAR, UserGroupFilterBar } from './UserGroupFilterBar';

interface AvailableUsersPaneProps {
  readonly parts: GroupParts;
  readonly onChange: (parts: GroupParts) => void;
}

/** Finds people for a group: by name, to be ticked one by one, or by what they have in common. */
export function AvailableUsersPane({ parts, onChange }: AvailableUsersPaneProps) {
  const { formatMessage } = useIntl();
  const [bar, setBar] = useState(EMPTY_FILTER_BAR);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const isSearch = bar.mode === 'search';
  const filter = joinAppliedFilters(bar.filters, bar.matchType);
  const names = bar.search === undefined ? '' : writeNameSearch(bar.search);

  // Until somebody is ticked, the table marks the people already picked. After that the ticked ids
  // alone are the selection. The memo keeps the same object while neither changes.
  const selection = useMemo(() => {
    const picked = parts.users.flatMap((part) => readUserId(part) ?? []);
    // Those who are in the group already leave it through their chips.
    return { selectedIds: chosen.length > 0 ? chosen : picked, setSelectedIds: setChosen };
  }, [chosen, parts.users]);

  const canAdd = isSearch ? chosen.length > 0 : filter !== '';
  const add = () => {
    if (isSearch) {
      // This replaces the list of picked people, so the chosen ids have to include those who
      // should stay.
      onChange({ ...parts, users: chosen.map(writeUserPart) });
      setChosen([]);
    } else {
      // A filter is put behind the existing ones instead. Only the bar's filters are emptied; its
      // mode and match type stay.
      onChange({ ...parts, filters: [...parts.filters, filter] });
      setBar({ ...bar, filters: [] });
    }
  };
  return (
    <div className={styles.pane}>
      <UserGroupFilterBar value={bar} onChange={setBar} />
      <div className={styles.heading}>
        <h3>{formatMessage({ id: 'console.groups.filters_preview' })}</h3>
        <div className={styles.adding}>
          {/* Saving the group doesn't add them. */}
          {canAdd && <span>{formatMessage({ id: 'console.groups.not_added' })}</span>}
          <Button basic size="small" icon="add" disabled={!canAdd} onClick={add}>
            {formatMessage({ id: 'console.groups.add_to_group' })}
          </Button>
        </div>
      </div>
      <MemberTable
        filter={isSearch ? names : filter}
        selection={isSearch ? selection : undefined}
      />
    </div>
  );
}
