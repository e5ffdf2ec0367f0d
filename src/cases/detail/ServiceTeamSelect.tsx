/*
 * Lets somebody pick one service team in a dialog, either from a summary grouped by department or,
 * once a search term is set, from the search results. The hook below owns the typed text and moves
 * it through the store: a pause in typing sets the term, the term starts a search, and the results
 * come back through the selector. The component draws whichever list applies and keeps the choice
 * itself. The caller hears of the team when the choice is confirmed, and closes the dialog through
 * onClose.
 */
import { useEffect, useId, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { UserSelectModalFrame } from '#/people/pickers/UserSelectModalFrame';
import { Fields } from '#/ui/kit/Fields';
import { Loader } from '#/ui/kit/Loader';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { caseActions } from '../caseActions';
import { caseLookupThunks } from '../caseLookupCommands';
import { TeamRadio } from './TeamRadio';

interface ServiceTeamSelectProps {
  readonly open: boolean;
  readonly header: string;
  readonly onTeamSelect: (teamId: number) => void;
  readonly onClose: () => void;
}

/** The dialog in which a case gets another team: out of all departments, or by its name. Give each opening a key. */
export function ServiceTeamSelect({ open, header, onTeamSelect, onClose }: ServiceTeamSelectProps) {
  const { formatMessage } = useIntl();
  const search = useTeamSearch(open);
  const { isLoading, isSearching, searchTerm, summaryList, teamsList } = search;
  const [choice, setChoice] = useState<number>();
  // The ids on show right now. Search results carry theirs as pk, turned into a number here so
  // that it can equal a choice made in the summary, where ids are numbers already.
  const listed = searchTerm
    ? teamsList.map(({ pk }) => Number(pk))
    : summaryList.flatMap(({ service_teams: teams }) => teams.map(({ id }) => id));
  // It counts while it can be seen, also when a search has brought the team anew.
  const chosen = listed.find((id) => id === choice);

  const group = useId();
  const drawTeam = (id: number, name: string, memberCount = 0) => (
    <TeamRadio
      key={id}
      group={group}
      name={name}
      detail={formatMessage({ id: 'ui.cases.agents' }, { count: memberCount })}
      isChosen={id === chosen}
      onChoose={() => setChoice(id)}
    />
  );
  // Judges the list on show. The loader is for an empty one, so rows that are already there stay
  // while more is being fetched.
  const isEmpty = searchTerm ? teamsList.length === 0 : summaryList.length === 0;
  return (
    <UserSelectModalFrame
      open={open}
      header={header}
      isLoadingSearch={search.isRunning}
      searchText={search.text}
      onSearch={search.setText}
      selectButtonEnabled={chosen !== undefined}
      onUserSelect={() => {
        // Takes chosen and not choice: a team that the current search has filtered out can't be
        // handed over unseen. The dialog closes either way.
        if (chosen !== undefined) onTeamSelect(chosen);
        onClose();
      }}
      onClose={onClose}
      content={
        <ScrollArea absolute={false} height="min(24rem, 50dvh)">
          {isEmpty && (isLoading || isSearching) && <Loader />}
          {searchTerm && isEmpty && !isLoading && !isSearching && (
            <NoticeMessage
              picture="search"
              content={formatMessage({ id: 'message.no_matching_results' })}
            />
          )}
          {searchTerm
            ? teamsList.map((team) =>
                drawTeam(Number(team.pk), team.display_value, team.member_counts),
              )
            : summaryList
                .filter(({ service_teams: teams }) => teams.length > 0)
                .map(({ department_name: department, service_teams: teams }) => (
                  <Fields key={department} label={department}>
                    {teams.map((team) => drawTeam(team.id, team.team_name, team.member_counts))}
                  </Fields>
                ))}
        </ScrollArea>
      }
    />
  );
}

const TYPING_PAUSE = 500;
const PAGE_SIZE = 24;

/** What is typed, and what that finds once nothing more is. */
function useTeamSearch(open: boolean) {
  const dispatch = useAppDispatch();
  const select = useAppSelector(({ cases }) => cases.teamSelect);
  const { isSearching, searchTerm } = select;
  const [text, setText] = useState('');
  // The term handled last. It is a ref because changing it needs no new render, and the search
  // effect below compares with it.
  const searched = useRef('');

  useEffect(() => {
    if (!open) return;
    // The lists and the term sit in the store and outlast the dialog, so each opening resets them
    // before it asks for the departments.
    dispatch(caseActions.resetTeamList());
    // People hear of failures from the client.
    dispatch(caseLookupThunks.loadDepartmentSummary({ limit: PAGE_SIZE })).catch(passOver);
  }, [dispatch, open]);

  useEffect(() => {
    if (!open || text === searchTerm) return;
    // Each keystroke clears the timer of the one before. With letters typed 200 ms apart, the term
    // is set 500 ms after the last of them, and once.
    const timer = setTimeout(() => dispatch(caseActions.setSearchTeamsTerm(text)), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [dispatch, open, text, searchTerm]);

  // One search at a time; what was typed meanwhile is searched for when it ends.
  useEffect(() => {
    // With "la" still being searched for, a new term "lap" stops here. When isSearching falls, the
    // effect runs again, finds "lap" unlike "la" and searches. A finished search whose term hasn't
    // changed stops here too, or it would start over without end.
    if (!open || isSearching || searchTerm === searched.current) return;
    // Noted before the check for an empty term: whoever clears "lap" and types it again gets a new
    // search, because the empty term was the last one handled.
    searched.current = searchTerm;
    if (!searchTerm) return;
    dispatch(caseActions.isSearchingTeam());
    dispatch(caseLookupThunks.searchServiceTeam()).catch(passOver);
  }, [dispatch, open, isSearching, searchTerm]);

  // Counts the typing pause as running too, so the frame shows activity from the first keystroke
  // and not just from the request on.
  return { ...select, text, setText, isRunning: isSearching || text !== searchTerm };
}
