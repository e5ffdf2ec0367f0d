import { memo, useMemo } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import type { EntryButtonsProps } from '#/ui/actions/EntryButtons';
import { ListCard } from '#/ui/lists/ListCard';
import { ListCardLink } from '#/ui/lists/ListCardLink';
import { TodoCardAction } from '../actions/TodoCardAction';
import { CardContent } from '../card/CardContent';
import { CardHeader } from '../card/CardHeader';
import { CardImage } from '../card/CardImage';
import { CardStateBadge } from '../card/CardStateBadge';
import { SurveyCardContent } from '../card/SurveyCardContent';
import { cardActions } from '../cardActions';
import { genCardPath } from '../cardPath';
import { useCardSurroundings } from '../CardSurroundings';
import { isSurvey, translateCard } from '../cardTexts';
import type { CardMenuSubject } from '../menu/cardMenuItems';
import { getMenusForCard } from '../menu/getMenusForCard';
import { CARD_TYPES, type Card } from '../records';
import { writeEta } from '../writeDate';
import { useLateMenu } from './useLateMenu';

interface TodoCardItemProps {
  readonly cardId: number;
  /** The detail shows it. */
  readonly isActive: boolean;
  /**
   * Passed on to `ListCard` as it is, because a card by itself does not know its neighbours.
   */
  readonly isBelowAnnouncement: boolean;
}

/** A card of the feed. It knows the store itself, so that a change of one card draws no other. */
export const TodoCardItem = memo(function TodoCardItem({
  cardId,
  isActive,
  isBelowAnnouncement,
}: TodoCardItemProps) {
  const dispatch = useAppDispatch();
  const { locale } = useIntl();
  const surroundings = useCardSurroundings();
  const { currentUserId, isServiceRequestEnabled, language } = surroundings;
  // A card that is not in the store skips the translation and ends at the early return below.
  const card = useAppSelector((state) => {
    const stored = selectEntity(state, 'cards', cardId);
    return stored && translateCard(stored, language);
  });
  // A card without an entry in `cardsState` counts as closed and idle.
  const { isOpen = false, isDoingAction = false } =
    useAppSelector(({ todo }) => todo.cardsState[cardId]) ?? {};
  // Stands before the early return because hooks must run in the same order on each render, so a
  // missing card gets an empty list here. An empty list also keeps the card closed below, even if
  // `cardsState` says that it is open.
  const items = useMemo(
    () => (card ? getMenusForCard({ card, ...surroundings }, surroundings.flags) : []),
    [card, surroundings],
  );
  if (!card) return null;

  const isQuestion = isSurvey(card);
  return (
    <ListCard
      id={cardId}
      active={isActive}
      isAnnouncement={card.type === CARD_TYPES.TYPE_ANNOUNCEMENT}
      isBelowAnnouncement={isBelowAnnouncement}
      header={<LinkedHeader card={card} />}
      image={isQuestion ? null : <CardImage card={card} currentUserId={currentUserId} />}
      content={
        isQuestion ? (
          <SurveyCardContent card={card} isDoingAction={isDoingAction} />
        ) : (
          <CardContent
            card={card}
            currentUserId={currentUserId}
            isServiceRequestEnabled={isServiceRequestEnabled}
          />
        )
      }
      eta={writeEta(card, locale)}
      meta={<CardStateBadge card={card} />}
      action={isQuestion ? null : <TodoCardAction card={card} isDoingAction={isDoingAction} />}
      unreadCount={card.unread_message_count}
      menu={
        items.length > 0 ? (
          <CardMenu entries={items} subject={{ card, ...surroundings }} isBusy={isDoingAction} />
        ) : null
      }
      menuSize={items.length}
      isOpen={items.length > 0 && isOpen}
      onMenuClick={() => dispatch(cardActions.toggleCardIsOpen(cardId))}
    />
  );
});

/**
 * Draws nothing until the module with the buttons is there. `ListCard` gets the number of entries
 * separately as `menuSize`, so it does not depend on that module.
 */
function CardMenu(props: EntryButtonsProps<CardMenuSubject>) {
  const menu = useLateMenu(true);
  return menu && <menu.EntryButtons {...props} />;
}

/**
 * The header is the same with or without a link around it.
 */
function LinkedHeader({ card }: { readonly card: Card }) {
  // Some cards may have no path, and their header then stays plain instead of leading nowhere.
  const path = genCardPath(card);
  const header = <CardHeader card={card} />;
  return path ? <ListCardLink to={path}>{header}</ListCardLink> : header;
}
