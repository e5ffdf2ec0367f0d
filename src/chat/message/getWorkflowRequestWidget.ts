import type { Message, WidgetNode } from '#/chat/records';

/** The guided workflow that a message of the agent offers. */
export function getWorkflowRequestWidget(message?: Message): WidgetNode | undefined {
  return message?.metadata?.widget?.body?.find(({ widget }) => widget === 'WorkflowRequest');
}
