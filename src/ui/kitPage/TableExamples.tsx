/*
 * Shows a table that sorts and grows on demand, followed by an empty and a loading one. The sort
 * direction and the number of rows are the only state; the visible rows are derived from them on
 * each render.
 */
import { useState } from 'react';
import { Button } from '#/ui/kit/Button';
import { Label } from '#/ui/kit/Label';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { Example } from './Example';

/**
 * Built once with ids 1000 to 1999 in ascending order, which the sorting below relies on. Index 4,
 * for example, gives id 1004, "Badge lost" and priority 1.
 */
const CASES = Array.from({ length: 1000 }, (_, index) => ({
  id: 1000 + index,
  subject: ['Laptop is slow', 'Badge lost', 'Question about parental leave'][index % 3],
  priority: 1 + (index % 4),
}));

export function TableExamples() {
  const [isAscending, setAscending] = useState(true);
  const [count, setCount] = useState(3);
  // Makes a reversed copy, as reversing in place would reorder the shared constant. The cut to
  // count comes afterwards, so descending order starts with 1999, 1998 and 1997 and not with the
  // first three reversed.
  const cases = isAscending ? CASES : CASES.toReversed();
  return (
    <>
      <Example title="Rows that sort, and a thousand of them on demand">
        <Table
          aria-label="Cases"
          selectable
          headers={[
            {
              key: 'id',
              content: 'Number',
              sort: isAscending ? 'ascending' : 'descending',
              onSort: () => setAscending(!isAscending),
            },
            'Subject',
            'State',
            { key: 'priority', content: 'Priority', numeric: true },
            '',
          ]}
        >
          {cases.slice(0, count).map((record) => (
            <TableRow key={record.id}>
              <td>{record.id}</td>
              <td>{record.subject}</td>
              <td>
                <Label tone="positive">Open</Label>
              </td>
              <td className="numeric">{record.priority}</td>
              <td>
                <Button basic size="small">
                  Assign
                </Button>
              </td>
            </TableRow>
          ))}
        </Table>
        <p>
          <Button text onClick={() => setCount(CASES.length)}>
            Show all
          </Button>
        </p>
      </Example>
      <Example title="Nothing there, and on its way">
        <Table
          aria-label="Approvals"
          headers={['Request', 'From']}
          emptyState="There are no approvals."
        />
        <br />
        <Table aria-label="Requests" headers={['Request', 'From']} loading />
      </Example>
    </>
  );
}
