import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Late } from '#/testing/Late';
import { renderWithStore } from '#/testing/renderWithStore';
import { ChatForm } from './ChatForm';

test('the first letter stays, however soon it is typed', async () => {
  renderWithStore(
    <Late wait={10}>
      <ChatForm
        target={{ channelId: '7', channelType: 'direct' }}
        draftKey="1 7"
        canSend
        disabled={false}
        takesFocus
      />
    </Late>,
  );
  const text = await waitFor(() => {
    const box = screen.getByRole<HTMLTextAreaElement>('textbox');
    fireEvent.change(box, { target: { value: 'H' } });
    return box.value;
  });
  expect(text).toBe('H');
});
