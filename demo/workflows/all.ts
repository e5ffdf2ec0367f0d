import { beforeYouStart } from './beforeYouStart';
import { changeOfName } from './changeOfName';
import { firstDay } from './firstDay';
import { introduction } from './introduction';
import { newDesk } from './newDesk';
import { newEmployee } from './newEmployee';
import { planLisbon } from './planLisbon';
import type { Workflow } from './script';
import { yearlyTalk } from './yearlyTalk';
import { yourPlace } from './yourPlace';

/** Every workflow of the company. */
export const WORKFLOWS: readonly Workflow[] = [
  beforeYouStart,
  changeOfName,
  firstDay,
  introduction,
  newDesk,
  newEmployee,
  planLisbon,
  yearlyTalk,
  yourPlace,
];

/** Who has an e-mail with the address of their first workflow: "/a/41/41/spring/welcome-marcus". */
export const INVITED = [
  { userId: 150, workflow: firstDay.id, ref: 'spring', code: 'welcome-marcus' },
] as const;
