import { fireEvent, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, it, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { List } from '#/ui/kit/List';
import { ListCard, type ListCardProps } from './ListCard';
import { ListItem } from './ListItem';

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
  expect(history.location.pathname).toBe('/');
  expect(screen.getByText('Quantity: 2')).toBeTruthy();
  await userEvent.click(screen.getByRole('link'));
  expect(history.location.pathname).toBe('/shop/7');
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
  expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual([
    '3unreadAdaunread',
    'Jonas',
    'CS-72unread',
    'CS-8',
  ]);
});

function drawCard(props: Partial<ListCardProps> = {}) {
  const menu = (
    <Buttons>
      <Button>Resolve</Button>
    </Buttons>
  );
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
  expect(onMenuClick).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);
  swipe(40);
  change({ meta: 'Due today' });
  expect(isOpen()).toBe(true);
  change({ isOpen: false });
  expect(isOpen()).toBe(false);
});
