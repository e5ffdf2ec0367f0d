import { pickTranslation } from './pickTranslation';

interface CardTexts {
  readonly cta_button?: readonly { readonly text?: string }[] | null;
}

interface CardWithButton {
  readonly frontend_blob?:
    | (CardTexts & { readonly intl?: Readonly<Record<string, CardTexts>> | null })
    | null;
}

/** What a card's action button says in a locale; without one, or without a translation, in the card's own language. */
export function getButtonContent(card: CardWithButton, locale?: string | null): string | undefined {
  const texts = card.frontend_blob;
  const translated = pickTranslation(texts?.intl, locale);
  return translated?.cta_button?.[0]?.text ?? texts?.cta_button?.[0]?.text;
}
