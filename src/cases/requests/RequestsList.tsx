import { createSelector } from '@reduxjs/toolkit';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { minuteClock } from '#/core/dates/minuteClock';
import { writeTimeAgo } from '#/core/dates/writeTimeAgo';
import { selectEntityList } from '#/core/entities/entitySelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { List } from '#/ui/kit/List';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { TaskUnavailable } from '../frame/TaskUnavailable';
import { TASK_STATUSES, type Task } from '../records';
import { writeTaskStatus } from '../taskTexts';
import { myRequestsThunks } from './myRequestsCommands';
import { selectNewestRequest } from './useRequest';

interface RequestsListProps {
  readonly params: { readonly requestID?: number | string };
}

/** What the person has asked for, newest first. */
export function RequestsList({ params: { requestID } }: RequestsListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const title = formatMessage({ id: 'label.navigation_requests' });
  usePageTitle(title);
  const requests = useAppSelector(selectMyRequests);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  const load = useCallback(
    () =>
      dispatch(myRequestsThunks.getRequests({ preventShowError: true })).then((isLoaded) =>
        setOutcome(isLoaded ? 'loaded' : 'failed'),
      ),
    [dispatch],
  );
  useEffect(() => void load(), [load]);

  const failure = outcome === 'failed' && (
    <TaskUnavailable hasFailed tryAgain={() => void load()} />
  );
  if (requests.length > 0) {
    return (
      <>
        {failure}
        <List divided aria-label={title}>
          {requests.map((request) => (
            <RequestItem
              key={request.id}
              request={request}
              isOpen={request.id === Number(requestID)}
            />
          ))}
        </List>
      </>
    );
  }
  if (!outcome) {
    return (
      <List divided aria-busy>
        {LOADING_PLACEHOLDERS.PLACEHOLDER_LIST_ITEMS.map(({ key, header, description }) => (
          <ListItem key={key} isLoading header={header} description={description} />
        ))}
      </List>
    );
  }
  if (failure) return failure;
  return (
    <NoticeMessage
      picture="cases"
      content={formatMessage({ id: 'message.you_have_no_requests' })}
    />
  );
}

/** Agents also hear of the requests of others. What somebody has taken back is gone, as in the server's list. */
const selectMyRequests = createSelector(
  [(state: RootState) => selectEntityList(state, 'requests'), getCurrentUserId],
  (requests, userId): readonly Task[] =>
    requests
      .filter(({ author }) => author === undefined || author === userId)
      .filter(({ status }) => status !== TASK_STATUSES.CANCELLED_BY_USER)
      .toSorted((left, right) => readMoment(right) - readMoment(left)),
);

function readMoment({ sys_date_created: created = '' }: Task): number {
  return Date.parse(created) || 0;
}

interface RequestItemProps {
  readonly request: Task;
  readonly isOpen: boolean;
}

function RequestItem({ request, isOpen }: RequestItemProps) {
  const { locale } = useIntl();
  const { id, sys_date_created: created, title = '' } = request;
  const status = useAppSelector((state) => selectNewestRequest(state, id)?.status);
  const time = useSyncExternalStore(minuteClock.subscribe, () => writeTimeAgo(created, locale));
  return (
    <ListItem
      to={appRoutes.genPath('app.requests.detail', { requestID: id })}
      active={isOpen}
      header={withLabel(`REQ ${id}`, title)}
      headerAction={time}
      description={writeTaskStatus(status)}
    />
  );
}
