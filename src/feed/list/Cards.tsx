import { memo, useDeferredValue, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FocusKeeper } from '#/ui/lists/FocusKeeper';
import { LongCardList } from '#/ui/lists/LongCardList';
import { findOpenCardId } from '../cardPath';
import { selectAnnouncementIds } from '../feedSelectors';
import { TodoCardItem } from './TodoCardItem';

interface CardsProps {
  readonly cardIds: readonly number[];
}

/** The cards, each of which draws itself. A page of new ones takes a moment, in which people go on scrolling. */
export function Cards({ cardIds }: CardsProps) {
  return <CardList cardIds={useDeferredValue(cardIds)} />;
}

const CardList = memo(function CardList({ cardIds }: CardsProps) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const list = useRef<HTMLUListElement>(null);
  const [isMenuWanted, setMenuWanted] = useState(false);
  const shownCardId = useAppSelector(({ todo }) => todo.cardId);
  const announcementIds = useAppSelector(selectAnnouncementIds, shallowEqual);
  const isHandingOn = useAppSelector(({ appUI }) => appUI.cardDelegate.open);
  const openCardId = findOpenCardId(pathname, shownCardId);
  const wantMenu = () => setMenuWanted(true);
  return (
    <>
      <LongCardList
        ref={list}
        cardIds={cardIds}
        aria-label={formatMessage({ id: 'ui.feed.cards' })}
        onPointerEnter={wantMenu}
        onFocus={wantMenu}
      >
        {(cardId, place) => (
          <TodoCardItem
            cardId={cardId}
            isActive={cardId === openCardId}
            isBelowAnnouncement={announcementIds.includes(cardIds[place - 1] ?? 0)}
            isMenuWanted={isMenuWanted}
          />
        )}
      </LongCardList>
      <FocusKeeper list={list} isDialogOpen={isHandingOn} />
    </>
  );
});
