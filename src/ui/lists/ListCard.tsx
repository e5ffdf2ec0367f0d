import { memo, useRef, useState, type CSSProperties, type ReactNode, type Ref } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { useSwipe } from '#/ui/movement/useSwipe';
import { Boundaries } from '../boundary/Boundaries';
import styles from './ListCard.module.css';
import { ListCardLines, type ListCardLinesProps } from './ListCardLines';

export interface ListCardProps extends ListCardLinesProps {
  /** Tells the card from the others of its list, wherever it goes. */
  readonly id?: number;
  /** The card is shown in the detail column. */
  readonly active?: boolean;
  /** A `Buttons` group that lies behind the card, and how many buttons it has. */
  readonly menu?: ReactNode;
  readonly menuSize?: number;
  /** The card before it is an announcement, which has a frame of its own: no line is needed between them. */
  readonly isBelowAnnouncement?: boolean;
  /** Given by an owner who keeps it, and changes it in `onMenuClick`. */
  readonly isOpen?: boolean;
  readonly onMenuClick?: () => void;
  readonly hostRef?: Ref<HTMLLIElement>;
  readonly style?: CSSProperties;
}

/**
 * A card of a `List`. Its menu is uncovered by the button with the dots, or by a swipe to the left.
 *
 * `<ListCard header="CS-7: Printer" image={<UserAvatar userId={12} />} content={...} menu={<Buttons>...</Buttons>} menuSize={2} />`
 */
export const ListCard = memo(function ListCard(props: ListCardProps) {
  const { active = false, hostRef, isAnnouncement = false, isLoading, menu, menuSize = 0 } = props;
  const { formatMessage } = useIntl();
  const toggle = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useCardOpenState(props);
  // What nobody has uncovered needn't be drawn. Later it stays, for the card slides back over it.
  const [isMenuDrawn, setMenuDrawn] = useState(isOpen);
  if (isOpen && !isMenuDrawn) setMenuDrawn(true);
  const swipe = useSwipe({ onSwiping: (direction) => setOpen(direction === 'left') });

  const handleToggle = () => {
    const next = !isOpen;
    // After a swipe the owner may hold already what is wanted now.
    if (props.isOpen === undefined || props.isOpen === next) setOpen(next);
    if (props.isOpen !== next) props.onMenuClick?.();
  };
  const handleEscape = () => {
    handleToggle();
    toggle.current?.focus();
  };

  return (
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions -- hears the keys of the buttons in it
    <li
      ref={hostRef}
      className={styles.card}
      style={{ ...props.style, '--menu-size': menuSize } as CSSProperties}
      data-component="ListCard"
      data-id={props.id}
      data-active={active}
      data-announcement={isAnnouncement}
      data-below-announcement={props.isBelowAnnouncement || undefined}
      data-open={isOpen}
      aria-busy={isLoading || undefined}
      {...swipe}
      onKeyDown={(event) => event.key === 'Escape' && isOpen && handleEscape()}
    >
      <Boundaries resetKey={props}>
        <div className={styles.front} data-component="ListCardFront">
          <ListCardLines {...props} hasMenu={menuSize > 0} />
          {menuSize > 0 && (
            <Button
              ref={toggle}
              transparent
              size="small"
              icon="ellipsis horizontal"
              className={styles.toggle}
              aria-label={formatMessage({ id: 'label.options' })}
              aria-expanded={isOpen}
              onClick={handleToggle}
            />
          )}
        </div>
        {isMenuDrawn && menu != null && (
          <div className={styles.menu} data-component="ListCardMenu" inert={!isOpen}>
            {menu}
          </div>
        )}
      </Boundaries>
    </li>
  );
});

/** What the owner says holds again with each new set of properties. In between, a swipe moves the card. */
function useCardOpenState(props: ListCardProps) {
  const [{ seen, isOpen }, setState] = useState({ seen: props, isOpen: props.isOpen ?? false });
  if (seen !== props) setState({ seen: props, isOpen: props.isOpen ?? isOpen });
  const setOpen = (next: boolean) => setState({ seen: props, isOpen: next });
  return [isOpen, setOpen] as const;
}
