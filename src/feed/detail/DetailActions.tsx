import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { EntryButtons } from '#/ui/actions/EntryButtons';
import { runEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { CardActionButton } from '../actions/CardActionButton';
import { chooseCardAction, type CardActionName } from '../actions/chooseCardAction';
import { TodoCardAction } from '../actions/TodoCardAction';
import { useCardSurroundings } from '../CardSurroundings';
import { isSurvey } from '../cardTexts';
import { CARD_MENU_ITEMS } from '../menu/cardMenuItems';
import { getMenusForCard } from '../menu/getMenusForCard';
import { CARD_TYPES, type Card } from '../records';
import styles from './ShownCard.module.css';

interface DetailActionsProps {
  readonly card: Card;
  readonly isDoingAction: boolean;
}

const DISMISSALS: readonly CardActionName[] = ['dismiss', 'ok', 'secondaryDismiss'];
const LOOK = { basic: false, primary: true } as const;

/** What the card asks for, and the way to be done with it. */
export function DetailActions({ card, isDoingAction }: DetailActionsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const surroundings = useCardSurroundings();
  const subject = { card, ...surroundings };
  const hasMenu = Boolean(card.frontend_blob?.menu?.length);
  const items = hasMenu ? getMenusForCard(subject, surroundings.flags) : [];
  return (
    <footer className={styles.actions}>
      <MainAction card={card} isDoingAction={isDoingAction} />
      {items.length > 0 ? (
        <EntryButtons entries={items} subject={subject} isBusy={isDoingAction} look={LOOK} />
      ) : (
        <Button
          basic
          loading={isDoingAction}
          onClick={() => void dispatch(runEntry(CARD_MENU_ITEMS.dismiss, subject))}
        >
          {formatMessage({ id: CARD_MENU_ITEMS.dismiss.text })}
        </Button>
      )}
    </footer>
  );
}

/** The same as on the card in the feed, unless that is to dismiss it. A question has its answers instead. */
function MainAction({ card, isDoingAction }: DetailActionsProps) {
  const { flags } = useCardSurroundings();
  if (isSurvey(card)) return null;
  if (card.type === CARD_TYPES.TYPE_ANNOUNCEMENT) {
    const hasButton = Boolean(card.cta_button?.length);
    return (
      hasButton && <CardActionButton card={card} isDoingAction={isDoingAction} customProps={LOOK} />
    );
  }
  const isDismissal = chooseCardAction(card, flags).some((name) => DISMISSALS.includes(name));
  return (
    !isDismissal && <TodoCardAction card={card} isDoingAction={isDoingAction} customProps={LOOK} />
  );
}
