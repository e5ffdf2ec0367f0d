import { useRef } from 'react';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { chainThunks } from '../chainCommands';
import { EditorModal } from '../EditorModal';

interface DeleteTaskConfirmProps {
  readonly taskId: number;
  readonly workflowID: number;
  readonly trigger: TriggerElement;
}

export function DeleteTaskConfirm({ taskId, workflowID, trigger }: DeleteTaskConfirmProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const hasFailed = useRef(false);
  return (
    <EditorModal
      trigger={trigger}
      headerContent={formatMessage({ id: 'message.delete_this_workflow_task' })}
      acceptContent={formatMessage({ id: 'label.delete' })}
      onAccept={async (close) => {
        try {
          await dispatch(chainThunks.removeTask(taskId));
        } catch (error) {
          passOver(error);
          hasFailed.current = true;
          return formatMessage({ id: 'console.workflow.delete_failed' });
        }
        close();
        return undefined;
      }}
      onCancel={() => {
        // The task may have left the workflow all the same.
        if (hasFailed.current) dispatch(chainThunks.openTasks(workflowID)).catch(passOver);
        hasFailed.current = false;
      }}
    >
      <p>{formatMessage({ id: 'message.are_you_sure_you_want_to_delete_this_task' })}</p>
    </EditorModal>
  );
}
