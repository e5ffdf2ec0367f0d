/*
 * Drives the place and department pickers as a person would, against a small tree served from
 * memory. `serveTree` turns rows into the answers for top nodes, children and single nodes; `pick`
 * opens a level and chooses in it, and `press` confirms. The tests then compare what the owner was
 * told, what the trigger shows and which requests went out. Since levels load on demand, most
 * steps wait for an element before they act on it.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { StrictMode } from 'react';
import { expect, test, vi } from 'vitest';
import { formActions } from '#/core/forms/formActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestRequest } from '#/testing/TestServer';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { DepartmentSelectField } from './DepartmentSelectField';
import type { HierarchySelectProps } from './HierarchySelect';
import { LocationSelect } from './LocationSelect';
import type { HierarchyNode } from './records';

type Row = readonly [id: number, parent: number | null, type: string, name: string];

const WORLD: readonly Row[] = [
  [1, null, 'country', 'Norway'],
  [2, null, 'country', 'Kenya'],
  [11, 1, 'state', 'Vestland'],
  [12, 1, 'state', 'Agder'],
  [111, 11, 'city', 'Bergen'],
  [1111, 111, 'floor_area_x', 'Loft'],
  [121, 12, 'city', 'Arendal'],
];

/** Answers as the server does for a tree, which may still grow. */
function serveTree(rows: readonly Row[], path = '/places/v0.1/locations/') {
  // Children are derived from the parent column: node 1 gets 11 and 12, while 1111 gets an empty
  // list, which makes it a leaf. The type fills both name fields so that the same rows can serve
  // either tree.
  const nodes = rows.map(([id, parent, type, name]): HierarchyNode => ({
    id,
    parent,
    name,
    location_type_name: type,
    department_type_name: type,
    children: rows.filter((row) => row[1] === id).map((row) => ({ id: row[0] })),
  }));
  const answerList = ({ query }: TestRequest) => {
    const { roots, qvr_filters = '' } = query as Record<string, string | undefined>;
    // A request for the top matches the nodes whose parent is null. Otherwise "parent__EQ=11"
    // becomes 11, which finds Bergen only.
    const parent = roots ? null : Number(qvr_filters.replace('parent__EQ=', ''));
    return { results: nodes.filter((node) => node.parent === parent) };
  };
  // Ids outside the rows, such as 404, get no route; the tests use that one for a place that can't
  // be loaded.
  return new TestServer({
    [`GET ${path}`]: answerList,
    ...Object.fromEntries(nodes.map((node) => [`GET ${path}${node.id}/`, node])),
  });
}

type OnChange = NonNullable<HierarchySelectProps['onChange']>;
const listen = () => vi.fn<OnChange>();
/**
 * Calls without an event are marked, since that is how the picker reports a choice nobody made by
 * hand.
 */
const namesTold = (onChange: ReturnType<typeof listen>) =>
  onChange.mock.calls.map(([node, event]) => `${node?.name}${event ? '' : ' (by itself)'}`);

/**
 * `hidden` keeps the trigger findable while the open picker hides the rest of the page from
 * assistive technology.
 */
const getTrigger = () => screen.getByRole('combobox', { name: 'Office', hidden: true });
const findLevel = (name: string) => screen.findByRole('combobox', { name });
const pick = async (level: string, name: string) => {
  await userEvent.click(await findLevel(level));
  await userEvent.click(await screen.findByRole('option', { name, hidden: true }));
};
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

test('a place is picked level by level, and another choice drops what was below', async () => {
  const onChange = listen();
  const server = serveTree(WORLD);
  renderWithStore(<LocationSelect aria-label="Office" onChange={onChange} />, { server });
  await userEvent.click(getTrigger());
  await pick('Country', 'Norway');
  await pick('State', 'Vestland');
  await pick('City', 'Bergen');
  await findLevel('floor area_x');
  await pick('State', 'Agder');
  // The path went from 1, 11, 111 to 1, 12, so the level below Bergen has to be gone without
  // waiting for a request.
  expect(screen.queryByLabelText('floor area_x')).toBeNull();
  await press('Select');
  // Picking alone tells the owner nothing: four picks and one press make a single call. Agder may
  // be confirmed although Arendal lies below it.
  expect(namesTold(onChange)).toEqual(['Agder']);
  await waitFor(() => expect(getTrigger().textContent).toBe('State: Agder'));

  await userEvent.click(getTrigger());
  // The first button belongs to the top level, so clearing it empties the whole path and `null` is
  // confirmed.
  await userEvent.click((await screen.findAllByRole('button', { name: 'Clear' }))[0] as Element);
  await press('Select');
  expect(onChange).toHaveBeenLastCalledWith(null, expect.anything());
  const asked = server.requests.map(({ query }) => JSON.stringify(query));
  // A set drops repeats, so the lists are equal only if no query was sent twice, even though
  // levels were shown again.
  expect(asked).toEqual([...new Set(asked)]);
});

test('what was chosen before is shown with all its levels, and comes back when nothing is confirmed', async () => {
  const draw = (id: number | null) => (
    <LocationSelect aria-label="Office" displayFullAddress defaultSelectedNodeID={id} />
  );
  const server = serveTree(WORLD);
  const { rerender } = renderWithStore(draw(111), { server });
  // Before the first one is there, another is wanted.
  rerender(draw(121));
  await waitFor(() => expect(getTrigger().textContent).toBe('Norway, Agder, Arendal'));
  await userEvent.click(getTrigger());
  await pick('Country', 'Kenya');
  // The trigger already follows the unconfirmed path; Escape must return it to the confirmed one,
  // 1, 12, 121.
  expect(getTrigger().textContent).toBe('Kenya');
  await userEvent.keyboard('{Escape}');
  expect(getTrigger().textContent).toBe('Norway, Agder, Arendal');

  rerender(draw(404));
  // Without waiting for this request first, the next check could pass before loading has begun.
  await waitFor(() => expect(server.requests.at(-1)?.path).toContain('404'));
  await waitFor(() => expect(getTrigger().hasAttribute('disabled')).toBe(false));
});

test('a place that cannot be loaded is not called none', async () => {
  const office = <LocationSelect aria-label="Office" placeholder="-" defaultSelectedNodeID={404} />;
  renderWithStore(office, { server: serveTree(WORLD) });
  // While the place is on its way, the trigger must not show the placeholder, which would read as
  // no choice.
  expect(getTrigger().textContent).toBe('');
  await waitFor(() => expect(getTrigger().textContent).toBe('This could not be loaded.'));
});

// Columns are the title, the rows served, the picker's props and the names told to `onChange`, in
// order. In the last case each confirmed node opens the search for a single child below it, so 1,
// 11, 111 and 1111 are told one after another until the leaf ends it.
test.each<[string, readonly Row[], HierarchySelectProps, readonly string[]]>([
  ['the only country', WORLD.filter(([id]) => id !== 2), {}, ['Norway (by itself)']],
  ['one of two countries', WORLD, {}, []],
  ['the only country, left to people', WORLD.slice(0, 1), { noRootPreselect: true }, []],
  [
    'not while a place that cannot load is chosen',
    WORLD.slice(0, 1),
    { defaultSelectedNodeID: 404 },
    [],
  ],
  [
    'the only way down a branch',
    WORLD.filter(([id]) => id !== 2 && id !== 12),
    { nonLeafNodeSelectEnabled: false },
    ['Norway (by itself)', 'Vestland (by itself)', 'Bergen (by itself)', 'Loft (by itself)'],
  ],
])('chosen by itself: %s', async (_name, rows, props, expected) => {
  const onChange = listen();
  const server = serveTree(rows);
  // Strict mode runs effects twice on mount during development, so a choice reported by both runs
  // would show up as an extra name.
  renderWithStore(
    <StrictMode>
      {/* Knows one branch of the tree, which must not be taken for all there is. */}
      <LocationSelect defaultSelectedNodeID={rows.at(-1)?.[0]} />
      <LocationSelect aria-label="Office" {...props} onChange={onChange} />
    </StrictMode>,
    { server },
  );
  await waitFor(() => expect(namesTold(onChange)).toEqual(expected));
  await waitFor(() => expect(getTrigger().hasAttribute('disabled')).toBe(false));
  await userEvent.click(getTrigger());
  await findLevel('Country');
  // An empty expectation is met at once by the first wait. Checking again after the top level has
  // loaded catches a choice that came late.
  expect(namesTold(onChange)).toEqual(expected);
});

test('a level that failed is asked for again, and the focus waits for it', async () => {
  const server = serveTree(WORLD);
  const answer = server.doRequest.bind(server);
  const broken = vi.spyOn(server, 'doRequest').mockRejectedValue(new Error('offline'));
  // With `noRootPreselect`, the search for a single top node doesn't ask for the level.
  renderWithStore(<LocationSelect aria-label="Office" noRootPreselect />, { server });
  await userEvent.click(getTrigger());
  const again = await screen.findByRole('button', { name: 'Try again' });
  broken.mockImplementation(answer);
  await userEvent.click(again);
  const level = await findLevel('Country');
  await waitFor(() => expect(document.activeElement).toBe(level));
});

test('a form stores the department, also one inside a department of the same kind', async () => {
  const rows: readonly Row[] = [
    [1, null, 'Department', 'Sales'],
    [2, null, 'Department', 'IT'],
    [21, 2, 'Department', 'Help Desk'],
  ];
  const server = serveTree(rows, '/qvruser/v0.1/department/');
  const { store } = renderWithStore(
    <ErrorForm form="F" initialValues={{ unit: 1 }}>
      <FormField name="unit" component={DepartmentSelectField} label="Unit" />
    </ErrorForm>,
    { server },
  );
  const trigger = screen.getByRole('combobox', { name: 'Unit' });
  await waitFor(() => expect(trigger.textContent).toBe('Sales'));
  await userEvent.click(trigger);
  await pick('Department', 'IT');
  // Both levels have the same type and therefore the same label; only their order tells them
  // apart, the top one first.
  const [, second] = await screen.findAllByRole('combobox', { name: 'Department' });
  await userEvent.click(second as Element);
  await userEvent.keyboard('{Enter}');
  await press('Select');
  // The form keeps the bare id, not the node.
  expect(store.getState().form.F?.values).toEqual({ unit: 21 });
  expect(trigger.textContent).toBe('Help Desk');

  // The dispatch happens outside the testing helpers, so `act` makes React render before the next
  // line reads the text. `void` keeps the callback synchronous.
  act(() => void store.dispatch(formActions.change('F', 'unit', null)));
  expect(trigger.textContent).toBe('');
});
