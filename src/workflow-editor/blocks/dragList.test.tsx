/*
 * Tests the reordering list by mouse, finger and keyboard, and the function that finds the place
 * for a dragged item. The sizes and positions are faked for each test and removed afterwards,
 * since the test browser has no layout. They belong to places and not to names: after a move, the
 * item at the first place is 100 high, whichever it is.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DragGrip } from './DragGrip';
import { DragList } from './DragList';
import { findSlot } from './findSlot';

/** Below each other: what the tests' browser doesn't lay out. */
const HEIGHTS = [100, 400, 200];
/**
 * Each top is the sum of the heights before it: 0, 100 and 500.
 */
const PLACES = HEIGHTS.map((offsetHeight, place) => ({
  offsetHeight,
  offsetTop: HEIGHTS.slice(0, place).reduce((sum, height) => sum + height, 0),
}));

/**
 * Goes by the place among the siblings; from the fourth on there is no entry, and the fakes fall
 * back to 0.
 */
const findPlace = (element: Element) =>
  PLACES[[...(element.parentElement?.children ?? [])].indexOf(element)];

beforeEach(() => {
  // A function and not an arrow, because the getter needs the element as its this.
  const fake = (name: 'offsetHeight' | 'offsetTop') =>
    vi.spyOn(HTMLElement.prototype, name, 'get').mockImplementation(function (this: HTMLElement) {
      return findPlace(this)?.[name] ?? 0;
    });
  fake('offsetHeight');
  fake('offsetTop');
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    // Holds for the list's items alone: the list itself also contains headings, but its parent has
    // two children, the list and the output.
    const isItem = this.querySelector('h3') && this.parentElement?.children.length === 3;
    return new DOMRect(0, isItem ? findPlace(this)?.offsetTop : 0);
  });
});
afterEach(() => void vi.restoreAllMocks());

// An item goes down when its bottom reaches the middle of the next one, and up when its top passes
// above the middle of the one before. The low one is 100 high and the tall one's middle is at 300,
// so the change comes at a top of 200, not 199. The last one goes up past that middle at 299, not
// 300.
test.each([
  ['the low one, down', 0, [0, 199, 200, 499, 500], [0, 0, 1, 1, 2]],
  ['the tall one, up and down', 1, [49, 50, 100, 199, 200], [0, 1, 1, 1, 2]],
  ['the last one, up', 2, [500, 300, 299, 50, 49], [2, 2, 1, 1, 0]],
])('one place for each height: %s', (_name, dragged, tops, slots) => {
  expect(tops.map((top) => findSlot(PLACES, dragged, top))).toEqual(slots);
});

/**
 * Owns the order, as the list's owner must: the places [2, 0, 1] turn Low, Tall, Last into Last,
 * Low, Tall. Without a locked place no item is locked.
 */
function Example({ hasGrips = false, ...props }: { hasGrips?: boolean; locked?: number }) {
  const [names, setNames] = useState(['Low', 'Tall', 'Last']);
  return (
    <DragList
      isItemLocked={(place) => place === props.locked}
      onOrderChange={(order) => setNames(order.map((place) => names[place] ?? ''))}
    >
      {names.map((name) => (
        <section key={name}>
          {hasGrips && <DragGrip name={name} />}
          <h3>{name}</h3>
          <input aria-label={name} />
        </section>
      ))}
    </DragList>
  );
}

const readOrder = () => screen.getAllByRole('heading').map((heading) => heading.textContent);

/**
 * Moves by so many pixels, up if negative. Moving and letting go happen on the window, as the
 * pointer may have left the item.
 */
function drag(element: Element, way: number, kind: 'mouse' | 'touch' = 'mouse') {
  const start = 600;
  if (kind === 'mouse') {
    fireEvent.mouseDown(element, { clientY: start });
    fireEvent.mouseMove(window, { clientY: start + way });
    fireEvent.mouseUp(window);
  } else {
    fireEvent.touchStart(element, { touches: [{ clientY: start }] });
    fireEvent.touchMove(window, { touches: [{ clientY: start + way }] });
    fireEvent.touchEnd(window);
  }
  return readOrder();
}

test('items go where they are dragged to; a press, a field and a locked place move nothing', () => {
  const { rerender } = render(<Example />);
  expect(drag(screen.getByText('Last'), -600)).toEqual(['Last', 'Low', 'Tall']);
  expect(drag(screen.getByText('Last'), 2)).toEqual(['Last', 'Low', 'Tall']);
  expect(drag(screen.getByLabelText('Last'), 600)).toEqual(['Last', 'Low', 'Tall']);
  expect(drag(screen.getByText('Last'), 900, 'touch')).toEqual(['Low', 'Tall', 'Last']);
  rerender(<Example locked={0} />);
  // The first place makes no room, and the move is dropped as a whole instead of ending at the
  // second place.
  expect(drag(screen.getByText('Last'), -600)).toEqual(['Low', 'Tall', 'Last']);
  expect(drag(screen.getByText('Low'), 900)).toEqual(['Low', 'Tall', 'Last']);
});

test('a finger drags by the grip alone, and there the arrow keys move an item', async () => {
  const user = userEvent.setup();
  render(<Example hasGrips />);
  const grip = screen.getByRole('button', { name: 'Move Last' });
  expect(drag(screen.getByText('Last'), -600, 'touch')).toEqual(['Low', 'Tall', 'Last']);
  expect(drag(grip, -600, 'touch')).toEqual(['Last', 'Low', 'Tall']);

  grip.focus();
  // The item is first by now, so the arrow up does nothing and the two down bring it to the end.
  // The second one works because the focus stays on the grip.
  await user.keyboard('{ArrowUp}{ArrowDown}{ArrowDown}');
  expect(readOrder()).toEqual(['Low', 'Tall', 'Last']);
  expect(document.activeElement).toBe(grip);
  expect(screen.getByRole('status').textContent).toBe('Now at place 3 of 3');
});
