import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { connectWithLocationKey } from './connectWithLocationKey';
import { routerLocationActions } from './routerLocationState';

test('a bound screen draws again at every navigation', () => {
  const draw = vi.fn<(locale: string) => string>((locale) => locale);
  const Screen = connectWithLocationKey((state, { id }: { id: number }) => ({
    label: `${id} in ${state.intl.locale}`,
  }))(({ label }: { label: string }) => draw(label));
  const { store } = renderWithStore(<Screen id={4} />);
  act(() => void store.dispatch(routerLocationActions.syncRouterLocation('abc123')));
  expect(screen.getByText('4 in en-us')).toBeTruthy();
  expect(draw).toHaveBeenCalledTimes(2);
});
