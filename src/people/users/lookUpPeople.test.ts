import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { lookUpPeople } from './lookUpPeople';
import { userLoadThunks } from './userLoadCommands';

test('a field names all who are known or can be read, also after an answer got lost', async () => {
  const answers = [502, { id: 12 }];
  const older = [{ id: 15 }];
  const server = new TestServer({
    'GET /qvruser/v0.1/users/12/': () => answers.shift() ?? 502,
    'GET /qvruser/v0.1/users/13/': 403,
    'GET /qvruser/v0.1/users/14/': { id: 14 },
    'GET /qvruser/v0.1/users/15/': () => older.shift() ?? 502,
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(userLoadThunks.addUserEntity(15));
  await expect(store.dispatch(userLoadThunks.addUserEntity(15, true))).rejects.toThrow('502');
  const readIds = async () =>
    (await store.dispatch(lookUpPeople([12, 13, 14, 15]))).map(({ id }) => id);
  expect(await readIds()).toEqual([14, 15]);
  expect(await readIds()).toEqual([12, 14, 15]);
});
