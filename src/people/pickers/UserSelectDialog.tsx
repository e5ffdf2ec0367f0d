import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getUserById } from '#/core/users/getUserById';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { Slider } from '#/ui/movement/Slider';
import { getIdFromAddress } from '../getIdFromAddress';
import type { HierarchyNode } from '../hierarchy/records';
import { formatUserName } from '../names/formatUserName';
import { userEntityActions } from '../users/userEntityActions';
import { AgentTeamPicker, hasSeveralTeams } from './AgentTeamPicker';
import { Buildings, describeSurroundings } from './Buildings';
import { Candidates } from './Candidates';
import type { PickerServiceTeam } from './loadCandidates';
import { UserSelectModalFrame } from './UserSelectModalFrame';
import { USER_SCOPES, type CandidateSource, type UserScope } from './userScopes';

export interface UserChoice {
  readonly userID: number;
  readonly name: string;
  /** For agents who work in several teams: the one that was picked. */
  readonly teamID: number | null;
  /** Where the person works. */
  readonly locationID: number | null;
}

export interface UserSelectOptions {
  /** Whom it offers; see `USER_SCOPES`. */
  readonly scope?: UserScope;
  /** For the scopes that ask for agents. Hand over the record of the store, not one made while drawing. */
  readonly serviceTeam?: PickerServiceTeam | null;
  readonly header: string;
  readonly isSearchable?: boolean;
  /** Of the search box. */
  readonly label?: string;
  readonly placeholder?: string;
  /** Chosen at first. */
  readonly defaultSelectedUser?: number | null;
  /** Chosen already, elsewhere: they are marked, and can't be chosen again. */
  readonly defaultSelectedUsers?: readonly number[];
  readonly defaultSelectedBuilding?: number | null;
  readonly onUserSelect: (choice: UserChoice) => void;
  /** Of "subscribers" alone. */
  readonly onBuildingSelect?: (building: { readonly id: number; readonly name: string }) => void;
}

interface UserSelectDialogProps extends UserSelectOptions {
  readonly open: boolean;
  readonly onClose: () => void;
}

const TYPING_PAUSE = 500;
const NOBODY: readonly number[] = [];

/** The dialog of a `UserSelectModal`, for one opening. */
export function UserSelectDialog({
  scope = 'everybody',
  serviceTeam,
  header,
  isSearchable = false,
  label,
  placeholder,
  defaultSelectedUser,
  defaultSelectedUsers = NOBODY,
  defaultSelectedBuilding,
  onUserSelect,
  onBuildingSelect,
  open,
  onClose,
}: UserSelectDialogProps) {
  const { formatMessage } = useIntl();
  const defaultUser = useAppSelector((state) => getUserById(state, defaultSelectedUser));
  const [slide, setSlide] = useState(0);
  const [picked, setPicked] = useState<User>();
  const [building, setBuilding] = useState<HierarchyNode>();
  const [teamStep, setTeamStep] = useState<{ readonly teamID: number | null }>();
  const search = useSearch(open);
  const user = picked ?? defaultUser;
  const slides = USER_SCOPES[scope];

  const changeSlide = (index: number) => {
    setSlide(index);
    setPicked(undefined);
    setBuilding(undefined);
  };
  const handleSelect = () => {
    if (building) {
      const name = [building.name, describeSurroundings(building)].filter(Boolean).join(', ');
      onBuildingSelect?.({ id: building.id, name });
    } else if (user && scope === 'agents' && !teamStep && hasSeveralTeams(user)) {
      setTeamStep({ teamID: null });
      return;
    } else if (user) {
      onUserSelect({
        userID: user.id,
        name: formatUserName(user),
        teamID: teamStep?.teamID ?? null,
        locationID: (user.location && getIdFromAddress(user.location)) || null,
      });
    }
    onClose();
  };

  const drawSlide = (source: CandidateSource) => (
    <ScrollArea absolute={false} height="min(24rem, 50dvh)">
      {source === 'buildings' ? (
        <Buildings
          chosenID={building?.id}
          takenID={defaultSelectedBuilding}
          onChoose={setBuilding}
        />
      ) : (
        <Candidates
          source={source}
          serviceTeam={serviceTeam}
          searchTerm={search.term}
          chosenID={user?.id}
          takenIDs={defaultSelectedUsers}
          onChoose={setPicked}
        />
      )}
    </ScrollArea>
  );
  const list =
    slides.length > 1 ? (
      <Slider tabs={slides} activeSlide={slide} setActiveSlide={changeSlide} carouselSwipe={false}>
        {slides.map(({ title, source }, index) => (
          <div key={title}>{index === slide && drawSlide(source)}</div>
        ))}
      </Slider>
    ) : (
      drawSlide(slides[0].source)
    );
  return (
    <UserSelectModalFrame
      open={open}
      header={header}
      isSearchable={isSearchable}
      isSearchHidden={slides[slide]?.source === 'buildings'}
      isLoadingSearch={search.isRunning}
      searchText={search.text}
      onSearch={search.setText}
      label={label}
      placeholder={placeholder ?? formatMessage({ id: 'message.search_users_by_name' })}
      pickTeam={teamStep !== undefined}
      selectButtonEnabled={teamStep ? teamStep.teamID !== null : Boolean(building ?? user)}
      content={
        teamStep && user ? (
          <AgentTeamPicker
            agent={user}
            teamID={teamStep.teamID}
            onChoose={(teamID) => setTeamStep({ teamID })}
            onBack={() => setTeamStep(undefined)}
          />
        ) : (
          list
        )
      }
      onUserSelect={handleSelect}
      onClose={onClose}
    />
  );
}

/** What is typed, and what is searched for once nothing more is. The found people leave with the dialog. */
function useSearch(open: boolean) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ usersAdmin }) => usersAdmin.isLoading);
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  useEffect(() => {
    if (!open) return;
    const timer = setTimeout(() => setTerm(text), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [open, text]);
  useEffect(() => {
    if (!open) return;
    return () => {
      dispatch(userEntityActions.setSearchUsersTerm(''));
      dispatch(userEntityActions.resetUsersList());
    };
  }, [dispatch, open]);
  return { text, term, setText, isRunning: text !== term || (isLoading && term !== '') };
}
