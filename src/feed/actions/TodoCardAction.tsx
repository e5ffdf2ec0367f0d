import { useAppDispatch } from '#/core/store/hooks';
import { getButtonContent } from '#/i18n/getButtonContent';
import { useIntl } from '#/i18n/useIntl';
import { useCardSurroundings } from '../CardSurroundings';
import type { Card } from '../records';
import { ActionButton, type ActionButtonLook } from './ActionButton';
import { CardActionButton } from './CardActionButton';
import { chooseCardAction, type CardActionName } from './chooseCardAction';
import { planCardAction } from './planCardAction';

interface TodoCardActionProps {
  readonly card: Card;
  readonly isDoingAction: boolean;
  /** Another look than that in the feed. */
  readonly customProps?: ActionButtonLook;
}

/** What the front of a card offers: one thing, at most two. */
export function TodoCardAction(props: TodoCardActionProps) {
  const { flags } = useCardSurroundings();
  // By place: the button that follows on the pressed one is the same to React, and keeps the focus.
  return chooseCardAction(props.card, flags).map((name, place) => {
    if (name === 'callToAction') {
      return <CardActionButton key={place} {...props} />;
    }
    // A place for the button to come, so that the card keeps its height.
    if (name === 'waiting') return <ActionButton key={place} disabled aria-hidden />;
    return <PlannedAction key={place} name={name} {...props} />;
  });
}

interface PlannedActionProps extends TodoCardActionProps {
  readonly name: Exclude<CardActionName, 'callToAction' | 'waiting'>;
}

function PlannedAction({ name, card, isDoingAction, customProps }: PlannedActionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const surroundings = useCardSurroundings();
  const plan = planCardAction(name, card, surroundings);
  if (!plan) return null;
  const { text, missingText = 'label.view', sign, to, href, run, isDisabled } = plan;
  const caption = text ? formatMessage({ id: text }) : getButtonContent(card, surroundings.locale);
  return (
    <ActionButton
      to={to}
      href={href}
      transparent={name === 'secondaryDismiss'}
      disabled={isDisabled}
      loading={isDoingAction}
      {...customProps}
      onClick={run && (() => dispatch(run))}
    >
      {sign ?? (caption || formatMessage({ id: missingText }))}
    </ActionButton>
  );
}
