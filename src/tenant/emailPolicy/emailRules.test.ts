import { expect, test } from 'vitest';
import {
  findDomainProblem,
  findRuleProblem,
  isTestAddress,
  writeSampleAddress,
} from './emailRules';

const ONLY_TAGS = 'console.email_policy.only_tags';
const NO_OUTER_SIGNS = 'console.email_policy.no_outer_signs';

test.each([
  ['{{first_name[0:1]}}.{{last_name}}', undefined],
  [' {{nickname[0:0]}}{{last_name}} ', undefined],
  ['{{last_name}}_{{$$seq}}', undefined],
  ['   ', 'ui.form.required'],
  ['{{FIRST_NAME}}', ONLY_TAGS],
  ['{{first_name }}', ONLY_TAGS],
  ['{{first_name[1:3]}}', ONLY_TAGS],
  ['mail.{{last_name}}', ONLY_TAGS],
  ['.{{last_name}}', NO_OUTER_SIGNS],
  ['{{last_name}}_', NO_OUTER_SIGNS],
  ['{{$$seq}}{{$$rand}}', 'console.email_policy.name_needed'],
])('of the rule "%s" it says %s', (rule, problem) => {
  expect(findRuleProblem(rule)).toBe(problem);
});

test('a cut belongs to one mention of a name', () => {
  const write = (rule: string) => writeSampleAddress(rule, 'acme.org', 42);
  expect(write('{{first_name[0:1]}}{{first_name}}')).toBe('BBenjamin@acme.org');
  expect(write('{{nickname[0:0]}}{{last_name}}_{{$$seq}}.{{$$rand}}')).toBe('Lee_1.42@acme.org');
});

test('domains and the test address are told from what is none', () => {
  const known = [{ domain: 'Example.org' }];
  const find = (domain: string) => findDomainProblem(domain, known);
  expect(['', 'example', '.org', ' Example.org ', 'example.org', 'a-b.co.uk'].map(find)).toEqual([
    'ui.form.required',
    'console.email_policy.invalid_domain',
    'console.email_policy.invalid_domain',
    'console.email_policy.domain_exists',
    undefined,
    undefined,
  ]);
  expect(['a.b+c@acme.org', 'a@acme', 'a b@acme.org', ''].map(isTestAddress)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
