import {
  cloneElement,
  useEffect,
  useId,
  useRef,
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
} from 'react';
import { classNames } from './classNames';
import { Floating } from './Floating';
import { Icon } from './Icon';
import type { IconName } from './icons';
import type { Placement } from './placeFloating';
import { Trigger, type TriggerElement } from './Trigger';
import { useOpenState, type OpenProps } from './useOpenState';

export interface MenuItem {
  /** Needed only where two texts are the same. */
  readonly key?: string;
  readonly text: ReactNode;
  readonly icon?: IconName;
  /** Runs after the menu has closed and given back the focus. */
  readonly onSelect?: () => void;
  /** Makes the item a link: `render: <Link to={path} />`. */
  readonly render?: ReactElement<Record<string, unknown>>;
  readonly disabled?: boolean;
  /** Changes something at once, while others only open something. */
  readonly isChange?: boolean;
  /** Deletes or refuses. */
  readonly negative?: boolean;
  /** Given, the item is one that is switched on or off. */
  readonly checked?: boolean;
}

export interface MenuProps extends OpenProps {
  readonly trigger: TriggerElement;
  /** What can be done; "divider" draws a line between groups. */
  readonly items: readonly (MenuItem | 'divider')[];
  readonly placement?: Placement;
  readonly className?: string;
  /** Names the menu where its trigger doesn't. */
  readonly 'aria-label'?: string;
}

/**
 * A list of actions that opens beside its trigger. Arrow keys, Home, End and first letters move in it.
 *
 * `<Menu trigger={<Button transparent icon="ellipsis vertical" aria-label="Actions" />} items={[{ text: 'Edit', icon: 'edit', onSelect: edit }]} />`
 */
export function Menu({
  trigger,
  items,
  placement,
  className,
  'aria-label': label,
  ...openProps
}: MenuProps) {
  const [isOpen, setOpen] = useOpenState(openProps);
  const anchor = useRef<HTMLElement>(null);
  const panelId = useId();
  const madeId = useId();
  const triggerId = trigger.props.id ?? madeId;

  return (
    <>
      <Trigger
        element={trigger}
        anchor={anchor}
        id={triggerId}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        aria-controls={isOpen ? panelId : undefined}
        onClick={() => setOpen(!isOpen)}
        onKeyDown={(event) => {
          if (event.key !== 'ArrowDown' && event.key !== 'ArrowUp') return;
          event.preventDefault();
          setOpen(true);
        }}
      />
      {isOpen && (
        <Floating
          id={panelId}
          role="menu"
          aria-label={label}
          aria-labelledby={label ? undefined : triggerId}
          anchor={anchor}
          placement={placement}
          className={classNames(className, 'menu')}
          onClose={(reason) => {
            setOpen(false);
            if (reason === 'escape') anchor.current?.focus();
          }}
        >
          <MenuItems
            items={items}
            onDone={(item) => {
              setOpen(false);
              anchor.current?.focus();
              item?.onSelect?.();
            }}
          />
        </Floating>
      )}
    </>
  );
}

interface MenuItemsProps {
  readonly items: MenuProps['items'];
  readonly onDone: (chosen?: MenuItem) => void;
}

function MenuItems({ items, onDone }: MenuItemsProps) {
  const list = useRef<HTMLDivElement>(null);
  const typed = useRef({ text: '', at: 0 });

  useEffect(() => {
    list.current?.querySelector<HTMLElement>(ENABLED_ITEM)?.focus();
  }, []);

  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key === 'Tab') {
      event.preventDefault();
      onDone();
      return;
    }
    const elements = [...event.currentTarget.querySelectorAll<HTMLElement>(ENABLED_ITEM)];
    const next = findNextItem(elements, event, typed.current);
    if (!next) return;
    event.preventDefault();
    next.focus();
  };

  return (
    // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- the keys belong to the items inside
    <div ref={list} className="items" onKeyDown={handleKeyDown}>
      {items.map((item, index) =>
        item === 'divider' ? (
          // oxlint-disable-next-line react/no-array-index-key -- a divider is nothing but its place
          <hr key={index} />
        ) : (
          drawItem(item, onDone)
        ),
      )}
    </div>
  );
}

const ENABLED_ITEM = '[role^="menuitem"]:not([aria-disabled="true"])';

function drawItem(item: MenuItem, onDone: MenuItemsProps['onDone']) {
  const props = {
    role: item.checked === undefined ? 'menuitem' : 'menuitemcheckbox',
    'aria-checked': item.checked,
    'aria-disabled': item.disabled || undefined,
    tabIndex: -1,
    className: classNames(item.isChange && 'changing', item.negative && 'negative', 'item'),
    onClick: item.disabled ? undefined : () => onDone(item),
    // The highlight follows the pointer, so that there is only one.
    onPointerMove: (event: { currentTarget: HTMLElement }) => {
      if (!item.disabled) event.currentTarget.focus({ preventScroll: true });
    },
    children: (
      <>
        {item.icon && <Icon name={item.icon} />}
        <span className="text">{item.text}</span>
        {item.checked && <Icon name="check" />}
      </>
    ),
  };
  const key = item.key ?? (typeof item.text === 'string' ? item.text : undefined);
  return item.render ? (
    cloneElement(item.render, { key, ...props })
  ) : (
    <button key={key} type="button" {...props} />
  );
}

const TYPING_PAUSE = 700;

/** The item to which a key leads: arrows go round, Home and End to the ends, letters to the next text beginning so. */
function findNextItem(
  elements: readonly HTMLElement[],
  event: KeyboardEvent,
  typed: { text: string; at: number },
): HTMLElement | undefined {
  const current = elements.findIndex((element) => element === document.activeElement);
  if (event.key === 'ArrowDown') return elements[(current + 1) % elements.length];
  if (event.key === 'ArrowUp') return elements.at(current <= 0 ? -1 : current - 1);
  if (event.key === 'Home') return elements[0];
  if (event.key === 'End') return elements.at(-1);
  if (event.key.length !== 1 || event.key === ' ' || event.ctrlKey || event.metaKey || event.altKey)
    return;

  typed.text = event.timeStamp - typed.at < TYPING_PAUSE ? typed.text + event.key : event.key;
  typed.at = event.timeStamp;
  const start = typed.text.length > 1 ? current : current + 1;
  return [...elements.slice(start), ...elements.slice(0, start)].find((element) =>
    element.textContent?.trim().toLowerCase().startsWith(typed.text.toLowerCase()),
  );
}
