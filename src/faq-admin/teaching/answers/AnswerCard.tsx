import { getTellwynID } from '#/agent/tellwynSelectors';
import { ChatMessageText } from '#/chat/markdown/ChatMessageText';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Toggle } from '#/ui/kit/Toggle';
import { LineFileView } from '../lines/LineFileView';
import { findLineFile, readLineValue } from '../lines/lineValue';
import styles from './answers.module.css';
import type { AnswerGroup } from './groupAnswers';

interface AnswerCardProps {
  readonly group: AnswerGroup;
  readonly onRemove?: () => void;
  readonly onEdit?: () => void;
  readonly onCopy?: () => void;
  readonly onToggle?: () => void;
}

/** One answer: whom it is for, and what the agent says. */
export function AnswerCard({ group, onRemove, onEdit, onCopy, onToggle }: AnswerCardProps) {
  const { formatMessage } = useIntl();
  const agentId = useAppSelector(getTellwynID);
  const { isActive, lines, summary } = group;
  const label = (id: 'remove_answer' | 'edit_answer' | 'copy_answer' | 'answer_on') =>
    formatMessage({ id: `console.teach.${id}` }, { audience: summary });
  return (
    <section className={classNames(styles.card, !isActive && styles.off)} aria-label={summary}>
      <header className={styles.head}>
        <h3 className={styles.audience}>
          <span>{formatMessage({ id: 'console.teach.applies_to' })}</span> {summary}
        </h3>
        {onToggle && (
          <Toggle aria-label={label('answer_on')} checked={isActive} onChange={onToggle} />
        )}
        {onCopy && (
          <Button
            transparent
            size="small"
            icon="copy outline"
            aria-label={label('copy_answer')}
            onClick={onCopy}
          />
        )}
        {onEdit && (
          <Button
            transparent
            size="small"
            icon="edit"
            aria-haspopup="dialog"
            aria-label={label('edit_answer')}
            onClick={onEdit}
          />
        )}
        {onRemove && (
          <Button
            transparent
            size="small"
            icon="close"
            aria-label={label('remove_answer')}
            onClick={onRemove}
          />
        )}
      </header>
      {lines.map((line, index) => {
        const value = readLineValue(line);
        const isOff = line.active !== undefined && line.active !== true;
        return (
          // oxlint-disable-next-line react/no-array-index-key -- a line is nothing but its place
          <div key={index} className={isOff ? styles.off : undefined}>
            {findLineFile(value) || typeof value !== 'string' ? (
              <LineFileView value={value} />
            ) : (
              <ChatMessageText text={value} userId={agentId} isTellwyn avoidFollowLinks />
            )}
          </div>
        );
      })}
    </section>
  );
}
