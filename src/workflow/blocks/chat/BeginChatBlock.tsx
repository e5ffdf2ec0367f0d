import { memo, useState } from 'react';
import { useInterruptedText } from '#/core/forms/useInterruptedText';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { getManagerId } from '#/people/getManagerId';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Message } from '#/ui/kit/Message';
import { TextArea } from '#/ui/kit/TextArea';
import { BlockModal } from '#/ui/modals/BlockModal';
import { takeFocus } from '#/ui/takeFocus';
import { tellInToast } from '../../describeStepFailure';
import { WORKFLOW_FORM } from '../../records';
import { workflowThunks } from '../../workflowCommands';
import { getRequestedForUser } from '../../workflowSelectors';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { PersonPreview } from '../PersonPreview';
import { useOwnMove } from '../WorkflowStep';
import styles from './chat.module.css';
import type { beginChatDefinition } from './chatDefinitions';
import { ScriptedConversation } from './ScriptedConversation';
import { writeTo } from './writeTo';

/** Opens a window for a first message: to the person whom the workflow is about, or to their manager. */
export function BeginChatBlock({
  id,
  buttonText,
  inputValue,
  modalConversationText,
  modalLabelText,
  modalTitle,
  placeholderModalText,
}: BlockProps<typeof beginChatDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { onChange } = useStoreField(id).input;
  const subject = useAppSelector(getRequestedForUser);
  const isAccepted = String(inputValue.value) === 'true';
  const personId = (isAccepted ? subject?.id : getManagerId(subject)) ?? null;
  const { close } = useOwnMove(personId !== null);
  const [step, setStep] = useState<'closed' | 'writing' | 'sending' | 'sent'>('closed');
  const task = useAppSelector((state) => state.form[WORKFLOW_FORM]?.subject);
  const [text, setText] = useInterruptedText({ form: 'FirstMessage', subject: task });

  const open = () => {
    onChange(isAccepted);
    setStep('writing');
  };
  const send = async () => {
    if (personId === null || text.trim() === '') return;
    setStep('sending');
    try {
      await dispatch(writeTo(personId, text));
    } catch (error) {
      dispatch(tellInToast('ui.workflow.message_unsent', error));
      setStep('writing');
      return;
    }
    setStep('sent');
    await dispatch(workflowThunks.finishTask({ [id]: isAccepted }));
  };
  const isSent = step === 'sent';
  return (
    <BlockFrame align="centered">
      <Button text aria-haspopup="dialog" onClick={open}>
        {buttonText}
      </Button>
      <BlockModal
        open={step !== 'closed'}
        modalTitle={modalTitle}
        onClose={isSent ? close : () => setStep('closed')}
        modalActions={
          <Button
            primary
            fluid
            size="large"
            loading={step === 'sending'}
            disabled={!text}
            // The second press of two quick ones was meant for what stood here before.
            onClick={({ detail }) => (isSent ? detail < 2 && close() : void send())}
          >
            {formatMessage({ id: isSent ? 'label.close' : 'label.send' })}
          </Button>
        }
      >
        {isSent && <Speech text={formatMessage({ id: 'message.your_msg_is_sent_check_chat' })} />}
        {!isSent && personId !== null && (
          <div className={styles.letter}>
            <Speech text={modalConversationText} />
            <PersonPreview userId={personId} />
            <Field label={modalLabelText}>
              <TextArea
                ref={takeFocus}
                name="sendChatMessage"
                rows={4}
                placeholder={placeholderModalText}
                value={text}
                onChange={({ target }) => setText(target.value)}
              />
            </Field>
          </div>
        )}
        {!isSent && personId === null && (
          <Message kind="error" header={formatMessage({ id: 'label.no_manager_for_you' })}>
            {formatMessage({ id: 'message.no_manager_no_message' })}
          </Message>
        )}
      </BlockModal>
    </BlockFrame>
  );
}

const AGENT = [{ id: '0', isTellwyn: true }];

/** It stands still while people write. */
const Speech = memo(function Speech({ text }: { readonly text: string }) {
  return (
    <ScriptedConversation messages={[{ text, type: 'message', user_id: '0' }]} users={AGENT} />
  );
});
