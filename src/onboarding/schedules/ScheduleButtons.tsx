import type { ReactNode } from 'react';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { PageBar } from '#/lumeno/admin/page/PageBar';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { SCHEDULE_STATUSES } from '../records';
import styles from './schedules.module.css';

/** What a press can do with a schedule. */
export type ScheduleStep = 'save' | 'publish' | 'unpublish' | 'archive';

interface ScheduleButtonsProps {
  /** Of the stored schedule; none for one that isn't stored yet, such as a copy. */
  readonly status?: string;
  /** The steps that can't be taken now. */
  readonly closed: Readonly<Partial<Record<ScheduleStep, boolean>>>;
  /** False for one that has to be stored first, to get its activities. */
  readonly canPublish?: boolean;
  /** The step under way: no other can begin. */
  readonly running?: ScheduleStep;
  readonly onStep: (step: ScheduleStep) => void;
  /** Why the last step didn't work, in words. */
  readonly failure?: string;
  /** Why a step is closed. */
  readonly children?: ReactNode;
}

const { STATUS_ARCHIVED, STATUS_DRAFT } = SCHEDULE_STATUSES;

/** The buttons of a schedule's page, at the foot of the window. Those for which it is made stand first. */
export function ScheduleButtons({
  status,
  closed,
  canPublish = true,
  running,
  onStep,
  failure,
  children,
}: ScheduleButtonsProps) {
  const { formatMessage } = useIntl();
  const drawButton = (step: ScheduleStep, text: MessageId, isMain = false) => (
    <Button
      primary={isMain}
      basic={!isMain}
      loading={running === step}
      disabled={closed[step] || (running !== undefined && running !== step)}
      onClick={() => onStep(step)}
    >
      {formatMessage({ id: text })}
    </Button>
  );
  return (
    <PageBar>
      {failure && (
        <Message kind="error" size="tiny" header={failure} className={styles.failure}>
          {formatMessage({ id: 'console.page.not_saved' })}
        </Message>
      )}
      {children}
      {drawButtons()}
    </PageBar>
  );

  function drawButtons() {
    if (status === STATUS_ARCHIVED) {
      return (
        <Button basic disabled>
          {formatMessage({ id: 'label.archived' })}
        </Button>
      );
    }
    if (!status || status === STATUS_DRAFT) {
      return (
        <>
          {canPublish && drawButton('publish', 'label.publish', true)}
          {drawButton(
            'save',
            status ? 'console.schedules.update_draft' : 'console.schedules.save_draft',
            !canPublish,
          )}
        </>
      );
    }
    return (
      <>
        {drawButton('publish', 'console.schedules.republish', true)}
        {drawButton('unpublish', 'console.schedules.unpublish')}
        {drawButton('archive', 'label.archive')}
      </>
    );
  }
}
