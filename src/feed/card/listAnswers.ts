import { isHttpFailure } from '#/backend/http/httpFailure';
import { openExternalUrlInNative } from '#/backend/shells/openExternalUrlInNative';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { readCardAddress } from '../actions/readCardAddress';
import { SURVEY_BUTTON_KINDS } from '../announcementTables';
import { cardThunks } from '../cardCommands';
import type { CardSurroundings } from '../CardSurroundings';
import { CARD_BEHAVIOR_TYPES, type Card, type CardButton, type SurveyOption } from '../records';

/** An answer that a card offers, and what giving it does. */
export interface CardAnswer {
  readonly key: string;
  readonly label: string;
  readonly icon?: string;
  readonly alt?: string;
  readonly isEnabled: boolean;
  readonly give: (surroundings: CardSurroundings) => Command<Promise<void>>;
}

/** The answers of a question that the agent asked, or of an announcement. */
export function listAnswers(card: Card): readonly CardAnswer[] {
  const { subtype, survey_buttons: buttons } = card.backend_blob?.widget ?? {};
  if (subtype?.toUpperCase() === 'FEEDBACK') {
    return (buttons?.options ?? []).map((option, place) => createFeedback(card, option, place));
  }
  if (card.behavior_type !== CARD_BEHAVIOR_TYPES.ANNOUNCEMENT_SURVEY) return [];
  return (card.cta_button ?? []).map((button, place) => createReply(card, button, place));
}

function createFeedback(card: Card, option: SurveyOption, place: number): CardAnswer {
  const { action, value: choice } = option;
  return {
    key: `${option.eid}_${place}`,
    label: option.label ?? '',
    icon: option.option_name,
    alt: option.alt,
    isEnabled: option.enable === true,
    give: () => ignoreRefusal(cardThunks.answerSurvey({ ...card.backend_blob, action, choice })),
  };
}

/** What lacks a part can't be answered now or later, so it doesn't keep its card. */
function ignoreRefusal(command: Command<Promise<void>>): Command<Promise<void>> {
  return (dispatch) =>
    dispatch(command).catch((error: unknown) => {
      if (isHttpFailure(error)) throw error;
    });
}

function createReply(card: Card, button: CardButton, place: number): CardAnswer {
  const kind = SURVEY_BUTTON_KINDS[button.button_type ?? ''];
  const isPositive = Boolean(button.is_button_positive);
  return {
    key: `survey_option_${button.survey_identifier}_${place}`,
    label: button.button_text ?? '',
    icon: kind?.buttons.find(({ is_button_positive: fits }) => fits === isPositive)?.icon,
    isEnabled: button.enable ?? true,
    give:
      ({ domain, history }) =>
      async (dispatch) => {
        // At once: browsers block a window that opens after a wait.
        const { path, href, isValid } = readCardAddress(button.target_url, domain);
        if (href && isValid) openExternalUrlInNative(href);
        if (button.survey_identifier) {
          await dispatch(cardThunks.answerAnnouncementSurvey(card.id, button));
        }
        if (path) history.push(path);
        if (button.intent_eid) {
          history.push(appRoutes.genPath('app.tellwyn.intent', { intentEid: button.intent_eid }));
        }
      },
  };
}
