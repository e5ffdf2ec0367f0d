import { getWorkflowRequestWidget } from '../message/getWorkflowRequestWidget';
import { MAX_INLINE_OPTIONS, type Message } from '../records';

export interface RoomInput {
  /**
   * What stands below the conversation; "options": the buttons are in the conversation itself. "workflow": the one that
   * the agent offers.
   */
  readonly kind: 'form' | 'bar' | 'options' | 'workflow';
  /** The newest message offers its few options as buttons. */
  readonly hasButtons: boolean;
  /** The agent has closed the conversation. */
  readonly isClosed: boolean;
}

interface Surroundings {
  readonly currentUserId: number | null;
  readonly inModal: boolean;
}

/** How people answer the newest message: in their own words, or as the agent wants it. */
export function chooseRoomInput(
  newest: Message | undefined,
  { currentUserId, inModal }: Surroundings,
): RoomInput {
  const { default_options: offered, user_input: input = {} } = newest?.metadata ?? {};
  const { api_action_button: button, confirm, dismiss, reopen, select, task_created } = input;
  const isLongList = (select?.length ?? 0) > MAX_INLINE_OPTIONS;
  const hasOwnControl = Boolean(reopen || task_created || dismiss || confirm || isLongList);

  // A case can be sent to another department more than once.
  const isButtonOpen =
    !button?.close_channel &&
    (button?.proposed_service_department?.id !== undefined ||
      (button?.clicked === false && button.hide_from_user !== currentUserId));
  const hasBar = hasOwnControl ? inModal || !dismiss : isButtonOpen;
  const hasButtons =
    (!hasOwnControl && !button && select !== undefined) ||
    (offered !== undefined && offered.length <= MAX_INLINE_OPTIONS);
  const isWorkflowBelow = getWorkflowRequestWidget(newest)?.display_bottom === true;
  return {
    kind: isWorkflowBelow ? 'workflow' : hasBar ? 'bar' : hasButtons ? 'options' : 'form',
    hasButtons,
    isClosed: !hasOwnControl && button?.close_channel === true,
  };
}
