/*
 * Holds the requests for approval that the demo starts with, grouped by who decides: the manager,
 * one named person or a service team. The title is more than a label, for it is also the key under
 * which APPROVAL_DETAILS and REASONS keep the questions, answers and reasons. Whoever rewords a
 * title has to do so in those records too, or the request loses its details without an error. The
 * lathe of Yuki stands in two lists under one title, so both requests share the same details.
 */
import type { ApprovalDetails } from '#/cases/records';
import { people } from '../people/people';

/**
 * These three ids come from people and follow it when it changes, whereas the other people and the
 * teams stand in the lists as plain numbers that have to be kept in step by hand. They must be
 * declared above the lists, which read them while the module loads.
 */
const TOMAS = people.manager.id;
/**
 * Stands on both sides: as an author in the manager's list, and as the one who decides in the list
 * for one person.
 */
const MAYA = people.employee.id;
const PRIYA = people.serviceAgent.id;

/**
 * The order of the places carries the meaning, since author and hours are both plain numbers and a
 * swap of the two would still compile. Hours count backwards, so 300 is twelve and a half days
 * ago. A request without a status leaves that place undefined; the lists write only "approved" or
 * "rejected" there, but the type accepts any text, so a misspelled one goes unnoticed. The lists
 * are not sorted by age: the manager's begins with 3, 9, 300 and 5 hours, so a reader that needs
 * an order has to sort.
 */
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
    ...answered({
      'What will it be used for?': 'Knobs, feet and one very small lamp.',
      'Where will it stand?': 'In the Kuramae studio, next to the sink.',
      'What does it cost?': '480 euros, second-hand',
    }),
    other_approvals: [
      {
        ref_num: 'APP-3511',
        service_team: 'Orders',
        type: 'approval_team',
        approval_status: 'pending_approval',
      },
    ],
  },
  'Maya asks for three days in Lisbon': answered({
    'Which days?': 'Tuesday to Thursday of next week',
    'What does it cost?': '310 euros: the train, and two nights at a guest house',
    'Who looks after your work?': 'Anke. Nothing is due before Friday.',
  }),
  'Þóra asks for the dye workshop in Porto': answered({
    'Which days?': 'The last weekend of the month, and the Monday after it',
    'What does it cost?': '240 euros, with lunch and an apron',
  }),
  'Tariq asks for a second desk lamp': answered({ 'What does it cost?': '65 euros' }),
  'Yuki asks for a day at the paper mill': answered({
    'Which day?': 'Any Wednesday',
    'What does it cost?': '18 euros for the bus',
  }),
  'Mateo asks for twelve cinema tickets as thanks': answered({
    'What does it cost?': '132 euros',
    'Who gets them?': 'Those who let me watch them sit for a whole day.',
  }),
  'Þóra asks for a microscope': answered({
    'What does it cost?': '290 euros',
    'Can somebody lend one?': 'The school in Neukölln does, but only in August.',
  }),
  'Maya asks for a prototype in walnut': answered({
    'What does it cost?': '540 euros: wood for 190, and two days in the workshop',
    'Until when?': 'The museum comes on the 20th.',
  }),
  'Anke asks for Friday off': answered({ 'Who looks after your work?': 'Maya does.' }),
  'Linnea asks for a brighter desk lamp': answered({ 'What does it cost?': '48 euros' }),
  'Anke asks for a second drawing tablet': answered({
    'What does it cost?': '370 euros',
    'What about the first one?': 'It stays in Lisbon, where I draw every other week.',
  }),
  'Administrator rights for Deniz': answered({
    'For which program?': 'The configurator, on one laptop',
    'Until when?': 'End of the month',
  }),
  'Work phone for Aisha': answered({ 'What does it cost?': '390 euros, and 12 a month' }),
  'Express delivery to Kyoto': answered({
    'What does it cost?': '1,150 euros, in place of 420',
    'Until when?': 'The hotel opens on the first.',
  }),
};

/** What people have written beside their request. */
export const REASONS: Readonly<Record<string, string>> = {
  'Maya asks for three days in Lisbon':
    'I would like to see how the benches are glued before I draw the next one.',
  'Þóra asks for the dye workshop in Porto':
    'They dye wool with onion skins there. Our green could be calmer.',
  'Tariq asks for a second desk lamp': 'The first one lights my hands, but not the drawing.',
  'Yuki asks for a day at the paper mill': 'For the shades of the small lamp.',
  'Þóra asks for a microscope': 'I want to know why the blue fades, and the grey does not.',
  'Maya asks for a prototype in walnut':
    'In oak it looks like a school chair. I would rather show them the right one.',
  'Linnea asks for a brighter desk lamp': 'In the afternoon I guess more than I read.',
  'Anke asks for a second drawing tablet': 'Carrying it to and fro has cost it a corner already.',
  'Work phone for Aisha': 'Customers in Nairobi call her on her own one, also at night.',
  'Express delivery to Kyoto': 'The ship is late, and their guests would have to stand.',
};

/**
 * Lets the details above be written as plain pairs of question and answer. It is a function
 * declaration and therefore ready before APPROVAL_DETAILS is built, although it stands below it;
 * an arrow function in a const would fail there at load.
 */
function answered(answers: Readonly<Record<string, string>>): ApprovalDetails {
  // Object.entries keeps the order in which the questions were written, so they come out as they
  // stand above. { 'What does it cost?': '65 euros' } becomes one entry with that question and
  // that answer, and an empty object would give an empty list. As the questions are keys, the same
  // one can stand only once in a request.
  const questions = Object.entries(answers).map(([question, answer]) => ({ question, answer }));
  // The empty list makes the details complete for requests that wait for nobody else. The lathe
  // has another approval to show, so its entry spreads this result first and writes its own
  // other_approvals after it; the other way round, the empty list would win.
  return { approval_questions: questions, other_approvals: [] };
}
