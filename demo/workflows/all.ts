import { arrival } from './arrival';
import { beforeYouStart } from './beforeYouStart';
import { changeOfName } from './changeOfName';
import { firstDay } from './firstDay';
import { firstWeek } from './firstWeek';
import { gear } from './gear';
import { goodQuestion } from './goodQuestion';
import { introduction } from './introduction';
import { mobileApp } from './mobileApp';
import { newDesk } from './newDesk';
import { newEmployee } from './newEmployee';
import { newPassword } from './newPassword';
import { planLisbon } from './planLisbon';
import { quickDesk } from './quickDesk';
import { reachMe } from './reachMe';
import type { Workflow } from './script';
import { ownThings } from './ownThings';
import { editQuestion, newQuestion, teaching } from './teaching';
import { farewell, visitors } from './visitors';
import { welcomeThem } from './welcomeThem';
import { wrongAnswer } from './wrongAnswer';
import { yearlyTalk } from './yearlyTalk';
import { yourPlace } from './yourPlace';
import { yourTools } from './yourTools';

/** Every workflow of the company. */
export const WORKFLOWS: readonly Workflow[] = [
  arrival,
  beforeYouStart,
  changeOfName,
  firstDay,
  firstWeek,
  gear,
  goodQuestion,
  introduction,
  mobileApp,
  newDesk,
  newEmployee,
  newPassword,
  planLisbon,
  quickDesk,
  reachMe,
  ownThings,
  teaching,
  editQuestion,
  newQuestion,
  visitors,
  farewell,
  welcomeThem,
  wrongAnswer,
  yearlyTalk,
  yourPlace,
  yourTools,
];

/** Who has an e-mail with the address of their first workflow: "/a/41/41/spring/welcome-marcus". */
export const INVITED = [
  { userId: 150, workflow: firstDay.id, ref: 'spring', code: 'welcome-marcus' },
] as const;
