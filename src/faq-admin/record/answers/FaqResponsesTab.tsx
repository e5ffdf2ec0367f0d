import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { faqAdminActions } from '../../faqAdminActions';
import { isUnsaved } from '../../listedFaqs';
import type { Faq } from '../../records';
import { loadAudienceNames } from './audienceNames';
import { FaqResponseForm } from './FaqResponseForm';
import { FaqResponseItem } from './FaqResponseItem';
import styles from './FaqResponse.module.css';
import { findInterrupted } from './interruptedAnswer';
import { ResponseWarnings } from './ResponseWarnings';

interface FaqResponsesTabProps {
  readonly faq: Faq;
  /** It answers for all questions of its topic. */
  readonly isTopic?: boolean;
  /** Eid of the topic through which somebody has come here; "0" for none. */
  readonly applicationEID?: string;
  /** Told when somebody begins or ends to write. */
  readonly onWriting?: (isWriting: boolean) => void;
}

/** All answers of a question. One at a time can be edited. */
export function FaqResponsesTab({
  faq,
  isTopic = false,
  applicationEID,
  onWriting,
}: FaqResponsesTabProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { eid: faqEid } = faq;
  const answers = faq.answers ?? [];
  const found = useAppSelector((state) => findInterrupted(state, faqEid));
  /** What somebody was writing when their session ended. They go on with it. */
  const [interrupted, setInterrupted] = useState(found);
  const [opened, setOpened] = useState(interrupted?.opened.eid ? interrupted.opened : undefined);
  /** Which answer was edited last, "" for a new one that was given up: there people go on. */
  const [left, setLeft] = useState<string>();
  const edited = answers.find(isUnsaved) ?? opened;
  const isWriting = edited !== undefined;
  useEffect(() => {
    onWriting?.(isWriting);
    return () => onWriting?.(false);
  }, [isWriting, onWriting]);
  const wasNew = interrupted !== undefined && isUnsaved(interrupted.opened);
  useEffect(() => {
    if (wasNew) dispatch(faqAdminActions.addFAQAnswer(faqEid));
    return () => void dispatch(faqAdminActions.removeNewFAQAnswer(faqEid));
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- only when the tab appears
  }, [dispatch, faqEid]);
  const conditions = answers.map(({ condition }) => condition ?? '').join('\n');
  useEffect(() => {
    void dispatch(loadAudienceNames(answers));
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- only their audiences count
  }, [dispatch, conditions]);

  const endEditing = (savedEid = edited?.eid ?? '') => {
    setOpened(undefined);
    setInterrupted(undefined);
    setLeft(savedEid);
    dispatch(faqAdminActions.removeNewFAQAnswer(faqEid));
  };
  const shown = answers.filter((answer) => !faq.is_protected || answer.lines?.length);
  // A colleague may have deleted the one that is being edited. What was typed stays.
  if (opened && !shown.some(({ eid }) => eid === opened.eid)) shown.unshift(opened);
  return (
    <>
      <ResponseWarnings faqEid={faqEid} applicationEID={isTopic ? undefined : applicationEID} />
      <div className={styles.intro}>
        <p>
          {formatMessage({ id: isTopic ? 'console.faqs.topic_hint' : 'console.faqs.hint' })}
          {faq.is_kb && !isTopic && ` ${formatMessage({ id: 'console.faqs.hint_article' })}`}
        </p>
        <Button
          primary
          icon="add"
          ref={left === '' && !isWriting ? goOn : undefined}
          disabled={isWriting}
          onClick={() => dispatch(faqAdminActions.addFAQAnswer(faqEid))}
        >
          {formatMessage({ id: 'console.faqs.add_response' })}
        </Button>
      </div>
      {shown.map((answer) => {
        const { eid } = answer;
        if (eid && eid !== edited?.eid) {
          return (
            <FaqResponseItem
              key={eid}
              faqEid={faqEid}
              answer={answer}
              isLocked={isWriting}
              editRef={eid === left ? goOn : undefined}
              onEdit={() => setOpened(answer)}
            />
          );
        }
        return (
          <FaqResponseForm
            key={`edit ${eid ?? ''}`}
            faq={faq}
            opened={edited ?? answer}
            current={answers.find((one) => eid && one.eid === eid)}
            interrupted={interrupted}
            onDone={endEditing}
          />
        );
      })}
    </>
  );
}

/** Also brings into sight what was written: a new answer stands below all others. */
function goOn(button: HTMLElement | null): void {
  button?.focus();
}
