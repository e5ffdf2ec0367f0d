/*
 * Renders the line of facts above a case: two buttons that scroll to sections of the page, then
 * the times left for a response and for a solution. The counts come straight from the task, while
 * the times also depend on the clock, so each deadline subscribes to minuteClock and changes
 * without the task changing. Other content of the line is passed in as children and stands last.
 */
import { useSyncExternalStore, type ReactNode } from 'react';
import { minuteClock } from '#/core/dates/minuteClock';
import { writeTimeAgo } from '#/core/dates/writeTimeAgo';
import { formatMessage as formatForms } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import type { Task } from '../records';
import styles from './CaseDetail.module.css';

interface CaseFactsProps {
  readonly task: Task;
  /** What else stands in the line. */
  readonly children: ReactNode;
}

/** How much there is to a case, and how much time is left for it. */
export function CaseFacts({ task, children }: CaseFactsProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.facts}>
      {!task.parent && (
        <Count
          text={formatForms({ id: 'label.subtask', value: 2 })}
          count={task.children_info?.count ?? 0}
          target="subtasks"
        />
      )}
      <Count
        text={formatMessage({ id: 'label.case_notes' })}
        count={task.task_notes?.length ?? 0}
        target="case-notes"
      />
      <Deadline text="time.response_time" date={task.response_deadline} />
      <Deadline text="time.resolve_time" date={task.resolve_deadline} />
      {children}
    </div>
  );
}

interface CountProps {
  readonly text: string;
  readonly count: number;
  /** Id of what it leads to. */
  readonly target: string;
}

function Count({ text, count, target }: CountProps) {
  // The target is both part of the test id and the DOM id to scroll to, so it has to match the id
  // of a section, as "case-notes" does in CaseNotes. If no such element is on the page, a click
  // does nothing.
  return (
    <Button
      text
      data-test-id={`button-link-${target}`}
      onClick={() => document.getElementById(target)?.scrollIntoView({ block: 'center' })}
    >
      {withLabel(text, count)}
    </Button>
  );
}

interface DeadlineProps {
  readonly text: 'time.resolve_time' | 'time.response_time';
  readonly date: string | undefined;
}

function Deadline({ text, date }: DeadlineProps) {
  const { formatMessage, locale } = useIntl();
  // React compares the snapshot after each tick and renders again only when it differs, so the
  // written time is the snapshot, not the clock's reading.
  const time = useSyncExternalStore(minuteClock.subscribe, () => writeTimeAgo(date, locale));
  // A deadline without a written time leaves no label behind.
  if (!time) return null;
  return <span>{formatMessage({ id: text }, { time })}</span>;
}
