import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { SearchDropdown, type SearchDropdownProps } from './SearchDropdown';

type People = Awaited<ReturnType<SearchDropdownProps<number>['onSearch']>>;

const ANNA = { value: 1, text: 'Anna' };
const HANNAH = { value: 2, text: 'Hannah' };
const JO = { value: 3, text: 'Jo' };

/** Keeps each answer back until the test gives it. */
function drawLead(props: Partial<SearchDropdownProps<number>> = {}) {
  const answers: Record<string, (people: People | Error) => void> = {};
  const onSearch = vi.fn<(words: string) => Promise<People>>(
    (words) =>
      new Promise<People>((resolve, reject) => {
        answers[words] = (people) => (people instanceof Error ? reject(people) : resolve(people));
      }),
  );
  const Lead = () => {
    const [lead, setLead] = useState<number>();
    const settings = { value: lead, onChange: setLead, ...props };
    return (
      <SearchDropdown
        {...(settings as SearchDropdownProps<number>)}
        aria-label="Lead"
        wait={30}
        onSearch={onSearch}
      />
    );
  };
  render(<Lead />);
  return {
    field: screen.getByRole<HTMLInputElement>('combobox'),
    onSearch,
    answer: async (words: string, people: People | Error) => {
      await waitFor(() => expect(answers).toHaveProperty([words]));
      await act(async () => answers[words]?.(people));
    },
  };
}

const readOptions = () => screen.queryAllByRole('option').map(({ textContent }) => textContent);

test('asks once typing pauses, and takes only the answer to the newest words', async () => {
  const user = userEvent.setup();
  const { field, onSearch, answer } = drawLead();
  await user.type(field, 'an');
  await waitFor(() => expect(onSearch.mock.calls).toEqual([['an']]));
  await user.type(field, 'n');
  await waitFor(() => expect(onSearch).toHaveBeenLastCalledWith('ann'));
  await answer('ann', [HANNAH, ANNA]);
  await answer('an', [JO]);
  expect(readOptions()).toEqual(['Hannah', 'Anna']);
  expect(field.value).toBe('ann');

  // What fits already can be chosen meanwhile, and the highlight stays on its option.
  await user.keyboard('a{ArrowDown}');
  expect(readOptions()).toEqual(['Hannah', 'Anna']);
  await answer('anna', [ANNA, HANNAH]);
  await user.keyboard('{Enter}');
  expect(field.value).toBe('Anna');
});

test('a search that failed says so in the list, and Enter asks again', async () => {
  const user = userEvent.setup();
  const { field, onSearch, answer } = drawLead();
  await user.type(field, 'jo');
  await answer('jo', new Error('offline'));
  expect(screen.getByRole('status').textContent).toBe("The search didn't work. Try again");
  await user.keyboard('{Enter}');
  await waitFor(() => expect(onSearch).toHaveBeenCalledTimes(2));
  await answer('jo', [JO]);
  expect(field.value).toBe('jo');
  await user.keyboard('{Enter}');
  expect(field.value).toBe('Jo');
});

test('chosen entries have their words although no search has found them', async () => {
  const user = userEvent.setup();
  const onLookUp = vi.fn<(ids: readonly number[]) => Promise<People>>(async () => [JO]);
  const { field, answer } = drawLead({
    multiple: true,
    value: [3, 1, 9],
    chosenOptions: [ANNA],
    onLookUp,
    hasFirstOptions: true,
  });
  await screen.findByRole('button', { name: 'Remove Jo' });
  expect(onLookUp.mock.calls).toEqual([[[3, 9]]]);
  expect(screen.getByText('Anna')).toBeTruthy();
  expect(screen.getByText('Name not available')).toBeTruthy();

  await user.click(field);
  await answer('', [HANNAH, ANNA]);
  expect(readOptions()).toEqual(['Hannah', 'Anna', 'Jo', 'Name not available']);
});
