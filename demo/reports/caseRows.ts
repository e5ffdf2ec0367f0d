/*
 * Picks the cases within the asked days that the user may work on, and turns them into rows of
 * text under a row of headings. Switches in the address widen the choice or the columns. With no
 * cases, the headings still come back alone.
 */
import { getRefNum } from '../desk/tasks';
import { toText } from '../engine/records';
import type { User } from '../people/users';
import type { World } from '../world';
import { readDays } from './reportPeriods';

/**
 * Leaves approvals out of the table, by the beginning of their type.
 */
const APPROVALS = /^(approval_|external_approvals)/;

/** The cases that somebody works on, as lines of a table below its headings. */
export function listCases(
  { desk, locations, tasks, users }: World,
  user: User,
  address: URL,
): readonly (readonly string[])[] {
  const { end, start } = readDays(address);
  const has = (flag: string) => address.searchParams.get(flag) === 'true';
  const team = address.searchParams.get('service_team');
  // Days are compared as text, and both the first and the last day count.
  const found = tasks.all().filter((task) => {
    const day = task.created.slice(0, 10);
    return (
      day >= start &&
      day <= end &&
      !APPROVALS.test(task.type) &&
      (!team || String(task.team) === team) &&
      (has('show_discarded_cases') || task.status !== 'discarded') &&
      tasks.mayWork(task, user.id)
    );
  });
  const nameOf = (id: number | null) => users.get(id)?.full_name ?? '';
  const headings = ['Number', 'Created', 'Title', 'Status', 'Team', 'Opened by', 'Assigned to'];
  // Governs the heading and the cell alike, so that the columns stay aligned.
  const hasPlaces = has('show_custom_case_fields');
  return [
    hasPlaces ? [...headings, 'Place'] : headings,
    ...found.flatMap((task) => {
      // A case with three ordered items fills three lines that differ only in title. One without
      // items keeps a single line with its own title.
      const items = has('show_order_items') ? (task.cart?.items ?? []) : [];
      const titles = items.length === 0 ? [task.title] : items.map(({ name }) => toText(name));
      return titles.map((title) => [
        getRefNum(task),
        task.created.slice(0, 10),
        title,
        task.status,
        desk.findTeam(task.team)?.name ?? '',
        nameOf(task.author),
        nameOf(task.owner),
        ...(hasPlaces ? [locations.get(task.location)?.name ?? ''] : []),
      ]);
    }),
  ];
}
