import type { DemoCompany } from './company';
import { startLife } from './life';
import { PASSWORD, people, type PersonKey } from './people/people';

const VISITORS: readonly (readonly [PersonKey, string])[] = [
  ['employee', 'an employee, who may also act for her manager'],
  ['manager', 'leads a team, approves requests'],
  ['serviceAgent', 'answers help requests and cases, tries the agent out as somebody else'],
  ['catalogManager', 'looks after the catalog'],
  ['admin', 'runs the administration console'],
];

/** For somebody who tries the application by hand: says where and how, and prints codes as a phone would. */
export function openForVisitors(company: DemoCompany, url: string): void {
  const rows = VISITORS.map(([key, role]) => [people[key].email, role] as const);
  const width = Math.max(...rows.map(([email]) => email.length));
  console.log(`
  Aldermoor is open:  ${url}

${rows.map(([email, role]) => `  ${email.padEnd(width)}   ${role}`).join('\n')}

  Marcus Boateng, who starts next week, has this address in an e-mail:
  ${url}/a/41/41/spring/welcome-marcus

  Everybody's password is "${PASSWORD}". Codes for a forgotten password appear here.
  Ctrl+C closes the company; it forgets everything, and opens again as it was.
`);
  company.control.tell = (text) => console.log(`  ${text}`);
  startLife(company.world);
}
