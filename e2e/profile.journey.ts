/*
 * Follows one profile change from the edit form to the eyes of a colleague. The employee crops a
 * new picture by keyboard, is refused twice while saving, and gets through at the third try; after
 * each refusal the typed name must still be there. paintPicture makes a picture with a different
 * colour in each half, and readMiddle tells at the end which half the crop kept. Each refusal is
 * set up just before the key press that should meet it.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('an employee changes the profile with a new picture, cropped by keyboard', async () => {
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/app/contacts/${people.employee.id}`);
  await page.getByRole('button', { name: 'Edit' }).press('Enter');
  const form = page.getByRole('dialog', { name: 'Edit Profile Form' });
  await form.getByRole('button', { name: 'Profile Photo' }).press('Enter');
  const crop = page.getByRole('dialog', { name: 'Choose your avatar' });
  // Listens before the press, as the event could otherwise pass unnoticed. It is awaited only
  // after the button was pressed.
  const chooser = page.waitForEvent('filechooser');
  await crop.getByRole('button', { name: 'Change' }).press('Enter');
  await (
    await chooser
  ).setFiles({
    name: 'me.png',
    mimeType: 'image/png',
    buffer: await paintPicture(page),
  });
  // The frame has the focus at once. At first it holds as much of the left half as of the right one.
  await crop
    .getByRole('application', { name: 'Framed picture' })
    .and(page.locator(':focus'))
    .waitFor();
  expect(await findFaults(page, '[role=dialog]')).toEqual([]);
  // The test expects red at the end, so the right arrow has to bring the left half of the picture
  // into the frame.
  for (let press = 0; press < 25; press += 1) await page.keyboard.press('ArrowRight');
  await crop.getByRole('button', { name: 'Save' }).press('Enter');
  await crop.waitFor({ state: 'hidden' });

  const name = form.getByRole('textbox', { name: 'Preferred Name' });
  await name.fill('Mai');
  const { control } = stage.company;
  // A save begins with a look at the latest record. Whoever is refused it stays there, too.
  control.trouble('GET qvruser/v0.1/whoami', { status: 403, times: 1 });
  await name.press('Enter');
  await page.getByRole('alert').filter({ hasText: '403' }).waitFor();
  expect(await name.inputValue()).toBe('Mai');
  // The refusal is about the email, which wasn't touched here. Its message has to show up in the
  // form all the same.
  const refusal = { errors: [{ message: 'Somebody has this address.', parameterName: 'email' }] };
  control.trouble('PATCH qvruser/v0.1/users/:id', {
    status: 400,
    body: refusal,
    times: 1,
  });
  await name.press('Enter');
  await form.getByText('Somebody has this address.').waitFor();
  expect(await name.inputValue()).toBe('Mai');
  await page.keyboard.press('Escape');
  await page.getByRole('alertdialog', { name: 'Unsaved Changes' }).waitFor();
  // The second Escape closes only the question. The form stays open, or the next key press would
  // find no field.
  await page.keyboard.press('Escape');
  await name.press('Enter');
  // Being in the document is enough, even if the heading is hidden from assistive technology at
  // that moment.
  await page
    .getByRole('heading', { name: 'Mai Lindqvist', includeHidden: true })
    .first()
    .waitFor({ state: 'attached' });

  // Another person's page has to load the profile for itself, so this shows what was stored and
  // not what the first page remembers.
  const colleague = await stage.enter('manager');
  await colleague.goto(`${stage.url}/app/contacts/${people.employee.id}`);
  const profile = colleague.getByRole('region', { name: 'Details' });
  await profile.getByRole('heading', { name: 'Mai Lindqvist' }).waitFor();
  // Asked repeatedly, because a picture that hasn't loaded yet reads as blue.
  await expect.poll(() => readMiddle(profile.locator('img').first())).toBe('red');
});

/** Twice as wide as high: red on the left, blue on the right. */
async function paintPicture(page: Page): Promise<Buffer> {
  const address = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    canvas.width = 800;
    canvas.height = 400;
    const context = canvas.getContext('2d');
    if (!context) throw new Error('Nothing to paint on.');
    for (const [index, colour] of ['red', 'blue'].entries()) {
      context.fillStyle = colour;
      // Red fills the columns 0 to 399, blue 400 to 799.
      context.fillRect(index * 400, 0, 400, 400);
    }
    return canvas.toDataURL();
  });
  // What stands before the comma only describes the data. The rest is the PNG in base64.
  return Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
}

/** The colour in the middle of a shown picture. */
function readMiddle(picture: Locator): Promise<string> {
  return picture.evaluate((image) => {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d');
    // An empty answer equals neither colour, so the check above fails instead of passing by
    // chance.
    if (!(image instanceof HTMLImageElement) || !context) return '';
    canvas.width = image.naturalWidth;
    canvas.height = image.naturalHeight;
    context.drawImage(image, 0, 0);
    // Takes one pixel and skips its green part. The browser lets a script read it only if the
    // picture's origin permits that. Comparing red with blue leaves room for shades changed by
    // scaling, and a tie counts as blue.
    const [red = 0, , blue = 0] = context.getImageData(
      canvas.width / 2,
      canvas.height / 2,
      1,
      1,
    ).data;
    return red > blue ? 'red' : 'blue';
  });
}
