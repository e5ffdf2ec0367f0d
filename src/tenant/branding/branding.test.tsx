/*
 * Runs the branding page against a server in memory and checks which requests a save sends.
 * openBranding sets up a tenant and three images that the server's routes read and change, renders
 * the page and returns helpers; its save presses the button and answers with the writing requests
 * as short texts, in order. Each call has its own server state, so no test leans on another. The
 * last test checks isColorValid alone.
 */
import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { BrandingSettings } from './BrandingSettings';
import { isColorValid } from './brandingValues';

const IMAGES = '/images/v0.1/tenant_images/';
const TENANT = '/tenants/v0.1/tenant/';
const list = (...results: object[]) => ({ count: results.length, next: null, results });

/** A company whose server does as it is told, but refuses what `trouble` names. */
async function openBranding(trouble: Record<string, TestAnswer> = {}) {
  let tenant: object = {
    id: 4,
    name: 'Acme',
    branding_obj: { color_primary: '#123456' },
    ui_config: { displayMenu: { customBranding: true } },
  };
  // The ids follow the order: 1 is the logo, 2 the background and 3 the bot. An expected DELETE 2/
  // thus means the background.
  let images = ['logo', 'background', 'bot'].map((type, index) => ({
    id: index + 1,
    type,
    url: `https://x/${index + 1}/`,
    ordering: 0,
    image: `https://x/${type}.png?key=1`,
  }));
  // What is removed is gone from the next GET as well, as on a real server.
  const remove = (id: number) => () => {
    images = images.filter((image) => image.id !== id);
    return {};
  };
  const server = new TestServer({
    [`GET ${TENANT}`]: () => list(tenant),
    // Fields are replaced whole, so a branding_obj that is sent takes the place of the old one.
    // The assignment's value is also the answer.
    [`PATCH ${TENANT}4/`]: ({ data }) => (tenant = Object.assign({}, tenant, data)),
    [`GET ${IMAGES}`]: () => list(...images),
    [`DELETE ${IMAGES}1/`]: remove(1),
    [`DELETE ${IMAGES}2/`]: remove(2),
    [`DELETE ${IMAGES}3/`]: remove(3),
    [`POST ${IMAGES}`]: ({ data }) => {
      const type = (data as FormData).get('type') as string;
      const image = { id: 9, type, url: 'https://x/9/', ordering: 0, image: `https://x/new.png` };
      images = [...images, image];
      return image;
    },
    ...trouble,
  });
  renderWithStore(<BrandingSettings />, { server });
  // The file name appears only once the images have been loaded, so the tests start from a filled
  // form.
  await screen.findByText('logo.png');
  const user = userEvent.setup();
  const press = (name: string) => user.click(screen.getByRole('button', { name }));
  const save = async () => {
    // Marks where this save begins, so that requests from the opening or an earlier save aren't
    // counted.
    const before = server.requests.length;
    // The form is busy during its first refresh too, so the press has to wait for that. The same
    // wait afterwards lets the save come to its end.
    await waitFor(() => expect(screen.getByText('Save Changes').closest('[aria-busy]')).toBeNull());
    await press('Save Changes');
    await waitFor(() => expect(screen.getByText('Save Changes').closest('[aria-busy]')).toBeNull());
    return server.requests
      .slice(before)
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path, data }) => {
        // A picture travels under svg or under image. The upload's shortened path is empty, which
        // is why POST and the file's name stand two spaces apart in the expectations.
        const file = data instanceof FormData ? (data.get('svg') ?? data.get('image')) : undefined;
        const name = file instanceof File ? ` ${file.name}` : '';
        return `${method} ${path.replace(IMAGES, '').replace(TENANT, 'tenant ')}${name}`;
      });
  };
  // Changes the server's record without a request, so the page can learn of it only by asking
  // again.
  const changeElsewhere = (fields: object) => (tenant = { ...tenant, ...fields });
  return { server, user, press, save, changeElsewhere };
}

test('only the pictures that somebody changed are sent, and what Cancel took back is not', async () => {
  const { server, user, press, save } = await openBranding();
  await press('Remove Background Image (Optional)');
  // Takes the background's removal back, so no DELETE 2/ may follow.
  await press('Cancel');
  await press('Remove Application Logo');
  await press('Remove ChatBot Icon/Logo');
  await user.type(screen.getByLabelText('ChatBot Icon/Logo'), '<svg/>');
  expect(await save()).toEqual([
    'PATCH tenant 4/',
    'DELETE 1/',
    'DELETE 3/',
    'POST  chatbot_icon.svg',
  ]);
  expect(server.requests.find(({ method }) => method === 'PATCH')?.data).toEqual({
    name: 'Acme',
    branding_obj: { chatbot_name: '', color_primary: '#123456', header_color: null },
  });
});

test('a save keeps what a colleague has saved since the page was opened, and says only what was changed here', async () => {
  const { server, user, save, changeElsewhere } = await openBranding();
  // The page was opened with Acme and #123456. That the PATCH carries the new name and #654321
  // shows that the save builds on the server's present record.
  changeElsewhere({ name: 'Acme & Sons', branding_obj: { color_primary: '#654321' } });
  await user.type(screen.getByLabelText('ChatBot Name'), 'Ada');
  await save();
  expect(server.requests.find(({ method }) => method === 'PATCH')?.data).toEqual({
    name: 'Acme & Sons',
    branding_obj: { chatbot_name: 'Ada', color_primary: '#654321', header_color: null },
  });
});

test('after a refused picture the next save sends what is left', async () => {
  let isRefused = true;
  const picture = { id: 9, type: 'background', url: 'https://x/9/', ordering: 0 };
  const { user, press, save } = await openBranding({
    // The route reads the flag at each request, so the same server refuses the first upload and
    // accepts the second.
    [`POST ${IMAGES}`]: () => (isRefused ? 413 : picture),
  });
  await press('Remove Application Logo');
  await press('Remove Background Image (Optional)');
  const file = new File(['x'], 'oak.png', { type: 'image/png' });
  await user.upload(screen.getByLabelText('Background Image (Optional)'), file);
  expect(await save()).toEqual(['PATCH tenant 4/', 'DELETE 1/', 'DELETE 2/', 'POST  oak.png']);
  // A failed save doesn't reset the draft, so the chosen file is still there to be sent again.
  expect(screen.getByText('oak.png')).toBeTruthy();
  isRefused = false;
  // Both removals went through the first time and aren't repeated; only the refused upload is
  // left, beside the PATCH.
  expect(await save()).toEqual(['PATCH tenant 4/', 'POST  oak.png']);
});

// Empty text passes because a colour may be left unchosen. Four digits are refused, although CSS
// would read them as a colour with transparency.
test.each([
  ['', true],
  ['#abc', true],
  ['#A1B2C3', true],
  ['abc', false],
  ['#abcd', false],
  ['#ggg', false],
])('the colour "%s" is valid: %s', (text, isValid) => {
  expect(isColorValid(text)).toBe(isValid);
});
