import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { EditableSpeech, type EditableMessage } from './EditableSpeech';

function Tips() {
  const [messages, setMessages] = useState<readonly EditableMessage[]>([
    { id: 1, text: 'Hello' },
    { id: 2, text: 'Ask me' },
  ]);
  const change = (id: EditableMessage['id'], fields: Partial<EditableMessage>) =>
    setMessages((all) => all.map((one) => (one.id === id ? { ...one, ...fields } : one)));
  return (
    <EditableSpeech
      messages={messages}
      handleEdit={(id) =>
        change(id, { isEditable: !messages.find((one) => one.id === id)?.isEditable })
      }
      handleEditChange={(id, text) => change(id, { text, isEditable: false })}
      handleDelete={(id) => setMessages((all) => all.filter((one) => one.id !== id))}
    />
  );
}

test('whoever writes what the agent says changes, keeps and deletes each message', async () => {
  const { container } = renderWithStore(<Tips />);
  const press = async (name: string, place = 0) => {
    const button = screen.getAllByRole('button', { name })[place];
    if (button) await userEvent.click(button);
  };
  await press('Edit', 1);
  await userEvent.clear(screen.getByRole('textbox'));
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Save' }).disabled).toBe(true);
  await press('Cancel');
  expect(container.textContent).toBe('HelloAsk me');
  expect(document.activeElement).toBe(screen.getAllByRole('button', { name: 'Edit' })[1]);
  await press('Edit', 1);
  await userEvent.type(screen.getByRole('textbox'), ' anything');
  await press('Save');
  await press('Delete');
  expect(container.textContent).toBe('Ask me anything');
});
