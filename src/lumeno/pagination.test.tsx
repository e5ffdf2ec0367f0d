import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { Pagination } from './Pagination';
import { usePaginationState } from './usePaginationState';

function Screen({ total }: { readonly total?: number }) {
  const state = usePaginationState();
  return <Pagination state={state} totalRecordCount={total} />;
}

test('a pager leads through the pages and begins anew with another size', async () => {
  const user = userEvent.setup();
  const { rerender, container } = render(<Screen total={60} />);
  const next = screen.getByRole<HTMLButtonElement>('button', { name: 'Next page' });
  await user.click(next);
  await user.click(next);
  expect(container.textContent).toContain('60 records');
  expect(container.textContent).toContain('(51-60)');
  expect(next.disabled).toBe(true);

  rerender(<Screen total={30} />);
  await user.click(screen.getByRole('button', { name: 'Previous page' }));
  expect(screen.getByText('(26-30)')).toBeDefined();
  await user.selectOptions(screen.getByRole('combobox', { name: 'per page' }), '50');
  expect(screen.getByText('(1-30)')).toBeDefined();

  rerender(<Screen total={1} />);
  expect(screen.getByText('1 record')).toBeDefined();
  rerender(<Screen />);
  expect(screen.getByRole<HTMLSelectElement>('combobox', { name: 'Page' }).disabled).toBe(true);
});
