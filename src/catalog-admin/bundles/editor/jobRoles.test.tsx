import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { BUNDLE_KINDS } from '../../records';
import { BundleDescriptionForm } from './BundleDescriptionForm';

test.each([
  ['that was permitted twice', false],
  ['that a colleague has taken away meanwhile', true],
])('a job role %s is taken away with one press', async (_, isGone) => {
  const list = (results: readonly object[]) => ({ count: results.length, results });
  let permissions = [40, 41].map((id) => ({ id, url: `https://x.test/${id}/` }));
  const remove = (id: number) => () => {
    permissions = permissions.filter((permission) => permission.id !== id);
    return {};
  };
  const server = new TestServer({
    'GET /qvruser/v0.1/job_role/': list([{ id: 3, name: 'Director' }]),
    'GET /qvruser/v0.1/job_role/permissions/': () => ({
      job_role_permissions: { Director: { id: 3, bundles: permissions.length > 0 ? [5] : [] } },
    }),
    'GET /rbac/v0.1/user_rule/': list([
      { id: 4, url: 'https://x.test/4/', rule: 'user.job_role.name == "Director"' },
    ]),
    'GET /rbac/v0.1/entity_permissions/': () => list(permissions),
    'DELETE https://x.test/40/': remove(40),
    'DELETE https://x.test/41/': remove(41),
  });
  const { store } = renderWithStore(
    <BundleDescriptionForm
      kind={BUNDLE_KINDS.ROLE_BUNDLE}
      bundleID={5}
      initialValues={{ name: 'Desk', description: '' }}
    />,
    { server },
  );
  const button = await screen.findByRole('button', { name: 'Remove Director' });
  if (isGone) permissions = [];
  await userEvent.click(button);
  await waitFor(() => expect(screen.queryByText('Director')).toBeNull());
  expect(permissions).toEqual([]);
  expect(store.getState().toastNotifications).toEqual([]);
});
