import { render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { formatMessage, initMessages } from './formatMessage';
import { getShopCategoryTranslation } from './getShopCategoryTranslation';
import { IntlProvider, useIntl } from './useIntl';

afterEach(() => initMessages('en-us'));

function Feed({ days }: { readonly days: number }) {
  const intl = useIntl();
  return (
    <>
      <h1>{intl.formatMessage({ id: 'label.day' }, { days })}</h1>
      <p>{formatMessage({ id: 'label.cancel' })}</p>
      <p>{intl.formatMessage({ id: 'label.send_update' })}</p>
      <p>{getShopCategoryTranslation(intl, 'Office Supplies')}</p>
      <p>{getShopCategoryTranslation(intl, 'Lucky Charms')}</p>
      <time>{formatLocalizedDate('2027-03-31', false, intl.locale)}</time>
    </>
  );
}

const readScreen = () => screen.getByRole('main').textContent;

test('A screen reads in the language that is chosen, once its texts and dates are there', async () => {
  const draw = (locale: string) => (
    <main>
      <IntlProvider locale={locale} waiting="...">
        <Feed days={2} />
      </IntlProvider>
    </main>
  );
  const { rerender } = render(draw('en-us'));
  expect(readScreen()).toBe('2 daysCancellabel.send_updateOffice SuppliesLucky Charms03-31-2027');

  rerender(draw('de-at'));
  expect(readScreen()).toBe('...');
  await screen.findByRole('heading', { name: '2 Tage' });
  expect(readScreen()).toBe('2 TageAbbrechenlabel.send_updateBürobedarfLucky Charms31.03.2027');
  await vi.waitFor(() => expect(document.documentElement.lang).toBe('de'));

  rerender(draw('en-us'));
  expect(readScreen()).toContain('2 daysCancel');

  // Without a catalogue the words are English; so are the dates, with the day first.
  rerender(draw('da'));
  await screen.findByRole('heading', { name: '2 days' });
  expect(readScreen()).toContain('31-03-2027');
});

test.each([
  ['en-us', 'en'],
  ['pt', 'pt-PT'],
  ['pt-br', 'pt-br'],
  ['zh-hans', 'zh-Hans'],
  ['zh-tw', 'zh-Hant'],
])('screen readers and fonts take a page in %s for %s', async (locale, tag) => {
  render(<IntlProvider locale={locale}>here</IntlProvider>);
  await screen.findByText('here');
  await vi.waitFor(() => expect(document.documentElement.lang).toBe(tag));
});

test('A view without a provider reads English', () => {
  render(<Feed days={1} />);
  expect(screen.getByRole('heading').textContent).toBe('1 day');
});
