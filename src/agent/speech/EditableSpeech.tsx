import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { TextArea } from '#/ui/kit/TextArea';
import { takeFocus } from '#/ui/takeFocus';
import { AgentSpeech } from './AgentSpeech';
import styles from './AgentSpeech.module.css';
import { SpokenText } from './SpokenText';

export interface EditableMessage {
  readonly id: number | string;
  readonly text: string;
  /** Somebody writes it anew. */
  readonly isEditable?: boolean;
}

interface EditableSpeechProps {
  readonly messages: readonly EditableMessage[];
  /** Opens a message for writing, or closes it as it was. */
  readonly handleEdit: (id: EditableMessage['id']) => void;
  readonly handleEditChange: (id: EditableMessage['id'], text: string) => void;
  readonly handleDelete: (id: EditableMessage['id']) => void;
  /** Hears of each letter, for owners who may save before a message is closed. */
  readonly handleTyping?: (id: EditableMessage['id'], text: string) => void;
}

/** What the agent says, for those who write it. */
export function EditableSpeech({ messages, ...handlers }: EditableSpeechProps) {
  return (
    <AgentSpeech
      bubbles={messages.map((message) =>
        message.text || message.isEditable ? (
          <MessageBubble key={message.id} message={message} {...handlers} />
        ) : (
          message.text
        ),
      )}
    />
  );
}

type MessageProps = Omit<EditableSpeechProps, 'messages'> & { readonly message: EditableMessage };

function MessageBubble(props: MessageProps) {
  const { isEditable = false, text } = props.message;
  // Whoever has written goes on where they began.
  const [wasEdited, setWasEdited] = useState(isEditable);
  if (isEditable && !wasEdited) setWasEdited(true);
  return isEditable ? (
    <EditedMessage key={text} {...props} />
  ) : (
    <KeptMessage {...props} takesFocus={wasEdited} />
  );
}

function KeptMessage({
  message: { id, text },
  takesFocus,
  handleEdit,
  handleDelete,
}: MessageProps & { readonly takesFocus: boolean }) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.kept}>
      <div>
        <SpokenText text={text} />
      </div>
      <Button
        ref={takesFocus ? takeFocus : undefined}
        transparent
        size="small"
        icon="edit"
        aria-label={formatMessage({ id: 'label.edit' })}
        onClick={() => handleEdit(id)}
      />
      <Button
        transparent
        negative
        size="small"
        icon="trash"
        aria-label={formatMessage({ id: 'label.delete' })}
        onClick={() => handleDelete(id)}
      />
    </div>
  );
}

function EditedMessage({ message, handleEdit, handleEditChange, handleTyping }: MessageProps) {
  const { formatMessage } = useIntl();
  const { id } = message;
  const [text, setText] = useState(message.text);
  return (
    <div className={styles.edited}>
      <TextArea
        ref={takeFocus}
        name={`_${id}`}
        rows={6}
        aria-label={formatMessage({ id: 'label.edit' })}
        value={text}
        onChange={({ target }) => {
          setText(target.value);
          handleTyping?.(id, target.value);
        }}
      />
      <Button
        basic
        size="small"
        icon="close"
        aria-label={formatMessage({ id: 'label.cancel' })}
        onClick={() => handleEdit(id)}
      />
      <Button
        primary
        size="small"
        icon="check"
        aria-label={formatMessage({ id: 'label.save' })}
        disabled={!text}
        onClick={() => handleEditChange(id, text)}
      />
    </div>
  );
}
