import { askToConfirm } from '#/backend/shells/askToConfirm';

/** Nothing is lost by leaving but what stands in the fields of the current task. */
export function askToLeave(): Promise<boolean> {
  return askToConfirm({
    text: 'message.leaving_workflow_warning_title',
    title: 'message.leaving_workflow_warning_title',
    content: 'message.leaving_workflow_warning_content',
    agree: 'label.ok',
  });
}
