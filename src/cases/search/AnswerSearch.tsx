import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { faqLookupThunks } from '#/faq-admin/faqLookupCommands';
import { useIntl } from '#/i18n/useIntl';
import { RowList } from '#/people/pickers/RowList';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import { Loader } from '#/ui/kit/Loader';
import { ListItem } from '#/ui/lists/ListItem';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import styles from './CaseSearch.module.css';

interface AnswerSearchProps {
  /** What is searched. */
  readonly words: string;
  readonly onWords: (words: string) => void;
  /** Gets the eid of an answer. */
  readonly onChoose: (intent: string) => void;
}

interface Answer {
  readonly eid: string;
  readonly name?: string;
  readonly description?: string;
}

const TYPING_PAUSE = 500;
const MOST_ANSWERS = 5;

/** Finds the answers of the virtual agent that fit a text best. */
export function AnswerSearch({ words, onWords, onChoose }: AnswerSearchProps) {
  const { formatMessage } = useIntl();
  const [text, setText] = useState(words);
  const { answers, status, tryAgain } = useAnswers(words);
  const tellWords = useEffectEvent(() => onWords(text.trim()));
  useEffect(() => {
    const timer = setTimeout(() => tellWords(), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [text]);

  return (
    <div className={styles.answers}>
      <Input
        fluid
        type="search"
        icon="search"
        aria-label={formatMessage({ id: 'label.tellwyn_search' })}
        value={text}
        onChange={(event) => setText(event.target.value)}
      />
      {!words && (
        <NoticeMessage size="tiny" content={formatMessage({ id: 'ui.cases.search_hint' })} />
      )}
      {words && (
        <Header as="h3" size="small">
          {formatMessage({ id: 'label.faq_search_top_results' })}
        </Header>
      )}
      {words && status === 'loading' && <Loader />}
      {words && status === 'failed' && (
        <LoadFailure header={formatMessage({ id: 'ui.search.failed' })} onTry={tryAgain} />
      )}
      {words && status === 'ready' && answers.length === 0 && (
        <NoticeMessage
          picture="search"
          content={formatMessage({ id: 'message.no_matching_results' })}
        />
      )}
      {words && answers.length > 0 && (
        <RowList>
          {answers.map(({ description, eid, name }) => (
            <ListItem key={eid} name={name} content={description} onClick={() => onChoose(eid)} />
          ))}
        </RowList>
      )}
    </div>
  );
}

/** Only what was found for the newest words counts. */
function useAnswers(words: string) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ cases }) => cases.isLoadingTellwynSearch);
  const found = useAppSelector(({ cases }) => cases.tellwynSearchResults);
  const [attempt, setAttempt] = useState({ words, count: 0 });
  const [failed, setFailed] = useState<typeof attempt>();
  if (attempt.words !== words) setAttempt({ words, count: 0 });
  useEffect(() => {
    if (!attempt.words) return;
    const wanted = { limit: MOST_ANSWERS, query: attempt.words, preventShowError: true };
    dispatch(faqLookupThunks.loadTopFaqMatches(wanted)).catch(() => setFailed(attempt));
  }, [dispatch, attempt]);

  const status = failed === attempt ? 'failed' : isLoading ? 'loading' : 'ready';
  const answers = status === 'ready' ? (found as readonly unknown[] as readonly Answer[]) : [];
  return { answers, status, tryAgain: () => setAttempt({ words, count: attempt.count + 1 }) };
}
