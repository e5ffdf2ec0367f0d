import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { UserNameById } from '../names/UserNameById';

test('a list that names one person in many rows asks for them once, also when it comes back', async () => {
  const server = new TestServer({
    'GET /qvruser/v0.1/users/12/': { id: 12, nickname: 'Ada', last_name: 'Okafor' },
  });
  const draw = (list: string) =>
    [1, 2, 3].map((row) => <UserNameById key={`${list}${row}`} userId={12} />);
  const { rerender } = renderWithStore(draw('first'), { server });
  expect(await screen.findAllByText('Ada Okafor')).toHaveLength(3);
  rerender(draw('second'));
  expect(await screen.findAllByText('Ada Okafor')).toHaveLength(3);
  expect(server.requests).toHaveLength(1);
});
