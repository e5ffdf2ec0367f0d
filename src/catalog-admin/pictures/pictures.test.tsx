import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { useAppSelector } from '#/core/store/hooks';
import { renderWithStore } from '#/testing/renderWithStore';
import { ProductImageCarousel } from './ProductImageCarousel';

function NewProductPictures() {
  const images = useAppSelector(({ catalog }) => catalog.temporaryImages);
  return <ProductImageCarousel owner="new product" images={images} limit={3} />;
}

test('the pictures of a new product wait in the order in which somebody has put them', async () => {
  vi.spyOn(window, 'confirm').mockReturnValue(true);
  const { container, store } = renderWithStore(<NewProductPictures />);
  const list = () =>
    store
      .getState()
      .catalog.temporaryImages.map(({ image_480: address }) => atob(address.split(',')[1]!));
  for (const name of ['one', 'two', 'three']) {
    const file = new File([name], `${name}.png`, { type: 'image/png' });
    await userEvent.upload(container.querySelector<HTMLInputElement>('input[type=file]')!, file);
    await vi.waitFor(() => expect(list()).toContain(name));
  }
  expect(screen.queryByRole('button', { name: 'Add a picture' })).toBeNull();
  await userEvent.click(screen.getByRole('button', { name: 'Picture 3' }));
  await userEvent.click(screen.getByRole('button', { name: 'Move to the left' }));
  expect(list()).toEqual(['one', 'three', 'two']);
  // The one that was moved is still the chosen one.
  await userEvent.click(screen.getByRole('button', { name: 'Delete' }));
  await vi.waitFor(() => expect(list()).toEqual(['one', 'two']));
});
