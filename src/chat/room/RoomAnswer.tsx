import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { chatFrameThunks, type ConversationTarget } from '../chatFrameCommands';
import { ChatForm } from '../input/ChatForm';
import { OptionForm } from '../input/OptionForm';
import { SpecialListPicker } from '../input/SpecialListPicker';
import { TellwynActionBar, type AnswerHandler } from '../input/TellwynActionBar';
import { getWorkflowRequestWidget } from '../message/getWorkflowRequestWidget';
import { WorkflowLaunchWidget } from '../message/WorkflowLaunchWidget';
import { MAX_INLINE_OPTIONS, type Message } from '../records';
import type { RoomInput } from './chooseRoomInput';
import { pressServiceButton } from './pressServiceButton';
import type { ChatRoomProps } from './roomProps';

interface RoomAnswerProps {
  readonly room: ChatRoomProps;
  readonly input: RoomInput;
  readonly target: ConversationTarget;
  readonly draftKey: string;
  readonly newest: Message | undefined;
  /** The conversation is open, and there is a connection. */
  readonly canSend: boolean;
  /** The other person has left. */
  readonly isOtherGone: boolean;
  readonly takesFocus: boolean;
  /** The person has answered, and so has read everything. */
  readonly onAnswered: () => void;
}

/** Stands below the conversation: where people write, or what the agent offers them instead. */
export function RoomAnswer({
  room,
  input,
  target,
  draftKey,
  newest,
  canSend,
  isOtherGone,
  takesFocus,
  onAnswered,
}: RoomAnswerProps) {
  const dispatch = useAppDispatch();
  const timesConnected = useAppSelector(({ ws }) => ws.times_opened);
  const { channelId } = target;
  const disabled = isOtherGone || input.isClosed;

  const handleAnswer: AnswerHandler = (kind, option) => {
    if (kind !== 'api') {
      if (option) dispatch(chatFrameThunks.sendChoice(channelId, kind, option));
    } else if (newest) {
      if (room.onUserSelection) room.onUserSelection(newest);
      else dispatch(pressServiceButton(newest, option));
    }
    onAnswered();
  };
  const write = (message: string) => dispatch(chatFrameThunks.sendMessage(target, { message }));
  const offer = getWorkflowRequestWidget(newest);
  const { default_options: offered = [], user_input } = newest?.metadata ?? {};
  return (
    <>
      {user_input?.select_special && (
        <SpecialListPicker
          channelId={channelId}
          listItems={user_input.select_special}
          content={user_input.trigger_label}
          noneText={user_input.none_label}
        />
      )}
      {input.kind === 'workflow' && offer && <WorkflowLaunchWidget offer={offer} />}
      {input.kind === 'bar' && newest && (
        <TellwynActionBar
          // An answer that got lost with the connection can be given again.
          key={`${newest.id} ${timesConnected}`}
          question={newest}
          caseTaskId={room.caseTaskId}
          isCaseMgmt={room.isCaseMgmt}
          supportChannelStart={room.supportChannelStart}
          canSend={canSend}
          onAnswer={handleAnswer}
          onWrite={write}
        />
      )}
      {input.kind === 'form' && newest && offered.length > MAX_INLINE_OPTIONS && (
        <OptionForm
          key={newest.id}
          question={newest}
          disabled={disabled || !canSend}
          takesFocus={takesFocus}
          onChoose={(option) => handleAnswer('select', option)}
          onWrite={write}
        />
      )}
      {input.kind === 'form' && offered.length <= MAX_INLINE_OPTIONS && (
        <ChatForm
          target={target}
          draftKey={draftKey}
          canSend={canSend}
          disabled={disabled}
          takesFocus={takesFocus}
        />
      )}
    </>
  );
}
