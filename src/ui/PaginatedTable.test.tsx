import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TableRow } from './kit/TableRow';
import { PaginatedTable } from './PaginatedTable';

test('a table shows its page, links to the others, and says when there is nothing', () => {
  const draw = (totalRows: number) => (
    <PaginatedTable
      headers={['Substate']}
      emptyState="No substates"
      totalRows={totalRows}
      limit={25}
      page={2}
      paginationURL="admin.serviceTeams.detail.substates"
      pathOptions={{ teamID: 7 }}
    >
      <TableRow>
        <td>Waiting</td>
      </TableRow>
    </PaginatedTable>
  );
  const { rerender } = renderWithStore(draw(51));
  expect(screen.getByRole('cell', { name: 'Waiting' })).toBeDefined();
  expect(screen.getByRole('link', { name: '3' }).getAttribute('href')).toMatch(/7\/substates\/3$/);
  rerender(draw(0));
  expect(screen.getByRole('cell').textContent).toBe('No substates');
  expect(screen.queryByRole('link')).toBeNull();
});
