import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { shorten } from '#/core/utilities/shorten';
import { useIntl } from '#/i18n/useIntl';
import { EntryMenu } from '#/ui/actions/EntryMenu';
import { listOffered } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { Label } from '#/ui/kit/Label';
import { Segment } from '#/ui/kit/Segment';
import { Toggle } from '#/ui/kit/Toggle';
import { faqAnswerThunks } from '../../faqAnswerCommands';
import type { FaqAnswer } from '../../records';
import { sortLines } from '../../sortLines';
import { AnswerFacts } from './AnswerFacts';
import { ANSWER_MENU } from './answerMenu';
import { createAudienceSelector } from './audienceNames';
import { FaqResponsePreview } from './FaqResponsePreview';
import styles from './FaqResponse.module.css';

interface FaqResponseItemProps {
  readonly faqEid: string;
  readonly answer: FaqAnswer;
  /** Somebody is writing another one. */
  readonly isLocked: boolean;
  /** Gets the button that begins to edit. */
  readonly editRef?: (button: HTMLElement | null) => void;
  readonly onEdit: () => void;
}

/** One answer of a question: what the agent says, to whom, and what can be done about it. */
export function FaqResponseItem({
  faqEid,
  answer,
  isLocked,
  editRef,
  onEdit,
}: FaqResponseItemProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [selectAudience] = useState(createAudienceSelector);
  const audience = useAppSelector((state) => selectAudience(state, answer));
  const company = useAppSelector((state) => getTenantRecord(state)?.name);
  const isBusy = useAppSelector(({ adminFaqs }) => adminFaqs.isLoadingFAQGroup);
  const { eid: answerEid = '', is_protected: isProtected } = answer;
  const subject = { faqEid, answerEid, isProtected };
  return (
    <Segment
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a fieldset has a look of its own
      role="group"
      aria-label={nameAnswer(answer)}
      className={styles.item}
      inert={isLocked}
    >
      <div className={styles.preview}>
        <FaqResponsePreview faqEid={faqEid} answer={answer} />
      </div>
      <div className={styles.side}>
        <div className={styles.head}>
          <Label>{isProtected ? 'VTN' : company}</Label>
          <Toggle
            label={formatMessage({ id: 'label.active' })}
            checked={answer.active !== false}
            disabled={isBusy}
            onChange={() => {
              // The client tells of a failure.
              dispatch(faqAnswerThunks.toggleFaqAnswer(faqEid, answerEid)).catch(passOver);
            }}
          />
          <div className={styles.buttons}>
            {!isProtected && (
              <Button
                ref={editRef}
                basic
                size="small"
                icon="edit"
                disabled={isBusy}
                onClick={onEdit}
              >
                {formatMessage({ id: 'label.edit' })}
              </Button>
            )}
            <EntryMenu
              entries={listOffered(ANSWER_MENU, subject)}
              subject={subject}
              isBusy={isBusy}
            />
          </div>
        </div>
        <AnswerFacts answer={answer} audience={audience} />
      </div>
    </Segment>
  );
}

const LONGEST_NAME = 60;

/** Each answer has a switch "Active" and a button "Edit": its first words tell whose they are. */
function nameAnswer(answer: FaqAnswer): string | undefined {
  const phrase = sortLines(answer).find((line) => line.phrase)?.phrase;
  return phrase ? shorten(phrase, LONGEST_NAME) : undefined;
}
