/*
 * Presses and reads two text components as a person would: one must mark matches without changing
 * the text, the other must report a copy as it really went.
 */
import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, it, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { CopyButton } from './CopyButton';
import { HighlightedText } from './HighlightedText';

it('marks the beginnings of words that somebody searched for', () => {
  const { container } = renderWithStore(
    <HighlightedText text="Reset my password" term="PASS re" />,
  );
  expect(container.textContent).toBe('Reset my password');
  const marked = [...container.querySelectorAll('.match')].map((match) => match.textContent);
  // Matches follow the order of the text, not of the term, and keep the text's own capitals: "PASS
  // re" gives "Re" before "pass".
  expect(marked).toEqual(['Re', 'pass']);
});

it('says that a text was copied only when it was', async () => {
  const user = userEvent.setup();
  renderWithStore(<CopyButton text="secret" />);
  await user.click(screen.getByRole('button', { name: 'Click to copy' }));
  expect(screen.getByRole('status').textContent).toBe('Copied to your clipboard!');
  expect(await navigator.clipboard.readText()).toBe('secret');

  const refusal = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new Error('no'));
  await user.click(screen.getByRole('button'));
  // Restored before the last check, so that a failing one doesn't leave the clipboard refusing.
  refusal.mockRestore();
  expect(screen.getByRole('status').textContent).toContain('could not be copied');
});
