import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { chatMessageThunks } from '../chatMessageCommands';
import { mayCallServices } from '../mayCallServices';
import type { Message, MessageOption } from '../records';

/** Does what the agent's button promises, with what was chosen, and lets everybody see that it was pressed. */
export function pressServiceButton(message: Message, choice?: MessageOption): Command {
  return (dispatch, getState) => {
    if (!mayCallServices(getState(), message)) return;
    dispatch(chatMessageThunks.sendApiActionResponse(choice, message))
      .then(() => dispatch(chatMessageThunks.confirmClick(message.id)))
      // The person was told.
      .catch(passOver);
  };
}
