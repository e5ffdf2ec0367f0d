/*
 * Draws entries, cards and long lists with a store around them, and checks them by role, text,
 * focus and the identity of their elements. The tests of a card's menu share `drawCard`, which
 * draws one card and gives back what swipes it, changes its props and tells whether it is open.
 * Those of the long list share `drawStored`, whose card reads the store by itself, so that a
 * change there reaches it without new props for the list.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, it, vi } from 'vitest';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppSelector } from '#/core/store/hooks';
import { renderWithStore } from '#/testing/renderWithStore';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { List } from '#/ui/kit/List';
import { ListCard, type ListCardProps } from './ListCard';
import { ListItem } from './ListItem';
import { LongCardList } from './LongCardList';

it('draws an entry that is pressed as a whole, and one whose button is pressed on its own', async () => {
  const handleSelect = vi.fn<() => void>();
  const handleAdd = vi.fn<() => void>();
  const { history } = renderWithStore(
    <List>
      <ListItem name="Wanda" description="Facilities" isSelected={false} onClick={handleSelect} />
      <ListItem
        to="/shop/7"
        header="Laptop"
        price="$9"
        quantity={2}
        action={<Button onClick={handleAdd}>Add</Button>}
      />
      <ListItem to="/shop/8" header="Loading" isLoading />
      <ListItem header="Welcome" onClick={handleSelect} action={<Button>Edit</Button>} />
    </List>,
  );
  await userEvent.click(screen.getByRole('button', { name: 'Wanda', pressed: false }));
  expect(handleSelect).toHaveBeenCalledTimes(1);
  await userEvent.click(screen.getByRole('button', { name: 'Add' }));
  expect(handleAdd).toHaveBeenCalledTimes(1);
  // The button belongs to an entry with `to`, and pressing it must not lead there.
  expect(history.location.pathname).toBe('/');
  expect(screen.getByText('Quantity: 2')).toBeTruthy();
  // `getByRole` throws when it finds several, so this also shows that the loading entry is no
  // link, although it has `to`.
  await userEvent.click(screen.getByRole('link'));
  expect(history.location.pathname).toBe('/shop/7');
  // These are Wanda, Add and Edit. Welcome can be pressed too, but with a button of its own it
  // doesn't count as one itself.
  expect(screen.getAllByRole('button')).toHaveLength(3);
});

it('marks what is unread for everybody', () => {
  renderWithStore(
    <List>
      <ListItem header="Ada" image="ada.png" unreadCount={3} isUnread />
      <ListItem header="Jonas" image="jonas.png" unreadCount={0} />
      <ListCard header="CS-7" image="ada.png" unreadCount={2} />
      <ListCard header="CS-8" image="ada.png" unreadCount={0} />
    </List>,
  );
  // An entry reads its count before the header, a card after it. A count of 0 leaves no text at
  // all, not even the digit.
  expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual([
    '3unreadAdaunread',
    'Jonas',
    'CS-72unread',
    'CS-8',
  ]);
});

it('shows an entry that has failed as soon as its data is sound', () => {
  // React logs errors that a boundary catches, and the two expected ones would clutter the output.
  const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // Throws while drawing if there is no name, which is how both entries are made to fail.
  const Name = ({ name }: { readonly name?: string }) => name!.toUpperCase();
  const draw = (name?: string) => [
    <ListItem key="item" header="Item" description={<Name name={name} />} />,
    <ListCard key="card" header="Card" content={<Name name={name} />} />,
  ];
  const { rerender } = renderWithStore(draw());
  expect(screen.getAllByRole('alert')).toHaveLength(2);
  // Types and keys stay the same, so React keeps both entries. They have to recover by themselves,
  // not by being mounted anew.
  rerender(draw('Ada'));
  expect(screen.getAllByText('ADA')).toHaveLength(2);
  silence.mockRestore();
});

function drawCard(props: Partial<ListCardProps> = {}) {
  const menu = (
    <Buttons>
      <Button>Resolve</Button>
    </Buttons>
  );
  // `more` wins over `props`, but isn't remembered: the next `change` starts again from what
  // `drawCard` was given.
  const createCard = (more: Partial<ListCardProps>) => (
    <List>
      <ListCard header="CS-7" menu={menu} menuSize={1} {...props} {...more} />
    </List>
  );
  const { rerender } = renderWithStore(createCard({}));
  const card = screen.getByRole('listitem');
  return {
    isOpen: () => card.dataset.open === 'true' && !card.querySelector('[inert]'),
    swipe: (x: number, y = 0) => {
      const front = screen.getByText('CS-7');
      const finger = { pointerType: 'touch', isPrimary: true };
      // The finger is never lifted; the next swipe simply starts with a new press. Negative `x`
      // goes left, positive `y` down.
      fireEvent.pointerDown(front, { ...finger, clientX: 200, clientY: 200 });
      fireEvent.pointerMove(front, { ...finger, clientX: 200 + x, clientY: 200 + y });
    },
    change: (more: Partial<ListCardProps>) => rerender(createCard(more)),
  };
}

it('uncovers the menu of a card by its button and by a swipe', async () => {
  const { isOpen, swipe } = drawCard();
  expect(isOpen()).toBe(false);
  const options = screen.getByRole('button', { name: 'Options', expanded: false });
  await userEvent.click(options);
  expect(isOpen()).toBe(true);
  await userEvent.tab();
  expect(document.activeElement?.textContent).toBe('Resolve');
  await userEvent.keyboard('{Escape}');
  expect(isOpen()).toBe(false);
  expect(document.activeElement).toBe(options);

  // Nine pixels are too few. Then 40 to the left and 10 down count as left and open the card,
  // while 10 to the left and 40 down are mostly vertical and close it.
  swipe(-9);
  expect(isOpen()).toBe(false);
  swipe(-40, 10);
  expect(isOpen()).toBe(true);
  swipe(-10, 40);
  expect(isOpen()).toBe(false);
});

it('follows an owner who keeps whether the card is open', async () => {
  const onMenuClick = vi.fn<() => void>();
  const { isOpen, swipe, change } = drawCard({ isOpen: true, onMenuClick });
  const options = screen.getByRole('button', { name: 'Options' });
  await userEvent.click(options);
  expect(onMenuClick).toHaveBeenCalledWith();
  expect(isOpen()).toBe(true);
  swipe(40);
  expect(isOpen()).toBe(false);
  await userEvent.click(options);
  // The swipe closed the card while its owner still held it open, so the button opens it without
  // telling. A second call would make an owner who toggles close it.
  expect(onMenuClick).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);
  swipe(40);
  // `isOpen` is still true here, and drawing again with it undoes the swipe.
  change({ meta: 'Due today' });
  expect(isOpen()).toBe(true);
  change({ isOpen: false });
  expect(isOpen()).toBe(false);
});

function StoredCard({ id }: { readonly id: number }) {
  const isThanked = useAppSelector(({ appUI }) => appUI.isFeedbackModalOpen);
  return <li>{isThanked ? `${id} thanks` : id}</li>;
}

/**
 * Made once, so that every drawing hands the list the same function and only the ids differ.
 */
const drawStored = (id: number) => <StoredCard id={id} />;

it('draws a long list little by little, and touches only what changes in it', async () => {
  const ids = Array.from({ length: 24 }, (_, place) => place + 1);
  const draw = (cardIds: readonly number[]) => (
    <LongCardList cardIds={cardIds}>{drawStored}</LongCardList>
  );
  const { rerender } = renderWithStore(draw(ids));
  const readCards = () => screen.getAllByRole('listitem');
  const readIds = () => readCards().map(({ textContent }) => Number(textContent));
  expect(readIds()).toEqual(ids.slice(0, 5));
  await vi.waitFor(() => expect(readIds()).toEqual(ids), 5000);

  const before = readCards();
  const next = [25, 20, ...ids.filter((id) => id !== 20 && id !== 7)];
  // First 20 jumps to the front, then 25 arrives and 7 leaves. In one step `findJumper` would stop
  // at 25, which has no old place, and report no jump.
  for (const step of [[20, ...ids.filter((id) => id !== 20)], next]) rerender(draw(step));
  expect(readIds()).toEqual(next);
  // Only 25 and 20 may be new elements: 20 is drawn anew at the top, and the other 22 keep theirs.
  expect(readCards().filter((card) => !before.includes(card))).toEqual(readCards().slice(0, 2));
});

it('keeps cards true that are out of sight', async () => {
  const { container, store } = renderWithStore(
    <LongCardList cardIds={[1]}>{drawStored}</LongCardList>,
  );
  // A plain `Event` has no `skipped`, so it is assigned afterwards. True means that the browser
  // has stopped rendering the content.
  const event = new Event('contentvisibilityautostatechange');
  container.querySelector('[role=none]')?.dispatchEvent(Object.assign(event, { skipped: true }));
  act(() => void store.dispatch(appUIActions.openFeedbackModal()));
  // The change must not be drawn at once for a card out of sight, but has to follow without the
  // card coming back into view.
  expect(screen.queryByText('1 thanks')).toBeNull();
  await screen.findByText('1 thanks');
});
