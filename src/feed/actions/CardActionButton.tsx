import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { runEntry } from '#/ui/actions/menuEntry';
import { useCardSurroundings } from '../CardSurroundings';
import { CARD_MENU_ITEMS } from '../menu/cardMenuItems';
import type { Card } from '../records';
import { ActionButton, type ActionButtonLook } from './ActionButton';
import { readCardAddress } from './readCardAddress';

interface CardActionButtonProps {
  readonly card: Card;
  readonly isDoingAction?: boolean;
  /** Another look than that in the feed; never another target. */
  readonly customProps?: ActionButtonLook;
}

/** What an announcement asks people to do: to ask the agent, to follow a link, or just to dismiss it. */
export function CardActionButton({ card, isDoingAction, customProps }: CardActionButtonProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const surroundings = useCardSurroundings();
  const [button] = card.cta_button ?? [];
  const look = { loading: isDoingAction, ...customProps };
  if (!button) {
    const { dismiss } = CARD_MENU_ITEMS;
    const handleClick = () => void dispatch(runEntry(dismiss, { card, ...surroundings }));
    return (
      <ActionButton {...look} onClick={handleClick}>
        {formatMessage({ id: dismiss.text })}
      </ActionButton>
    );
  }
  const { button_text: text, intent_eid: intentEid, target_url: target } = button;
  if (intentEid) {
    return (
      <ActionButton {...look} to={appRoutes.genPath('app.tellwyn.intent', { intentEid })}>
        {text}
      </ActionButton>
    );
  }
  const { path, href } = readCardAddress(target, surroundings.domain);
  if (!path && !href) return null;
  return (
    <ActionButton {...look} to={path} href={href}>
      {text}
    </ActionButton>
  );
}
