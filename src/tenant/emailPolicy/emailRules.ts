import type { MessageId } from '#/i18n/messageIds';

/** What a rule for e-mail addresses is made of. */
export const EMAIL_RULE_TAGS = {
  NICKNAME: '{{nickname}}',
  FIRST_NAME: '{{first_name}}',
  LAST_NAME: '{{last_name}}',
  SEQ: '{{$$seq}}',
  RAND: '{{$$rand}}',
  DOT: '.',
  LODASH: '_',
} as const;

/** A name may be cut: "{{first_name[0:1]}}" is its first letter. */
const NAME_TAG = /\{\{(?<name>nickname|first_name|last_name)(?:\[0:(?<length>\d+)\])?\}\}/;
const WHOLE_RULE = new RegExp(
  String.raw`^(?:${NAME_TAG.source.replaceAll(/\?<\w+>/g, '?:')}|\{\{\$\$(?:seq|rand)\}\}|[._])+$`,
);

/** What is wrong with a rule, if anything. */
export function findRuleProblem(text: unknown): MessageId | undefined {
  const rule = typeof text === 'string' ? text.trim() : '';
  if (!rule) return 'ui.form.required';
  if (!WHOLE_RULE.test(rule)) return 'console.email_policy.only_tags';
  if (/^[._]|[._]$/.test(rule)) return 'console.email_policy.no_outer_signs';
  return NAME_TAG.test(rule) ? undefined : 'console.email_policy.name_needed';
}

const SAMPLE_PERSON: Readonly<Record<string, string>> = {
  nickname: 'Ben',
  first_name: 'Benjamin',
  last_name: 'Lee',
};

/** The address that a rule gives for somebody. */
export function writeSampleAddress(rule: string, domain: string, randomNumber: number): string {
  const user = rule
    .replaceAll(EMAIL_RULE_TAGS.SEQ, '1')
    .replaceAll(EMAIL_RULE_TAGS.RAND, String(randomNumber))
    .replaceAll(new RegExp(NAME_TAG, 'g'), (_tag, name: string, length?: string) =>
      (SAMPLE_PERSON[name] ?? '').slice(0, length === undefined ? undefined : Number(length)),
    );
  return `${user}@${domain}`;
}

const EMAIL_DOMAIN_PATTERN = /^[a-z\d-]+\.[a-z\d.-]+$/i;

export function findDomainProblem(
  text: unknown,
  known: readonly { readonly domain: string }[],
): MessageId | undefined {
  const wanted = typeof text === 'string' ? text.trim() : '';
  if (!wanted) return 'ui.form.required';
  if (!EMAIL_DOMAIN_PATTERN.test(wanted)) return 'console.email_policy.invalid_domain';
  return known.some(({ domain }) => domain === wanted)
    ? 'console.email_policy.domain_exists'
    : undefined;
}

export function isTestAddress(text: string): boolean {
  return /^[\w.%+-]+@[a-z\d.-]+\.[a-z]{2,4}$/i.test(text);
}
