/*
 * Builds the card table that the demo starts with. Short samples, written out or made from the
 * lists of the desk, pass through small helpers that fill in what a kind of card has in common.
 * createCards mixes them with the announcements and turns them into full cards, whose ids and,
 * mostly, ages follow from their position. The announcements are shared by all recipients, so
 * nothing may change that list in place. Helpers that take extra fields spread them last, so a
 * nested object such as card_meta is replaced whole, not merged.
 */
import type { Clock } from '../engine/clock';
import { FOR_MANAGER, FOR_ONE_PERSON } from '../desk/approvals';
import { SMALL_REQUESTS } from '../desk/cases';
import { HELP_REQUESTS } from '../chat/chatHistory';
import { Table } from '../engine/records';
import { everybody, people } from '../people/people';
import type { Card } from './cards';
import type { Conversations } from '../chat/conversations';

type Sample = Partial<Card> & {
  readonly title: string;
  readonly text: string;
  /** Where somebody can read elsewhere when it was. */
  readonly hoursAgo?: number;
};

/**
 * These three have lists of their own, so the last loop of createCards leaves them out.
 */
const MAYA = people.employee.id;
const TOMAS = people.manager.id;
const PRIYA = people.serviceAgent.id;
/** Who works on help requests. */
const AGENTS = [PRIYA, 126, 127, 129];

/** What everybody reads at home, newest first. */
export const ANNOUNCEMENTS: readonly (Sample & { readonly object_id: number })[] = [
  announcement('The lift rests for a while', 'Repair or Maintenance', {
    text: 'Somebody is oiling it. The stairs are open and good for you.',
    as_eta: true,
  }),
  announcement('Summer party on the roof', 'Company News or Announcement', {
    text: 'Friday from five. Bring a dish that you would cook for your grandmother.',
    cta_button: [{ button_text: 'I am coming', intent_eid: 'party' }],
  }),
  announcement('How do you like the new lunch?', 'Food or Cafeteria', {
    text: 'We changed the cook and nine tenths of the menu.',
    behavior_type: 'ANNOUNCEMENT_SURVEY',
    cta_button: [
      answer('Good', true, 'lunch', 'GOOD_BAD'),
      answer('Bad', false, 'lunch', 'GOOD_BAD'),
    ],
  }),
  announcement('Wireless network: a short pause tonight', 'Wifi Issue or Outage', {
    text: 'From 22:00 to 22:20 in Harbour House.',
  }),
  announcement('The workshop opens on Saturdays', 'Building or Facility', {
    text: 'From May on you can build for yourself, too:\n\n- **nine to one**, except in August\n- bring your own wood, or buy ours at cost\n- never alone: two people, or none\n\nWhoever can [read a cutting list](snow.KB 100b) is half done. Questions go to Beatriz.',
  }),
  announcement('Ask Tellwyn about your holidays', 'People or HR Related', {
    text: 'Say which day you would like to be away. It does not judge.',
    cta_button: [{ button_text: 'Ask', intent_eid: 'holiday' }],
  }),
  announcement('Forty stools for Kyoto', 'Sales Wins', {
    text: 'Kenji sold them, Beatriz builds them, Yuki drew them.',
  }),
  announcement('Please keep the fire doors closed', 'Security Announcement', {
    text: 'Even when the breeze is lovely.\n\nThe one to the roof terrace is one of them.',
  }),
  announcement('Ten years of Matti', 'Recognition', {
    text: 'He has fixed 4,112 things. Say hello to him today.',
  }),
].map((sample, index) => ({ ...sample, object_id: 41 + index }));

/** What waits for the demo's employee besides. */
const FOR_MAYA: readonly Sample[] = [
  request('Laptop fan is louder than the workshop', 'open', 1040, {
    unread_message_count: 1,
    is_subscriber: true,
    priority: 1,
  }),
  request('New screen for the drawing table', 'submitted', 1039, { is_subscriber: true }),
  request('Badge does not open the studio floor', 'resolved', 1038, {
    operation_state: 'RESOLVED',
  }),
  request('Payslip shows the old address', 'open', 1037, {
    frontend_blob: { last_escalation: true },
  }),
  request('Access to the material library', 'open', 1036, { operation_state: 'NUDGED' }),
  request('Two oak samples from the supplier', 'pending_approval', 1100, {
    card_meta: {
      task_type: 'automation',
      task_status: 'pending_approval',
      cancelable: false,
      children: {
        brief_info: {
          1101: { ref_num: 'AI-1101', title: 'Ask for samples', status: 'resolved', owner_id: 144 },
          1102: { ref_num: 'AI-1102', title: 'Approve the price', status: 'open', owner_id: TOMAS },
          1103: { ref_num: 'AI-1103', title: 'Send them to the studio', status: 'submitted' },
        },
      },
    },
  }),
  approval('Linnea asks for a brighter desk lamp', 'pending_approval', 3001, { priority: 1 }),
  approval('Anke asks for a second drawing tablet', 'pending_approval', 3002),
  approval('Mateo asks for three interview vouchers', 'approved', 3003),
  approval('Yuki asks for a lacquer that costs more than the table', 'rejected', 3004),
  todo('Choose your emergency contact', 4001, 'OVERDUE', {
    due_date: '-3',
    priority: 1,
    ...inCategory('Set up Your Account'),
  }),
  todo('Watch the film about lifting heavy things', 4002, 'WARNING', {
    due_date: '1',
    ...inCategory('Watch a Video'),
  }),
  todo('Read how we write product names', 4003, 'NORMAL', {
    due_date: '9',
    ...inCategory('Important Reading\u200B'),
  }),
  todo('Say hello to Tariq, who is new', 4004, 'NORMAL', {
    behavior_type: 'CHAT',
    asset_model: 'qvruser.qvruser',
    asset_id: 148,
    frontend_blob: { cta_button: [{ text: 'Write to him' }] },
  }),
  // Tomás asked, and whoever has the time may do it.
  todo('Show Linnea the bicycles', 4005, 'NORMAL', {
    assigned_user: null,
    business_obj_owner: TOMAS,
  }),
  todo('Sign the photo agreement', 4006, 'COMPLETE', inCategory('Turn in Documents')),
  sample('WORKFLOW', 'A month in the workshop', {
    text: 'Three questions, then we book.',
    object_id: 5001,
    assigned_user: MAYA,
    business_obj_owner: MAYA,
    frontend_blob: { cta_button: [{ text: 'Continue' }] },
  }),
  sample('WORKFLOW', 'The yearly talk', {
    text: 'He prepares it, then you say what you wish for.',
    object_id: 5002,
    assigned_user: TOMAS,
    business_obj_owner: MAYA,
    frontend_blob: { cta_button: [{ text: 'Continue' }] },
  }),
  survey('How did Priya do?', 'Your request about the printer is settled.', [
    'Bad',
    'Fine',
    'Good',
  ]),
  sample('CART', 'You left a lamp in your cart', {
    text: 'It is still on.',
    card_meta: { cart_status: 'CREATED' },
  }),
  sample('CART', 'You have ordered Quiet keyboard and 3 more', {
    text: 'It is on its way, and expected on Tuesday.',
    // The first of all orders.
    object_id: 1,
    card_meta: { cart_status: 'SUBMITTED' },
  }),
  sample('CONVERSATION', 'Grace would like to hear about your course', {
    text: 'Was it useful?',
    object_id: 130,
    frontend_blob: {
      cta_button: [{ text: 'Answer her' }],
      default_message: 'Hello Grace, the welding course was ',
    },
  }),
  sample('EVENT', 'First aid refresher', {
    text: 'Thursday at ten, meeting room "Bench".',
    behavior_type: 'CARD_CANCELLABLE',
    object_id: 143,
  }),
  sample('EVENT', 'The post goes at four today', {
    text: 'Not at five.',
    behavior_type: 'INFORM',
    object_id: 143,
  }),
  sample('LINK', 'Take Aldermoor with you', {
    text: 'The application also lives on your phone.',
    object_id: MAYA,
    frontend_blob: { download_app: true, cta_button: [{ text: 'Get it' }] },
  }),
  sample('LINK', 'How do we reach you when the mail rests?', {
    text: 'A number is enough.',
    name: 'Contact me card',
    object_id: MAYA,
    frontend_blob: { download_app: true, cta_button: [{ text: 'Tell us' }] },
  }),
  sample('LINK', 'The shop has new things', {
    text: 'A lamp, a jacket, and a cable that is long enough.',
    object_id: MAYA,
    cta_button: [{ target_url: '/app/shop' }],
    frontend_blob: { cta_button: [{ text: 'Have a look' }] },
  }),
  sample('DUMMY', 'Benefits: choose by the end of the month', {
    text: 'Shown in your language, where we have it.',
    frontend_blob: {
      force_blob: true,
      header: { text: 'Benefits: choose by the end of the month' },
      content: [{ text: 'Bicycle, train or gym: write to Farida which two.' }],
      card_image: { url: '/images/cards/cards-benefits-enrollment.svg' },
      cta_button: [{ text: 'Choose' }],
      intl: {
        es: { header: { text: 'Beneficios: elige antes de fin de mes' } },
        de: { header: { text: 'Zusatzleistungen: wähle bis zum Monatsende' } },
      },
    },
  }),
  sample('GREETING', 'Good to see you, Maya', {
    text: 'The kettle is on.',
    priority: 5,
    hoursAgo: 1,
  }),
  ...[
    'Return the borrowed camera',
    'Label your samples in the cellar',
    'Check your desk lamp',
    'Name two chairs for the museum',
    'Update your vaccination pass',
    "Order next season's pencils",
    'Answer the supplier about cork',
    'Tidy the drawing cabinet',
  ].map((title, index) => todo(title, 4100 + index, index % 4 === 0 ? 'DELINQUENT' : 'NORMAL')),
  ...SMALL_REQUESTS.map(([title], index) =>
    request(title, index % 3 === 0 ? 'resolved' : 'open', 900 + index, {
      hoursAgo: (20 + index * 4) * 24,
      operation_state: index % 3 === 0 ? 'RESOLVED' : 'ACTIVE',
    }),
  ),
];

/**
 * With a single sample, interleave puts the first announcement before it and the other eight after
 * it.
 */
const FOR_PRIYA: readonly Sample[] = [
  sample('THIRD_PANEL', 'The help desk has new cases', {
    text: 'Some of them belong to nobody yet.',
    behavior_type: 'INVITE',
    object_id: 116,
    asset_id: 701,
    assigned_user: 116,
  }),
];

/**
 * approval looks up author and age by title, so these titles have to match the desk's lists word
 * for word. Their ids lie above 3100, which makes them approvals for a manager.
 */
const FOR_TOMAS: readonly Sample[] = [
  approval('Maya asks for three days in Lisbon', 'pending_approval', 3101, { priority: 1 }),
  approval('Yuki asks for a lathe, a small one', 'pending_approval', 3102),
  approval('Mateo asks for a quiet week', 'approved', 3103),
  sample('EVENT', 'Tariq has joined your team', {
    text: 'Please confirm that his desk is ready.',
    behavior_type: 'MANAGER_CONFIRM',
    object_id: 148,
  }),
  sample('THIRD_PANEL', 'Tariq is late with his first list', {
    text: 'Two things are overdue.',
    behavior_type: 'ESCALATE',
    object_id: 148,
  }),
];

/** Fills the feeds: everybody has the announcements, the demo's employee some sixty cards. */
export function createCards(clock: Clock, conversations: Conversations): Table<Card> {
  const cards = new Table<Card>();
  // Each recipient has a range of a thousand ids. For recipient 130, positions 0, 1, 2 and 3 give
  // 130000, 130037, 130074 and 130010. This holds for up to 101 cards; the next one would get the
  // first id again.
  const add = (recipient: number, samples: readonly Sample[]) => {
    // due_date and hoursAgo are taken out here. Left in fields, the raw number of days would
    // overwrite the date worked out below, and hoursAgo would end up on the card.
    for (const [index, { title, text, due_date: due, hoursAgo, ...fields }] of samples.entries()) {
      // Without an age of its own, a card is dated by its place, 11 hours for each step: the first
      // is 2 hours old, the fourth 35.
      const hours = hoursAgo ?? 2 + index * 11;
      // Ids say nothing about the order: 101 is prime, so that each number comes once.
      const id = recipient * 1000 + ((index * 37) % 101);
      // This is false for other kinds of card and undefined for a task without a channel; both
      // become null in channel_id. Other kinds aren't looked up, as their object_id could equal a
      // task's id by chance.
      const taskChannel = fields.type === 'TASK' && findChannel(conversations, fields.object_id);
      cards.put({
        id,
        eid: clock.newId(),
        recipient,
        type: 'TODO',
        state: 'ACTIVE',
        operation_state: 'ACTIVE',
        object_id: recipient,
        channel_id: taskChannel || null,
        priority: 10,
        header: { text: title },
        content: [{ text }],
        card_meta: {},
        frontend_blob: {},
        unread_message_count: 0,
        due_date: due ? clock.day(Number(due)) : null,
        ...(fields.as_eta && { eta: clock.ago({ hours: -3 }) }),
        ...fields,
        ...(fields.backend_blob && { backend_blob: { ...fields.backend_blob, card_id: id } }),
        sys_date_created: clock.ago({ hours: hoursAgo ?? hours + 5 }),
        sys_date_updated: clock.ago({ hours }),
      });
    }
  };
  add(MAYA, interleave(ANNOUNCEMENTS, FOR_MAYA));
  add(TOMAS, interleave(ANNOUNCEMENTS, FOR_TOMAS));
  add(PRIYA, interleave(ANNOUNCEMENTS, FOR_PRIYA));
  // For the three above, add would start at position 0 again and make the same ids twice. The
  // virtual agent gets no cards at all.
  for (const { id } of everybody) {
    if (![MAYA, TOMAS, PRIYA, people.virtualAgent.id].includes(id)) add(id, ANNOUNCEMENTS);
  }
  return cards;
}

/**
 * Searches the channels of MAYA alone, which is enough because only her list holds tasks. A card
 * without object_id is looked up as 0.
 */
function findChannel(conversations: Conversations, taskId = 0): string | undefined {
  return conversations
    .channelsOf(MAYA, 'scoped')
    .find(({ app_model_details: details }) => details.task_id === taskId)?.id;
}

/** One of the first after every four of the others. */
function interleave(some: readonly Sample[], others: readonly Sample[]): Sample[] {
  // splice takes from this copy. Taken from the shared list itself, announcements would be gone
  // for the next recipient.
  const rest = [...some];
  // Five others and nine announcements give one announcement, four others, one announcement, the
  // fifth other and then the seven left over. Once rest is empty, splice yields nothing and the
  // others go on alone.
  return [
    ...others.flatMap((sample, index) =>
      index % 4 === 0 ? [...rest.splice(0, 1), sample] : [sample],
    ),
    ...rest,
  ];
}

function sample(type: string, title: string, fields: Omit<Sample, 'title'>): Sample {
  return { type, title, ...fields };
}

function announcement(title: string, category: string, fields: Partial<Card> & { text: string }) {
  return sample('ANNOUNCEMENT', title, {
    card_meta: { announcement_category: category },
    ...fields,
  });
}

/**
 * Each button carries the survey identifier itself, in the same shape that describe gives to the
 * buttons of a published survey.
 */
function answer(text: string, isPositive: boolean, survey: string, kind: string) {
  return {
    button_text: text,
    button_type: kind,
    is_button_positive: isPositive,
    survey_identifier: survey,
  };
}

function request(title: string, status: string, taskId: number, fields: Partial<Sample> = {}) {
  const texts: Readonly<Record<string, string>> = {
    pending_approval: 'It waits for an approval.',
    resolved: 'Settled.',
  };
  // The same title in HELP_REQUESTS gives the age: 3 days make 72 hours. Without a match it stays
  // undefined, and createCards goes by position. The small requests bring their own hoursAgo,
  // which wins because fields is spread last: the third is (20 + 2 * 4) * 24 = 672 hours old.
  const days = HELP_REQUESTS.find((known) => known.title === title)?.daysAgo;
  return sample('TASK', title, {
    text: texts[status] ?? 'The help desk is on it.',
    hoursAgo: days === undefined ? undefined : days * 24,
    object_id: taskId,
    owner: MAYA,
    business_obj_owner: MAYA,
    assigned_user: AGENTS[taskId % AGENTS.length],
    is_subscriber: false,
    card_meta: { task_type: 'case', task_status: status },
    ...fields,
  });
}

function approval(title: string, status: string, taskId: number, fields: Partial<Card> = {}) {
  // FOR_ONE_PERSON holds pairs with the approval second, so map unwraps them into the shape of
  // FOR_MANAGER: title, author, hours. The first with this title wins. If there is none, the empty
  // list leaves author and hoursAgo undefined, and the card is dated by its position.
  const [, author, hoursAgo] =
    [...FOR_MANAGER, ...FOR_ONE_PERSON.map(([, one]) => one)].find(([asked]) => asked === title) ??
    [];
  // The id also chooses the kind: 3001 gives external_approvals, 3101 gives approval_manager.
  return sample('APPROVAL', title, {
    text:
      status === 'pending_approval'
        ? 'Waits for your answer under Approvals.'
        : `This was ${status}.`,
    object_id: taskId,
    owner: MAYA,
    hoursAgo,
    // Its card shows who asks.
    assigned_user: author,
    // Those below were sent to one person, those above to a manager.
    card_meta: {
      task_type: taskId < 3100 ? 'external_approvals' : 'approval_manager',
      task_status: status,
    },
    ...fields,
  });
}

/**
 * state goes onto the card in place of ACTIVE. A sample can replace what is set here, as the
 * bicycles do with null for the assigned user; a category or button passed in fields takes the
 * place of the whole default object.
 */
function todo(title: string, progressId: number, state: string, fields: Partial<Card> = {}) {
  return sample('TODO', title, {
    text: 'Part of your list for this month.',
    object_id: progressId,
    state,
    assigned_user: MAYA,
    business_obj_owner: MAYA,
    ...inCategory('Generic Activity'),
    frontend_blob: { cta_button: [{ text: 'Done' }] },
    ...fields,
  });
}

/**
 * Returns a whole card_meta, so spreading it after another one drops that. The parameter is
 * spelled like the key because it becomes the key.
 */
function inCategory(onboard_activity_category: string): Partial<Card> {
  return { card_meta: { onboard_activity_category } };
}

/**
 * Sets no object_id, so createCards fills in the recipient's id. It also adds the card_id to
 * backend_blob, which isn't known yet here.
 */
function survey(title: string, text: string, labels: readonly string[]): Sample {
  // The order of the labels is the scale: Bad, Fine and Good get the values 0, 1 and 2, and eid
  // and option_name carry the same number.
  const options = labels.map((label, index) => ({
    eid: `choice-${index}`,
    label,
    value: index,
    action: 'feedback',
    option_type: 'button',
    option_name: `feedback-${index}`,
    enable: true,
  }));
  return sample('SURVEY', title, {
    text,
    backend_blob: {
      header: { text: title },
      survey_identifier: 'help-desk',
      widget: { subtype: 'feedback', survey_buttons: { options } },
    },
  });
}
