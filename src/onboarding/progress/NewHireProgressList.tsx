import { useCallback, useEffect } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { List } from '#/ui/kit/List';
import { Loader } from '#/ui/kit/Loader';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { onboardProgressManagerViewActions } from '../managerViewActions';
import { onboardProgressManagerViewThunks } from '../managerViewCommands';
import { NewHireFilter } from './NewHireFilter';
import { NewHireItem } from './NewHireItem';
import styles from './progress.module.css';
import { selectManagerOnboardingProgress } from './progressSelectors';

interface NewHireProgressListProps {
  /** Whose activities the address says are open beside the list. */
  readonly params: { readonly userID?: number | string };
}

/** The manager's new colleagues, and how far each of them is. */
export function NewHireProgressList({ params: { userID } }: NewHireProgressListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const title = formatMessage({ id: 'label.admin_title_onboarding_activities' });
  usePageTitle(title);
  const load = useCallback(() => {
    dispatch(onboardProgressManagerViewThunks.getOnboardProgressManagerView());
  }, [dispatch]);
  useEffect(() => {
    dispatch(onboardProgressManagerViewActions.resetOptions());
    load();
  }, [dispatch, load]);
  const people = useAppSelector(selectManagerOnboardingProgress);
  const { filterBy, sortBy } = useAppSelector((state) => state.onboardProgressManagerView);
  const { failed, isLoading, isLoadingNext, pagination } = useAppSelector(
    ({ onboardProgressManagerView }) => onboardProgressManagerView.getOnboardProgressManagerView,
  );
  const selectedID = useAppSelector(
    ({ onboardProgressManagerView }) => onboardProgressManagerView.selectedUserID,
  );
  return (
    <Boundaries>
      <div className={styles.list}>
        <NewHireFilter />
        {/* Those who come first stand at the top. */}
        <ScrollArea key={`${filterBy} ${sortBy}`}>
          <List divided aria-label={title} aria-busy={isLoading || undefined}>
            {people?.map((person) => (
              <NewHireItem
                key={person.id}
                person={person}
                isOpen={person.user.id === Number(userID ?? selectedID)}
                isNamed={userID !== undefined}
              />
            ))}
            {!people &&
              !failed &&
              LOADING_PLACEHOLDERS.PLACEHOLDER_NEW_HIRE_PROGRESS.map(({ id, user }) => (
                <ListItem
                  key={id}
                  isLoading
                  isAvatar
                  image={user.images[0]?.thumbnail}
                  name={user.nickname}
                  content={user.department}
                  description={user.last_name}
                />
              ))}
          </List>
          {failed && (
            <div className={styles.notice}>
              <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={load} />
            </div>
          )}
          {people?.length === 0 && (
            <NoticeMessage picture="feed" content={formatMessage({ id: 'ui.progress.nobody' })} />
          )}
          {pagination.next && (
            <NextPageMarker
              key={pagination.next}
              isReady={!isLoadingNext}
              onReach={() =>
                dispatch(onboardProgressManagerViewThunks.getNextOnboardProgressManagerView())
              }
            />
          )}
          {isLoadingNext && <Loader />}
        </ScrollArea>
      </div>
    </Boundaries>
  );
}
