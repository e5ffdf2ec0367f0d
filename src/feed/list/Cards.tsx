import { memo, useCallback, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FocusKeeper } from '#/ui/lists/FocusKeeper';
import { LongCardList } from '#/ui/lists/LongCardList';
import { findOpenCardId } from '../cardPath';
import { selectAnnouncementIds } from '../feedSelectors';
import { TodoCardItem } from './TodoCardItem';
import { useLateMenu } from './useLateMenu';

interface CardsProps {
  readonly cardIds: readonly number[];
}

/** The cards, each of which draws itself. */
export const Cards = memo(function Cards({ cardIds }: CardsProps) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const list = useRef<HTMLUListElement>(null);
  const [isMenuWanted, setMenuWanted] = useState(false);
  const shownCardId = useAppSelector(({ todo }) => todo.cardId);
  const announcementIds = useAppSelector(selectAnnouncementIds, shallowEqual);
  const isHandingOn = useAppSelector(({ appUI }) => appUI.cardDelegate.open);
  const openCardId = findOpenCardId(pathname, shownCardId);
  const wantMenu = () => setMenuWanted(true);
  useLateMenu(isMenuWanted);
  const drawCard = useCallback(
    (cardId: number, previousId = 0) => (
      <TodoCardItem
        cardId={cardId}
        isActive={cardId === openCardId}
        isBelowAnnouncement={announcementIds.includes(previousId)}
      />
    ),
    [announcementIds, openCardId],
  );
  return (
    <>
      <LongCardList
        ref={list}
        cardIds={cardIds}
        aria-label={formatMessage({ id: 'ui.feed.cards' })}
        onPointerEnter={wantMenu}
        onFocus={wantMenu}
      >
        {drawCard}
      </LongCardList>
      <FocusKeeper list={list} isDialogOpen={isHandingOn} />
    </>
  );
});
