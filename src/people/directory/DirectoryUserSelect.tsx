import { useMemo, useState } from 'react';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { ListFilter } from '#/ui/filter/ListFilter';
import { List } from '#/ui/kit/List';
import { ListItem } from '#/ui/lists/ListItem';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { DIRECTORY_SORT_ORDERS } from './directoryRecords';
import { groupByLetter } from './directorySelectors';
import { UserName } from '../names/UserName';
import { LetterDivider } from './LetterDivider';
import { ListEdge } from './ListEdge';
import { ListFailure } from './ListFailure';
import { LoadingPeople } from './LoadingPeople';
import { NobodyNotice } from './NobodyNotice';
import { PEOPLE_FILTER_TEXTS } from './peopleFilterTexts';
import { SmallPicture } from './SmallPicture';
import { usePeopleToPick, type PickFilter } from './usePeopleToPick';

interface DirectoryUserSelectProps {
  readonly onUserSelect: (user: User) => void;
  /** People who are not offered. */
  readonly excludeIds?: readonly number[];
  /** Marked as chosen until somebody else is. */
  readonly defaultSelectedUser?: User | null;
}

const FILTERS: readonly PickFilter[] = ['MY_TEAM', 'MY_FAVORITES'];
const NOBODY: readonly number[] = [];

/** Picks somebody out of the team or the favorites: `<DirectoryUserSelect excludeIds={[me.id]} onUserSelect={pick} />`. */
export function DirectoryUserSelect({
  onUserSelect,
  excludeIds = NOBODY,
  defaultSelectedUser = null,
}: DirectoryUserSelectProps) {
  const [filterBy, setFilterBy] = useState<PickFilter>('MY_TEAM');
  const [chosen, setChosen] = useState(defaultSelectedUser);
  const handleSelect = (user: User) => {
    setChosen(user);
    onUserSelect(user);
  };
  return (
    <div className="user-select">
      <PickFilterMenu filterBy={filterBy} onChange={setFilterBy} />
      <ScrollArea absolute={false} height="min(24rem, 50dvh)">
        <Candidates
          key={filterBy}
          filterBy={filterBy}
          excludeIds={excludeIds}
          chosenId={chosen?.id}
          onSelect={handleSelect}
        />
      </ScrollArea>
    </div>
  );
}

interface PickFilterMenuProps {
  readonly filterBy: PickFilter;
  readonly onChange: (filterBy: PickFilter) => void;
}

function PickFilterMenu({ filterBy, onChange }: PickFilterMenuProps) {
  const { formatMessage } = useIntl();
  const filters = useMemo(
    () => [
      {
        key: 'filterBy',
        type: 'radio',
        options: FILTERS.map((value) => ({
          value,
          text: PEOPLE_FILTER_TEXTS[value],
          checked: value === filterBy,
        })),
        onChange: (_event: unknown, { value }: { readonly value: string | number }) =>
          onChange(value as PickFilter),
      },
    ],
    [filterBy, onChange],
  );
  return (
    <ListFilter label={formatMessage({ id: PEOPLE_FILTER_TEXTS[filterBy] })} filters={filters} />
  );
}

interface CandidatesProps {
  readonly filterBy: PickFilter;
  readonly excludeIds: readonly number[];
  readonly chosenId: number | undefined;
  readonly onSelect: (user: User) => void;
}

function Candidates({ filterBy, excludeIds, chosenId, onSelect }: CandidatesProps) {
  const { users, next, hasFailed, loadAgain, loadNext } = usePeopleToPick(filterBy);
  if (hasFailed) return <ListFailure onRetry={loadAgain} />;
  if (!users) return <LoadingPeople />;
  const offered = users.filter(
    ({ id, is_active: isActive }) => isActive && !excludeIds.includes(id),
  );
  if (offered.length === 0 && !next) return <NobodyNotice filterBy={filterBy} />;
  return (
    <>
      {groupByLetter(offered, DIRECTORY_SORT_ORDERS.LAST_NAME).map(({ letter, users: people }) => (
        <section key={letter}>
          <LetterDivider letter={letter} />
          <List>
            {people.map((user) => (
              <ListItem
                key={user.id}
                image={<SmallPicture user={user} />}
                name={<UserName user={user} />}
                content={user.title}
                description={user.department}
                isSelected={user.id === chosenId}
                onClick={() => onSelect(user)}
              />
            ))}
          </List>
        </section>
      ))}
      {next && <ListEdge key={next} isReady onReach={loadNext} />}
    </>
  );
}
