import { useCallback, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { lateModule } from '#/ui/kit/lateModule';
import { getTellwynApplications } from '../faqSelectors';
import { ReadOnlyNotice } from '../frame/ReadOnlyNotice';
import { useMyDepartments } from '../frame/useMyDepartments';
import { FaqList } from '../list/FaqList';
import type { TellwynApplication } from '../records';
import { tellwynApplicationThunks } from '../tellwynApplicationCommands';
import { TopicSettings } from './TopicSettings';
import styles from './topics.module.css';

/** Few topics have an answer of their own. */
const useLateResponses = lateModule(() => import('./TopicResponsesView'));

interface TopicViewProps {
  readonly applicationEID: string;
  /** 0 for the first one that somebody works for. */
  readonly departmentID: number;
  readonly search: string;
  readonly genPath: (applicationEID: string) => string;
}

/** A topic with its questions, or with the one answer that stands for all of them. */
export function TopicView({ applicationEID, departmentID, search, genPath }: TopicViewProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { departments } = useMyDepartments();
  const department = departmentID || departments[0]?.id;
  const { state, failure, reload } = useLoad(
    useCallback(
      () => dispatch(tellwynApplicationThunks.loadTellwynAppByEid(applicationEID)),
      [dispatch, applicationEID],
    ),
  );
  // The store keeps whichever topic was opened last.
  const { selectedApplication: opened } = useAppSelector(getTellwynApplications);
  const topic = opened.eid === applicationEID ? (opened as TellwynApplication) : undefined;
  const isGone = isHttpFailure(failure) && failure.status === 404;
  const [isWriting, setWriting] = useState(false);
  const late = useLateResponses(Boolean(topic?.override_faq));
  return (
    <>
      <div className={styles.head}>
        <Header as="h3">{topic?.name}</Header>
        <Button basic icon="chevron left" render={<Link to={genPath('0') + dropFaqKeys(search)} />}>
          {formatMessage({ id: 'console.topics.all' })}
        </Button>
      </div>
      <LoadFrame
        state={isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!topic || isGone}
        empty={formatMessage({ id: 'console.topics.gone' })}
      >
        {topic && (
          <>
            <ReadOnlyNotice />
            <TopicSettings topic={topic} departmentID={department} isLocked={isWriting} />
            {!topic.override_faq && (
              <FaqList
                applicationEID={applicationEID}
                departmentID={department}
                genPath={() => genPath(applicationEID)}
              />
            )}
            {topic.override_faq && !late && <SuspenseFallback />}
            {topic.override_faq && late && (
              <late.TopicResponsesView selectedApplication={topic} onWriting={setWriting} />
            )}
          </>
        )}
      </LoadFrame>
    </>
  );
}

/** What the list of all topics needs of the address. */
function dropFaqKeys(search: string): string {
  const kept = Object.entries(readQueryText(search)).filter(([name]) => !name.includes('topics_'));
  const text = writeQueryText(Object.fromEntries(kept));
  return text && `?${text}`;
}
