import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { useCardSurroundings } from '../CardSurroundings';
import type { Card } from '../records';
import type { CardMenuItem } from './cardMenuItems';
import { runMenuAction } from './runMenuAction';

interface CardMenuProps {
  readonly card: Card;
  /** Of `getMenusForCard`. */
  readonly items: readonly CardMenuItem[];
  readonly isDoingAction: boolean;
  /** Wins over the look that the buttons have behind a card. */
  readonly buttonsCustomStyles?: Pick<ButtonProps, 'basic' | 'primary' | 'transparent'>;
}

/** What else can be done about a card. */
export function CardMenu({ card, items, isDoingAction, buttonsCustomStyles }: CardMenuProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history } = useCardSurroundings();
  const [pressed, setPressed] = useState<CardMenuItem>();

  const handleClick = (item: CardMenuItem, button: HTMLElement) => {
    if (!item.action) return;
    // The menu closes now. A dialog gives the focus back to what is still there then.
    if (item.action === 'DELEGATE') {
      button.closest('li')?.querySelector<HTMLElement>('[aria-expanded]')?.focus();
    }
    setPressed(item);
    void dispatch(runMenuAction(item.action, card, history));
  };
  return (
    <Buttons aria-label={formatMessage({ id: 'label.options' })}>
      {items.map((item) => (
        <Button
          key={item.label}
          icon={item.icon}
          data-swipe="right"
          // The pressed one keeps the focus while it is busy.
          loading={isDoingAction && item === pressed}
          disabled={item.disabled || (isDoingAction && item !== pressed)}
          onClick={(event) => handleClick(item, event.currentTarget)}
          {...buttonsCustomStyles}
        >
          {formatMessage({ id: item.label })}
        </Button>
      ))}
    </Buttons>
  );
}
