const rulesByLanguage = new Map<string, Intl.PluralRules>();

/** Which form of a text a count takes in a language: "one", "few", "other" ... */
export function getPluralForm(count: number, language: string): Intl.LDMLPluralRule {
  let rules = rulesByLanguage.get(language);
  if (!rules) {
    rules = new Intl.PluralRules(language);
    rulesByLanguage.set(language, rules);
  }
  return rules.select(count);
}
