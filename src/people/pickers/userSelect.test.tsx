/*
 * Plays a person who picks somebody in the dialog, against a server with made-up answers, and
 * checks what the two callbacks are told. Each test makes its own server, opens the dialog through
 * `open`, and goes on by the names that buttons, tabs and radios carry. `press` waits until its
 * button is there, while `getSelect` reads the state of that very moment.
 */
import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestRequest } from '#/testing/TestServer';
import { Button } from '#/ui/kit/Button';
// Loaded ahead, so that no test waits for it.
import './UserSelectDialog';
import type { UserSelectOptions } from './UserSelectDialog';
import { UserSelectModal } from './UserSelectModal';

const TEAMS = [
  { id: 7, team_name: 'Help Desk' },
  { id: 8, team_name: 'Networks' },
];
/**
 * The id also gives the location: person 1 stands at location 10, which the first test expects as
 * a number. `teamCount` takes that many from the front of TEAMS, so Ada gets Help Desk alone and
 * Ben gets both.
 */
const createPerson = (id: number, nickname: string, teamCount: number) => ({
  id,
  nickname,
  last_name: 'Lee',
  location: `/api/places/v0.1/locations/${id}0/`,
  service_departments: [
    { department_display_name: 'IT', service_teams: TEAMS.slice(0, teamCount) },
  ],
});
const ADA = createPerson(1, 'Ada', 1);
const BEN = createPerson(2, 'Ben', 2);

const SERVICE_AGENTS = 'GET /qvruser/v0.1/users/service_agents/';
const list = (results: readonly object[]) => ({ count: results.length, next: null, results });

/**
 * The mocks come after the spread options, so they win over callbacks that a test might pass. They
 * are handed back once the dialog's opener has been pressed.
 */
async function open(options: Partial<UserSelectOptions>, server: TestServer) {
  const onUserSelect = vi.fn<UserSelectOptions['onUserSelect']>();
  const onBuildingSelect = vi.fn<NonNullable<UserSelectOptions['onBuildingSelect']>>();
  renderWithStore(
    <UserSelectModal
      trigger={<Button>Assign</Button>}
      header="Assign to"
      isSearchable
      {...options}
      onUserSelect={onUserSelect}
      onBuildingSelect={onBuildingSelect}
    />,
    { server },
  );
  await press('Assign');
  return { onUserSelect, onBuildingSelect };
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));
const getSelect = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Select' });

test('an agent of one team is taken at once, one of several together with a team', async () => {
  const server = new TestServer({ [SERVICE_AGENTS]: list([ADA, BEN]) });
  const { onUserSelect } = await open({ scope: 'agents', serviceTeam: { name: 'HR' } }, server);
  await press('Ada Lee');
  await press('Select');
  const ada = { userID: 1, name: 'Ada Lee', teamID: null, locationID: 10 };
  expect(onUserSelect).toHaveBeenLastCalledWith(ada);

  await press('Assign');
  await press('Ben Lee');
  await userEvent.click(screen.getByRole('tab', { name: 'Agents' }));
  await screen.findByRole('button', { name: 'Ben Lee' });
  // Going to another tab has dropped the choice of Ben, so he has to be pressed once more.
  expect(getSelect().disabled).toBe(true);
  await press('Ben Lee');
  await press('Select');
  // For Ben the first press on Select only leads on to his two teams, and the button waits for one
  // of them. The count of two calls below, one for each person, shows that nothing was handed over
  // here.
  expect(getSelect().disabled).toBe(true);
  await userEvent.click(await screen.findByRole('radio', { name: /Networks/ }));
  await press('Select');
  expect(onUserSelect).toHaveBeenCalledTimes(2);
  expect(onUserSelect.mock.lastCall?.[0]).toMatchObject({ userID: 2, teamID: 8 });
});

test('the list ends with what was typed last, and can be used by keyboard alone', async () => {
  const user = userEvent.setup();
  let isBroken = false;
  // Runs anew for each request, so flipping `isBroken` breaks and mends the same server. A person
  // is found when the nickname occurs anywhere in the query, which is why "Ada Ben" brings both.
  const answer = ({ query }: TestRequest) => {
    if (isBroken) return 500;
    return list([ADA, BEN].filter(({ nickname }) => JSON.stringify(query).includes(nickname)));
  };
  const server = new TestServer({ 'GET /qvruser/v0.1/users/': answer });
  const { onUserSelect } = await open({ scope: 'colleagues' }, server);
  const box = await screen.findByRole('searchbox');
  await user.type(box, 'Ada');
  await screen.findByRole('button', { name: 'Ada Lee' });
  isBroken = true;
  await user.clear(box);
  await user.type(box, 'Ben');
  const again = await screen.findByRole('button', { name: 'Try again' });
  isBroken = false;
  await user.click(again);
  await screen.findByRole('button', { name: 'Ben Lee' });
  expect(screen.queryByRole('button', { name: 'Ada Lee' })).toBeNull();

  await user.clear(box);
  await user.type(box, 'Ada Ben');
  await waitFor(() => expect(screen.getAllByRole('button', { name: /Lee/ })).toHaveLength(2));
  await user.tab();
  // Tab has left the box for the rows. The arrow goes on from Ada to Ben, Enter marks him, and the
  // second Tab and Enter reach and press Select; id 2 proves that the arrow counted.
  await user.keyboard('{ArrowDown}{Enter}{Tab}{Enter}');
  expect(onUserSelect.mock.lastCall?.[0]).toMatchObject({ userID: 2 });
});

test('whoever follows already is marked, and a building can follow in place of a person', async () => {
  const hall = { id: 5, name: 'Hall', location_type_name: 'building', ancestry: { city: 'Oslo' } };
  const server = new TestServer({
    [SERVICE_AGENTS]: list([ADA, BEN]),
    'GET /places/v0.1/locations/?qvr_filters=location_type.name__IEQ=building': list([hall]),
  });
  const { onBuildingSelect } = await open(
    { scope: 'subscribers', defaultSelectedUsers: [1] },
    server,
  );
  const ada = await screen.findByRole<HTMLButtonElement>('button', { name: 'Ada Lee' });
  // Ada's id is among `defaultSelectedUsers`, so her row shows as pressed and can't be chosen
  // again.
  expect([ada.disabled, ada.getAttribute('aria-pressed')]).toEqual([true, 'true']);
  await userEvent.click(screen.getByRole('tab', { name: 'Location' }));
  await press('Hall');
  await press('Select');
  expect(onBuildingSelect).toHaveBeenCalledExactlyOnceWith({ id: 5, name: 'Hall, Oslo' });
});
