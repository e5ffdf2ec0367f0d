import { platformDetect } from '#/backend/shells/platformDetect';
import { appUIActions } from '#/core/appUI/appUIActions';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { APP_DOWNLOAD_LINKS } from '#/core/utilities/appDownloadLinks';
import { OBJECT_REFERENCE_TYPES } from '#/core/utilities/objectReferenceTypes';
import type { MessageId } from '#/i18n/messageIds';
import { PROGRESS_STATES } from '#/onboarding/records';
import { runEntry } from '#/ui/actions/menuEntry';
import { actOnCard } from '../actOnCard';
import { cardThunks } from '../cardCommands';
import type { CardSurroundings } from '../CardSurroundings';
import { guardCard } from '../guardCard';
import { CARD_MENU_ITEMS } from '../menu/cardMenuItems';
import { CARD_OPERATION_STATES, CARD_TYPES, type Card } from '../records';
import type { CardActionName } from './chooseCardAction';
import { CONTACT_ME_CARD, openCardWorkflow } from './openCardWorkflow';
import { readCardAddress } from './readCardAddress';

/** What a button does: it leads to a page or out of the application, or it runs a command. */
export interface CardActionPlan {
  /** Without it the card brings the words. */
  readonly text?: MessageId;
  /** Where the card should bring the words, and doesn't; "View" if nothing else fits better. */
  readonly missingText?: MessageId;
  /** Reads the same in every language. */
  readonly sign?: string;
  readonly to?: string;
  readonly href?: string;
  readonly run?: Command<unknown>;
  readonly isDisabled?: boolean;
}

type Planned = Exclude<CardActionName, 'callToAction' | 'waiting'>;
type Plan = (card: Card, surroundings: CardSurroundings) => CardActionPlan | undefined;

const dismiss: Plan = (card, surroundings) => ({
  text: CARD_MENU_ITEMS.dismiss.text,
  run: runEntry(CARD_MENU_ITEMS.dismiss, { card, ...surroundings }),
});

/** What would lead to a page that doesn't exist yet has no plan, and then the card no such button. */
const PLANS: Readonly<Record<Planned, Plan>> = {
  assetLink: (card, surroundings) =>
    planProfile(card) ?? planTarget(card, surroundings) ?? dismiss(card, surroundings),
  cancelTicket: (card, surroundings) => ({
    text: 'label.cancel_ticket',
    run: runEntry(CARD_MENU_ITEMS.cancel_request, { card, ...surroundings }),
  }),
  caption: planTarget,
  cases: planCases,
  comment: planComment,
  complete: ({ id }) => ({
    missingText: CARD_MENU_ITEMS.complete.text,
    run: guardCard(id, cardThunks.markTodoStateAs(id, PROGRESS_STATES.COMPLETE)),
  }),
  confirm: (card, { history }) => ({
    text: 'label.confirm',
    run: actOnCard(card, history, cardThunks.confirmCard(card.id)),
  }),
  conversation: (card) =>
    card.type === CARD_TYPES.TYPE_TODO ? planChat(card) : planConversation(card),
  dismiss,
  downloadApp: planDownload,
  link: planTarget,
  ok: (card, surroundings) => ({ ...dismiss(card, surroundings), sign: 'OK' }),
  progress: ({ object_id: userID }) =>
    userID
      ? { text: 'label.view', to: appRoutes.genPath('app.newHireProgress.detail', { userID }) }
      : undefined,
  request: ({ object_id: requestID }) =>
    requestID
      ? { text: 'label.view', to: appRoutes.genPath('app.requests.detail', { requestID }) }
      : undefined,
  secondaryDismiss: dismiss,
  workflow: planWorkflow,
};

export function planCardAction(
  name: Planned,
  card: Card,
  surroundings: CardSurroundings,
): CardActionPlan | undefined {
  return PLANS[name](card, surroundings);
}

function planTarget({ cta_button: buttons }: Card, { domain }: CardSurroundings) {
  const { path: to, href } = readCardAddress(buttons?.[0]?.target_url, domain);
  return to || href ? { to, href } : undefined;
}

function planProfile({ asset_model: model, asset_id: userID }: Card): CardActionPlan | undefined {
  if (model !== OBJECT_REFERENCE_TYPES.APP_USER || !userID) return undefined;
  return { to: appRoutes.genPath('app.directory.detail', { userID }) };
}

function planCases({ asset_id: team }: Card): CardActionPlan | undefined {
  const query = team ? `?team=${encodeURIComponent(team)}` : '';
  return { text: 'label.view', to: `${appRoutes.genPath('app.casesFeed')}${query}` };
}

function planComment({ id: cardID, channel_id: channel }: Card): CardActionPlan | undefined {
  const channelID = channel ?? 'no-channel';
  const params = { action: 'nudge', cardID, channelID };
  return { text: 'label.comment', to: appRoutes.genPath('app.toDo.chatCardAction', params) };
}

/** With the colleague whom an activity is about. */
function planChat({ asset_model: model, asset_id: userID }: Card): CardActionPlan | undefined {
  if (!model || !userID) {
    console.warn(`Card should have asset_model (${model}) and asset_id (${userID}) properties`);
    return undefined;
  }
  return { to: appRoutes.genPath('app.messages.navigation.direct.user', { userID }) };
}

function planConversation(card: Card): CardActionPlan | undefined {
  const { id: cardID, object_id: userID } = card;
  if (!userID) return undefined;
  const message = card.default_message ?? card.frontend_blob?.default_message;
  const query = message ? `?message=${encodeURIComponent(message)}` : '';
  return {
    to: `${appRoutes.genPath('app.toDo.chatConversationCard', { cardID, userID })}${query}`,
  };
}

/** On a phone the shop for its applications. Elsewhere a workflow sends the address. */
function planDownload(card: Card): CardActionPlan {
  const { androidUrl, iosUrl } = APP_DOWNLOAD_LINKS;
  const shop = (platformDetect.isAndroidWeb() && androidUrl) || (platformDetect.isIOS() && iosUrl);
  return shop && card.name !== CONTACT_ME_CARD ? { href: shop } : { run: openCardWorkflow(card) };
}

/** Whose turn it is goes on with the workflow; everybody else may remind them, once. */
function planWorkflow(card: Card, { currentUserId }: CardSurroundings): CardActionPlan | undefined {
  const { id, object_id: requestId } = card;
  if (card.assigned_user === currentUserId) {
    return requestId
      ? { run: async (dispatch) => dispatch(appUIActions.openWorkflowModal(requestId)) }
      : undefined;
  }
  const isNudged = card.operation_state === CARD_OPERATION_STATES.OPERATION_STATE_NUDGED;
  return {
    text: isNudged ? 'label.nudged' : 'label.nudge',
    isDisabled: isNudged,
    run: guardCard(id, cardThunks.nudgeCard(id)),
  };
}
