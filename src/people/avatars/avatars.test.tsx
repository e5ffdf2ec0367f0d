import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { User } from '#/core/users/records';
import { tenantThunks } from '#/tenant/tenantCommands';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { userEntityActions } from '../users/userEntityActions';
import { getUserInitials } from './getUserInitials';
import { InitialsAvatar } from './InitialsAvatar';
import { UserAvatar } from './UserAvatar';
import { UserPictureContainer } from './UserPictureContainer';

const PATH = 'GET /qvruser/v0.1/users/12/';
const ada = (picture?: string): User => ({
  id: 12,
  nickname: 'Ada',
  last_name: 'Okafor',
  is_active: true,
  images: picture ? [{ id: 1, type: 'PROFILE', picture }] : [],
});
const findPicture = (container: Element, address: string) =>
  waitFor(() => {
    const picture = container.querySelector(`img[src*="${address}"]`);
    if (!picture) throw new Error(`${address} is not shown.`);
    return picture;
  });

it('asks once for a new link when a picture has run out, and never goes round in circles', async () => {
  let links = 0;
  const server = new TestServer({ [PATH]: () => ada(`signed-${(links += 1)}.png`) });
  const views = [<UserAvatar key="1" userId={12} />, <UserPictureContainer key="2" userId={12} />];
  const { container, store } = renderWithStore(views, { server });
  await findPicture(container, 'signed-1');
  expect(links).toBe(1);

  // An hour later, the link no longer works.
  store.dispatch(userEntityActions.addUserEntitySuccess(12, ada('signed-1.png'), 0));
  for (const picture of container.querySelectorAll('img')) fireEvent.error(picture);
  expect(screen.getAllByText('AO')).toHaveLength(2);
  await findPicture(container, 'signed-2');
  expect(links).toBe(2);

  // The new link fails, too: the file itself is gone.
  for (const picture of container.querySelectorAll('img')) fireEvent.error(picture);
  await findPicture(container, 'default-avatar');
  expect(links).toBe(2);
});

it('shows initials for want of a picture, the own record for want of a working link, and the agent', async () => {
  const server = new TestServer({ [PATH]: ada('own.png') });
  const { container, rerender, store } = renderWithStore(
    <UserAvatar userId={12} userImgUrl="old.png" />,
    { server },
  );
  fireEvent.error(await findPicture(container, 'old.png'));
  await findPicture(container, 'own.png');

  store.dispatch(userEntityActions.addUserEntitySuccess(13, { ...ada(), id: 13 }));
  rerender(<UserAvatar userId="13" />);
  expect(screen.getByText('AO')).toBeTruthy();
  expect(container.querySelector('img')).toBeNull();

  rerender(<UserAvatar userId={12} isTellwyn />);
  expect(screen.queryByText('AO')).toBeNull();
});

it('leads to people who still work there, where the company allows it', async () => {
  const flags = { disableDirectory_disableLinksToProfiles: true };
  const server = new TestServer({
    'GET /tenants/v0.1/tenant/': { results: [{ id: 1, ui_config: { displayMenu: flags } }] },
  });
  const { store } = renderWithStore(<UserAvatar userId={12} isProfileLink />, { server });
  store.dispatch(userEntityActions.addUserEntitySuccess(12, ada()));
  expect(await screen.findByRole('link', { name: 'Ada Okafor' })).toBeTruthy();
  store.dispatch(userEntityActions.addUserEntitySuccess(12, { ...ada(), is_active: false }));
  await waitFor(() => expect(screen.queryByRole('link')).toBeNull());
  store.dispatch(userEntityActions.addUserEntitySuccess(12, ada()));
  await screen.findByRole('link');
  await store.dispatch(tenantThunks.getTenant());
  await waitFor(() => expect(screen.queryByRole('link')).toBeNull());
});

it('gives everybody one colour and at most two characters', () => {
  const readColour = (seed: number | string | undefined) => {
    const { container, unmount } = renderWithStore(<InitialsAvatar backgroundSeed={seed} />);
    const colour = container.querySelector('circle')?.getAttribute('fill');
    unmount();
    return colour;
  };
  expect([1, 39, 40, 80, '123', 0, -3, 'x', undefined].map(readColour)).toEqual([
    '#265456',
    '#4B3D5A',
    '#132C2D',
    '#132C2D',
    '#008568',
    '#ccc',
    '#ccc',
    '#ccc',
    '#ccc',
  ]);
  expect(getUserInitials({ nickname: '🦊 Fox', last_name: 'Lindqvist' })).toBe('🦊L');
  expect(getUserInitials({ nickname: null, last_name: 'Lindqvist' })).toBe('L');
});
