import { screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import type { TenantImageRecord } from '../records';
import { tenantThunks } from '../tenantCommands';
import { ChatBotIcon } from './ChatBotIcon';
import { findTenantImage } from './findTenantImage';
import { TenantImage } from './TenantImage';

const image = (id: number, type: TenantImageRecord['type'], rest = {}): TenantImageRecord => ({
  id,
  type,
  url: `https://x/${id}/`,
  ordering: 1,
  image: `${id}.png`,
  ...rest,
});
const list = (...results: object[]) => ({ count: results.length, next: null, results });

it('finds the image that stands for a type', () => {
  const images = [
    image(1, 'logo', { ordering: 2 }),
    image(2, 'logo'),
    image(3, 'logo'),
    image(4, 'logo', { ordering: 5 }),
  ];
  expect(findTenantImage(images, 'logo')?.id).toBe(3);
  expect(findTenantImage(images, 'alternate_logo')?.id).toBe(3);
  expect(findTenantImage([...images, image(5, 'alternate_logo')], 'alternate_logo')?.id).toBe(5);
  expect(findTenantImage(images, 'background')).toBeUndefined();
});

it('draws the logo, and the name of a company that has none', async () => {
  const tenant = { 'GET /tenants/v0.1/tenant/': list({ id: 1, name: 'Acme' }) };
  const images = { 'GET /images/v0.1/tenant_images/': list(image(1, 'logo', { svg: '1.svg' })) };
  const withLogo = renderWithStore(<TenantImage />, {
    server: new TestServer({ ...tenant, ...images }),
  });
  await withLogo.store.dispatch(tenantThunks.getTenant());
  const logo = await screen.findByRole('img', { name: 'Acme' });
  expect(logo.getAttribute('src')).toBe('1.svg');
  withLogo.unmount();

  const bare = renderWithStore(<TenantImage />, { server: new TestServer(tenant) });
  await bare.store.dispatch(tenantThunks.getTenant());
  expect(await screen.findByText('Acme')).toBeTruthy();
});

it("draws the company's own agent icon where branding allows it, else the built-in one", async () => {
  const draw = async (customBranding: boolean, answer: object | number = 404) => {
    const server = new TestServer({
      'GET /images/v0.1/tenant_images/': list(image(1, 'bot', { svg: 'https://x/bot.svg' })),
      'GET /tenants/v0.1/tenant/': list({ id: 1, ui_config: { displayMenu: { customBranding } } }),
      'GET https://x/bot.svg': answer,
    });
    const { container, store, unmount } = renderWithStore(<ChatBotIcon />, { server });
    await store.dispatch(tenantThunks.getTenant());
    const icon = await waitFor(() => {
      const found = container.querySelector<HTMLElement>('.icon');
      if (!found) throw new Error('There is no icon yet.');
      return found;
    });
    const mask = icon.style.maskImage;
    unmount();
    return mask;
  };
  const builtIn = await draw(false);
  expect(builtIn).toContain('svg');
  expect(await draw(true, { markup: '<svg>own icon</svg>' })).toContain('own%20icon');
  expect(await draw(true, { markup: '<html><svg></svg>Sign in</html>' })).toBe(builtIn);
  expect(await draw(true)).toBe(builtIn);
});
