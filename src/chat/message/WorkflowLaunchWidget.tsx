import { useMemo } from 'react';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { WidgetNode } from '../records';
import { ChatMessage } from './ChatMessage';
import type { ChatInput } from './inputKinds';
import styles from './WorkflowLaunchWidget.module.css';

interface WorkflowLaunchWidgetProps {
  /** The guided workflow that the agent offers. */
  readonly offer: WidgetNode;
  /** Draws it as an entry of the conversation, with the moment of the message. */
  readonly inline?: { readonly timeStamp?: string };
}

/** Starts a guided workflow over the page; the agent's window closes for it. */
export function WorkflowLaunchWidget({ offer, inline }: WorkflowLaunchWidgetProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { label, workflow_request_id: requestID } = offer;
  const content = label || formatMessage({ id: 'ui.chat.begin' });
  const input = useMemo<ChatInput>(() => {
    const launch = () => {
      dispatch(supportChannelActions.closeSupportChannel());
      dispatch(appUIActions.openWorkflowModal(Number(requestID)));
    };
    const options = [{ id: 1, label: content, value: content }];
    return { type: 'BUTTON', options, value: null, handleOptionSelection: launch };
  }, [dispatch, requestID, content]);
  if (inline) {
    return <ChatMessage input={input} isLastMessage showTimeStamp timeStamp={inline.timeStamp} />;
  }
  return (
    <div className={styles.place}>
      <Button basic primary className="tellwyn" onClick={() => input.handleOptionSelection?.({})}>
        {content}
      </Button>
    </div>
  );
}
