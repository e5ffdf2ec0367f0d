import { act, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { wsActions } from '#/backend/socket/wsActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { UserNameById } from '../names/UserNameById';

const PATH = '/qvruser/v0.1/users/12/';
const ADA = { id: 12, nickname: 'Ada', last_name: 'Okafor' };

afterEach(() => void vi.useRealTimers());

/** Three rows with one person. `lookAgain` draws them anew, as a list does that people come back to. */
async function drawList(answer: TestAnswer) {
  const server = new TestServer({ [`GET ${PATH}`]: answer });
  const draw = (list: number) =>
    [1, 2, 3].map((row) => <UserNameById key={`${list}.${row}`} userId={12} />);
  let looks = 1;
  const { rerender, store } = renderWithStore(draw(looks), { server });
  await act(async () => {});
  return {
    store,
    countRequests: () => server.requests.filter(({ path }) => path === PATH).length,
    lookAgain: () => act(async () => rerender(draw((looks += 1)))),
  };
}

test('a list that names one person in many rows asks for them once, also when it comes back', async () => {
  const { countRequests, lookAgain } = await drawList(ADA);
  expect(screen.getAllByText('Ada Okafor')).toHaveLength(3);
  await lookAgain();
  expect(screen.getAllByText('Ada Okafor')).toHaveLength(3);
  expect(countRequests()).toBe(1);
});

test('names that got lost come back with the next look after a while, or with the connection', async () => {
  vi.useFakeTimers();
  let answer: object | number = 502;
  const { countRequests, lookAgain, store } = await drawList(() => answer);
  await lookAgain();
  expect(countRequests()).toBe(1);
  vi.advanceTimersByTime(4_000);
  await lookAgain();
  expect(countRequests()).toBe(2);

  answer = ADA;
  await act(async () => store.dispatch(wsActions.connected()));
  expect(screen.getAllByText('Ada Okafor')).toHaveLength(3);
  expect(countRequests()).toBe(3);
});

test.each([403, 404])('nobody is asked for again after a %i', async (status) => {
  vi.useFakeTimers();
  const { countRequests, lookAgain, store } = await drawList(status);
  vi.advanceTimersByTime(60_000);
  await lookAgain();
  await act(async () => store.dispatch(wsActions.connected()));
  expect(countRequests()).toBe(1);
});
