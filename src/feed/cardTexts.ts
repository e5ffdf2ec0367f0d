import { merge } from 'es-toolkit/object';
import { fitShape } from '#/core/utilities/fitShape';
import { pickTranslation } from '#/i18n/pickTranslation';
import { CARD_BEHAVIOR_TYPES, CARD_TYPES, type Card, type CardText } from './records';

/** The search reads the texts of all cards at once: none may stop it. */
const TEXT = { text: 'text' } as const;

/** Whether a card is drawn from its blob alone, and not from its own fields. */
export function isForced({ type, frontend_blob: blob }: Card): boolean {
  return Boolean(blob?.force_blob) || type === CARD_TYPES.TYPE_DUMMY;
}

export function isSurvey({ type, behavior_type: behavior }: Card): boolean {
  return isSurveyType(type) || behavior === CARD_BEHAVIOR_TYPES.ANNOUNCEMENT_SURVEY;
}

export function getCardHeader(card: Card): string {
  const blob = isSurveyType(card.type) ? card.backend_blob : card.frontend_blob;
  const header = card.header && !isForced(card) ? card.header : blob?.header;
  return fitShape(header, TEXT)?.text ?? '';
}

export function getCardContent(card: Card): readonly CardText[] {
  const own = isForced(card) ? null : card.content;
  return fitShape(own ?? card.frontend_blob?.content, [TEXT]) ?? [];
}

const translated = new WeakMap<Card, Map<string, Card>>();

/** The card in a language, where the server has sent one. The same card gives the same object every time. */
export function translateCard(card: Card, language: string): Card {
  const translation = pickTranslation(card.frontend_blob?.intl, language);
  if (!translation) return card;
  const known = translated.get(card) ?? new Map<string, Card>();
  translated.set(card, known);
  const result = known.get(language) ?? {
    ...card,
    frontend_blob: merge(structuredClone(card.frontend_blob ?? {}), translation),
  };
  known.set(language, result);
  return result;
}

/** It comes as "survey", too. */
function isSurveyType(type: unknown): boolean {
  return String(type).toUpperCase() === CARD_TYPES.TYPE_SURVEY;
}
