import { useRef, useState } from 'react';
import { EditableSpeech, type EditableMessage } from '#/agent/speech/EditableSpeech';
import type { GreetingTip } from '#/agent/tellwynGreetingTips';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { createUuid } from '#/core/utilities/createUuid';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { Accordion } from '#/ui/kit/Accordion';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { TextArea } from '#/ui/kit/TextArea';
import styles from './ChatTipModal.module.css';
import type { ChatTipRow } from './chatTipRows';

interface ChatTipModalProps {
  /** One without a record is new. */
  readonly tip: ChatTipRow;
  readonly isHelpOpen: boolean;
  readonly onHelpToggle: (isOpen: boolean) => void;
  readonly onSave: (tip: ChatTipRow, texts: readonly GreetingTip[]) => Promise<void>;
  readonly onClose: () => void;
}

type TipForm = {
  readonly messages: readonly EditableMessage[];
  /** What may become the next message. */
  readonly newMessage: string;
};

/** Writes what the agent says in one tip, bubble by bubble. */
export function ChatTipModal({
  tip,
  isHelpOpen,
  onHelpToggle,
  onSave,
  onClose,
}: ChatTipModalProps) {
  const { formatMessage } = useIntl();
  const [initialValues] = useState(() => toTipForm(tip));
  const form = useLocalForm<TipForm>({ initialValues });
  const subject = tip.rawData && tip.messageKey;
  useInterruptedForm({ ...form, form: 'ChatTip', subject, initialValues });
  const { messages, newMessage } = form.values;
  /** What stands in messages that are being written anew. */
  const drafts = useRef(new Map<EditableMessage['id'], string>());
  const section = useRef<HTMLTextAreaElement>(null);
  const preview = useRef<HTMLDivElement>(null);

  const setMessages = (next: TipForm['messages']) => form.setFieldValue('messages', next);
  const change = (id: EditableMessage['id'], fields: Partial<EditableMessage>) =>
    setMessages(messages.map((one) => (one.id === id ? { ...one, ...fields } : one)));
  const add = () => {
    setMessages([...messages, { id: createUuid(), text: newMessage }]);
    form.setFieldValue('newMessage', '');
    // The button is switched off now.
    section.current?.focus();
    // Once it has appeared.
    setTimeout(() => preview.current?.scrollIntoView({ block: 'end', behavior: 'smooth' }), 200);
  };
  const save = () => {
    // Whoever forgets to add or to close what they have typed means it all the same.
    const written = messages.map(({ id, text, isEditable }) => ({
      id,
      text: (isEditable && drafts.current.get(id)) || text,
    }));
    const last = newMessage.trim() ? [{ id: createUuid(), text: newMessage }] : [];
    return onSave(tip, [...written, ...last]);
  };
  return (
    <FormDialog
      open
      size="small"
      title={formatMessage({ id: tip.rawData ? 'console.tips.edit' : 'console.tips.add' })}
      submitLabel={formatMessage({ id: 'label.save' })}
      canSubmit={form.dirty && (messages.length > 0 || newMessage.trim() !== '')}
      isDirty={form.dirty}
      onSubmit={save}
      onClose={onClose}
    >
      <p>{formatMessage({ id: 'console.tips.how' })}</p>
      <Accordion
        title={formatMessage({ id: 'console.tips.formatting' })}
        open={isHelpOpen}
        onOpenChange={onHelpToggle}
      >
        <ul className={styles.formatting}>
          <li>{formatMessage({ id: 'console.tips.bold' })}</li>
          <li>{formatMessage({ id: 'console.tips.italic' })}</li>
          <li>{formatMessage({ id: 'console.tips.links' })}</li>
          <li>{formatMessage({ id: 'console.tips.emoji' })}</li>
        </ul>
      </Accordion>
      <Field label={formatMessage({ id: 'console.tips.section' })}>
        <TextArea
          ref={section}
          rows={6}
          value={newMessage}
          onChange={({ target }) => form.setFieldValue('newMessage', target.value)}
        />
      </Field>
      <Button basic icon="add" disabled={!newMessage} onClick={add}>
        {formatMessage({ id: 'console.tips.add_section' })}
      </Button>
      {messages.length > 0 && (
        <div ref={preview} className={styles.preview}>
          <EditableSpeech
            messages={messages}
            handleEdit={(id) => {
              drafts.current.delete(id);
              change(id, { isEditable: !messages.find((one) => one.id === id)?.isEditable });
            }}
            handleTyping={(id, text) => void drafts.current.set(id, text)}
            handleEditChange={(id, text) => change(id, { text, isEditable: false })}
            handleDelete={(id) => setMessages(messages.filter((one) => one.id !== id))}
          />
        </div>
      )}
    </FormDialog>
  );
}

/** Each message needs an id to be edited by, and old ones may have none. */
function toTipForm({ texts }: ChatTipRow): TipForm {
  const messages = texts?.map(({ id = createUuid(), ...rest }) => ({ ...rest, id })) ?? [];
  return { messages, newMessage: '' };
}
