const foldedTexts = new WeakMap<readonly object[], readonly string[]>();

/** The options whose text holds the term, whatever the case and the accents. */
export function searchOptions<Option extends { readonly text: string }>(
  options: readonly Option[],
  term: string,
): readonly Option[] {
  const wanted = foldText(term.trim());
  if (!wanted) return options;
  let texts = foldedTexts.get(options);
  if (!texts) {
    texts = options.map((option) => foldText(option.text));
    foldedTexts.set(options, texts);
  }
  return options.filter((_, index) => texts[index]?.includes(wanted));
}

function foldText(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
