import type { ApprovalDetails } from '#/cases/records';
import { people } from '../people/people';

const TOMAS = people.manager.id;
const MAYA = people.employee.id;
const PRIYA = people.serviceAgent.id;

export type Approval = readonly [title: string, author: number, hoursAgo: number, status?: string];

/** What Tomás's team has asked him for. */
export const FOR_MANAGER: readonly Approval[] = [
  ['Maya asks for three days in Lisbon', MAYA, 3],
  ['Yuki asks for a lathe, a small one', 117, 9],
  ['Mateo asks for a quiet week', 119, 300, 'approved'],
  ['Þóra asks for the dye workshop in Porto', 120, 5],
  ['Anke asks for a light table', 118, 12],
  ['Tariq asks for a second desk lamp', 148, 16],
  ['Yuki asks for a day at the paper mill', 117, 21],
  ['Mateo asks for twelve cinema tickets as thanks', 119, 26],
  ['Anke asks for ink in seven greys', 118, 31],
  ['Þóra asks for a microscope', 120, 38],
  ['Maya asks for a prototype in walnut', MAYA, 44],
  ['Tariq asks for the course "Joints without glue"', 148, 47],
  ['Yuki asks for a taxi after the late flight', 117, 52],
  ['Mateo asks for an interpreter in Kyoto', 119, 58],
  ['Anke asks for Friday off', 118, 63],
  ['Þóra asks for two kilos of indigo', 120, 69],
  ['Maya asks for a subscription to the museum', MAYA, 74],
  ['Tariq asks for a chair to take apart', 148, 80],
  ['Yuki asks for Japanese saws', 117, 86],
  ['Mateo asks for a quieter room on Tuesdays', 119, 93],
  ['Anke asks for a frame for the first sketch', 118, 99],
  ['Þóra asks for a colour meter', 120, 106],
  ['Maya asks for a visit to the oak', MAYA, 112],
  ['Tariq asks for a bicycle pass', 148, 119],
  ['Yuki asks for a longer lease of the kiln', 117, 127],
  ['Mateo asks for sixty interview vouchers', 119, 135],
  ['Anke asks for a scanner that is kind to paper', 118, 142],
  ['Þóra asks for a week in the archive', 120, 150],
  ['Tariq asks for gloves, left hand only', 148, 400, 'rejected'],
  ['Yuki asks for a train pass', 117, 500, 'approved'],
];

/** What one named person decides: the first is asked. */
export const FOR_ONE_PERSON: readonly (readonly [decider: number, approval: Approval])[] = [
  [MAYA, ['Linnea asks for a brighter desk lamp', 149, 4]],
  [MAYA, ['Anke asks for a second drawing tablet', 118, 30]],
  [MAYA, ['Mateo asks for three interview vouchers', 119, 200, 'approved']],
  [MAYA, ['Yuki asks for a lacquer that costs more than the table', 117, 260, 'rejected']],
  [TOMAS, ['Photo rights for the spring catalogue', 137, 7]],
  [TOMAS, ['Name of the new chair', 122, 33]],
  [TOMAS, ['Loan of four prototypes to the museum', 113, 57]],
  [TOMAS, ['Jury of the young designers', 110, 88]],
  [PRIYA, ['Access to the plan archive for a guest', 113, 14]],
];

/** What a service team decides. */
export const FOR_TEAM: readonly (readonly [teamId: number, approval: Approval])[] = [
  [701, ['Administrator rights for Deniz', 121, 2]],
  [701, ['Editing program for Noah', 138, 11]],
  [701, ['Work phone for Aisha', 142, 29]],
  [701, ['Mailbox of a colleague on leave', 112, 51]],
  [701, ['Drone for the roof pictures', 137, 95]],
  [701, ['Private laptop in the office network', 119, 210, 'rejected']],
  [703, ['Course abroad for Mai', 124, 40]],
  [706, ['Forty cushions from a new supplier', 140, 6]],
  [706, ['Express delivery to Kyoto', 135, 19]],
  [706, ['Walnut for eleven tables', 122, 66]],
  [706, ['Yuki asks for a lathe, a small one', 117, 9]],
];

/** What was asked before some of them could be sent, and what else they need. */
export const APPROVAL_DETAILS: Readonly<Record<string, ApprovalDetails>> = {
  'Yuki asks for a lathe, a small one': {
    approval_questions: [
      { question: 'What will it be used for?', answer: 'Knobs, feet and one very small lamp.' },
      { question: 'Where will it stand?', answer: 'In the Kuramae studio, next to the sink.' },
      { question: 'What does it cost?', answer: '480 euros, second-hand' },
    ],
    other_approvals: [
      {
        ref_num: 'APP-3511',
        service_team: 'Orders',
        type: 'approval_team',
        approval_status: 'pending_approval',
      },
    ],
  },
  'Administrator rights for Deniz': {
    approval_questions: [
      { question: 'For which program?', answer: 'The configurator, on one laptop' },
      { question: 'Until when?', answer: 'End of the month' },
    ],
    other_approvals: [],
  },
};
