import { render, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { clampPage } from './clampPage';
import { PaginationMenu } from './PaginationMenu';
import { PerPagePagination, type PageChoice } from './PerPagePagination';
import { SimpleTable } from './SimpleTable';

test.each([
  [2, 1, '1 2'],
  [4, 1, '< 1 2 3 4 >'],
  [7, 2, '< 1 2 3 4 7 >'],
  [7, 6, '< 1 4 5 6 7 >'],
  [10, 5, '< 1 4 5 6 10 >'],
])('of %i pages the menu of page %i offers %s', (numberPages, currentPage, shown) => {
  renderWithStore(
    <PaginationMenu
      numberPages={numberPages}
      currentPage={currentPage}
      pathname="admin.locations.list"
    />,
  );
  const names = { 'Previous page': '<', 'Next page': '>' };
  const links = screen.getAllByRole('link').map((link) => {
    const label = link.ariaLabel as keyof typeof names | null;
    return label ? names[label] : link.textContent;
  });
  expect(links.join(' ')).toBe(shown);
  expect(document.querySelector('[aria-current]')?.textContent).toBe(String(currentPage));
});

test('links carry the page in the path or in the query, and keep the rest of the address', () => {
  const getAddress = () => screen.getByRole('link', { name: '3' }).getAttribute('href');
  const shared = { numberPages: 3, currentPage: 1, query: '?state=open&page=1' };
  const { unmount } = renderWithStore(
    <PaginationMenu {...shared} pathname="admin.bundle.list" search={{ term: 'a b' }} />,
  );
  expect(getAddress()).toBe('/admin/bundle/list/3?page=1&state=open&term=a%20b');
  unmount();
  renderWithStore(
    <PaginationMenu {...shared} pathname="admin.serviceDepartment.list" pageByQuery />,
  );
  expect(getAddress()).toMatch(/\?page=3&state=open$/);
});

test('a pager counts, offers fitting sizes and reports each choice', async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(choice: PageChoice) => void>();
  const draw = (currentPage: number) => (
    <PerPagePagination
      recordCount={53}
      entityNamePlural="Users"
      currentPage={currentPage}
      onPaginationChange={handleChange}
    />
  );
  const { rerender } = render(draw(6));
  expect(document.body.textContent).toContain('53 Users (Displaying 51 - 53)');
  const [next] = screen.getAllByRole('button', { name: 'Next page' });
  next?.focus();
  await user.keyboard('{Enter}');
  expect(next?.ariaDisabled).toBe('true');
  expect(document.activeElement).toBe(next);
  expect(handleChange).not.toHaveBeenCalled();

  rerender(draw(4));
  const chooseSize = async (size: string) => {
    const [list] = screen.getAllByRole('combobox', { name: 'Users per page:' });
    if (list) await user.click(list);
    const options = screen.getAllByRole('option', { hidden: true });
    expect(options.map((option) => option.textContent)).toEqual(['10', '25', '50', 'All']);
    await user.click(screen.getByRole('option', { name: size, hidden: true }));
  };
  await chooseSize('50');
  expect(handleChange).toHaveBeenLastCalledWith({ limit: 50, page: 4 });
  expect(clampPage(4, 53, 50)).toBe(2);
  await chooseSize('All');
  expect(handleChange).toHaveBeenLastCalledWith({ limit: 53, page: 1 });
  await user.click(screen.getAllByRole('button', { name: 'Previous page' })[1] ?? document.body);
  expect(handleChange).toHaveBeenLastCalledWith({ limit: 10, page: 3 });

  rerender(<PerPagePagination recordCount={0} />);
  expect(screen.getAllByText('No items to display').length).toBeGreaterThan(1);
});

test('a simple table shows its rows or says that there are none, and refuses rows that do not fit', () => {
  const headers = ['Name', 'Order'];
  const { rerender } = render(<SimpleTable headers={headers} data={[['Laptop', 1]]} />);
  expect(within(screen.getAllByRole('row')[1] ?? document.body).getAllByRole('cell')).toHaveLength(
    2,
  );
  rerender(<SimpleTable headers={headers} data={[]} emptyStateContent="Nothing yet" />);
  expect(screen.getByRole('cell', { name: 'Nothing yet' })).toHaveProperty('colSpan', 2);

  const silence = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<SimpleTable headers={headers} data={[['Laptop']]} />)).toThrow(
    'All rows must be of same size of headers',
  );
  expect(() => render(<SimpleTable headers={headers}>Laptop</SimpleTable>)).toThrow('table rows');
  silence.mockRestore();
});
