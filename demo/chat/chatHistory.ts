/*
 * Writes a fixed set of dialogues and help requests into Conversations, with times counted back
 * from the clock. For each entry recordHistory opens a channel, lets recordLines store the lines,
 * and then sets how many of them are unread. It stores with record and not with say, so nothing is
 * pushed and no listener hears of it. The order of participants matters throughout: the first one
 * speaks the marked lines, the second one the rest.
 */
import type { Clock } from '../engine/clock';
import { people } from '../people/people';
import type { Channel, Conversations } from './conversations';

/** What one person here and another have said to each other; lines of the first begin with ">". */
interface Dialogue {
  /** The demo's employee, where nobody else is named. */
  readonly of?: number;
  readonly with: number;
  /**
   * The age of the last line, not of the first. Fractions are fine: 0.4 is 24 minutes ago.
   */
  readonly hoursAgo: number;
  /**
   * How many of the newest lines the first person has not read yet, none if left out. It must not
   * exceed the number of lines, or the stored read count would fall below zero. The other person
   * has read everything.
   */
  readonly unread?: number;
  /**
   * Oldest first. The mark is ">" with a space after it; without the space a line counts as said
   * by the other person and keeps its ">".
   */
  readonly lines: readonly string[];
}

/**
 * The first participant in each dialogue without "of", and in each help request.
 */
const MAYA = people.employee.id;

const DIALOGUES: readonly Dialogue[] = [
  {
    with: people.manager.id,
    hoursAgo: 0.4,
    unread: 2,
    lines: [
      '> Morning! The third version of the Fen chair is on the shared drive.',
      'Saw it. The back is *much* better.',
      '> Beatriz says the joint holds 140 kg now.',
      'Then it survives my brother.',
      '> Shall I book the photo corner for Thursday?',
      'Please. And ask Elif whether she wants the green one in it.',
      'Also, could you look at what waits for my approval while I am on the train? You have my delegation.',
    ],
  },
  {
    with: 117,
    hoursAgo: 3,
    unread: 1,
    lines: [
      '> Yuki, which lacquer did you use on the Kuramae table?',
      'The water-based one from the second shelf. It needs two days to dry.',
      '> Two days! No wonder it looks so calm.',
      'おつかれさま! I will send you a sample board.',
    ],
  },
  {
    with: 122,
    hoursAgo: 20,
    lines: [
      'Hello from the workshop. Your drawing has a leg that is 2 cm shorter than the others.',
      '> That is a feature.',
      'Is it?',
      '> No. Sorry. New drawing in ten minutes.',
      'Got it. All four legs agree with each other now.',
    ],
  },
  {
    with: 137,
    hoursAgo: 26,
    lines: [
      '> Would you like the green chair in the pictures?',
      'Green, and the oak one. Three pictures each, at least 2400 pixels wide.',
      'The list of what we need is here: https://aldermoor.example/pictures',
      '> Done by Friday.',
    ],
  },
  {
    with: 129,
    hoursAgo: 49,
    lines: [
      'Hi Maya, a gentle reminder: the number of your emergency contact no longer rings.',
      '> Oh dear. She has moved twice this year. Where do I change it?',
      'In your profile, under personal information.',
      '> I will do it today.',
      'Thank you :)',
    ],
  },
  {
    with: 119,
    hoursAgo: 75,
    lines: [
      'The interviews are transcribed. Favourite quote: "I want a chair that forgives me."',
      '> We have a slogan.',
    ],
  },
  {
    with: 118,
    hoursAgo: 98,
    lines: ['> Lunch?', 'Always.', '> 12:30, by the bicycles.'],
  },
  {
    with: 125,
    hoursAgo: 170,
    lines: [
      'Returns went down by 11 % since the new assembly sheet. You drew that, right?',
      '> I did! Can I have that number in writing?',
      'You just got it in writing.',
    ],
  },
  {
    with: 135,
    hoursAgo: 240,
    lines: ['The hotel in Kyoto wants forty stools.', '> Forty!', 'Forty. By October.'],
  },
  {
    with: 121,
    hoursAgo: 320,
    lines: ['> Does the configurator know walnut?', 'Since this morning, yes.'],
  },
  {
    with: 143,
    hoursAgo: 410,
    lines: ['The window on the studio floor is fixed. Please be nice to it.', '> We will!'],
  },
  {
    with: 130,
    hoursAgo: 600,
    lines: ['Your place in the welding course is confirmed: 9 to 11, gloves provided.', '> Yes!'],
  },
  {
    of: people.serviceAgent.id,
    with: 127,
    hoursAgo: 6,
    lines: [
      'Toronto is waking up. Anything that I should know?',
      '> Two printers, a plotter, and a laptop that lights up at three in the morning.',
      'The usual, then.',
    ],
  },
  {
    of: people.serviceAgent.id,
    with: 126,
    hoursAgo: 30,
    lines: [
      '> The top floor has a network again. Was that you?',
      'A cable. Somebody had sat on it.',
    ],
  },
  {
    of: people.manager.id,
    with: 110,
    hoursAgo: 22,
    lines: [
      'The museum would like to borrow four prototypes. Is that all right with you?',
      '> Rui has asked me, too. I only want to know who carries them.',
      'Not you. Think of your back.',
    ],
  },
  {
    of: people.catalogManager.id,
    with: 144,
    hoursAgo: 28,
    lines: [
      '> Can the walnut wait until the new prices are in?',
      'Until Thursday. Then it is gone.',
    ],
  },
  {
    of: people.admin.id,
    with: 116,
    hoursAgo: 25,
    lines: [
      'What do people ask Tellwyn most?',
      '> Why their laptop is slow. After that, how to get into a shared mailbox.',
      'Then let us write better answers to these two.',
    ],
  },
];

/**
 * A conversation between MAYA and an agent about one task. The lines are marked as in a Dialogue,
 * but the age is given in days.
 */
interface HelpRequest {
  readonly title: string;
  readonly agent: number;
  /**
   * The age of the last line: 0.1 is 2.4 hours ago.
   */
  readonly daysAgo: number;
  readonly unread?: number;
  readonly lines: readonly string[];
}

/**
 * Keep this newest first, because recordHistory derives the task numbers from the position. The
 * five written out and the eight short ones get 1040 down to 1028. An entry put in between shifts
 * the number of each one after it.
 */
export const HELP_REQUESTS: readonly HelpRequest[] = [
  {
    title: 'Laptop fan is louder than the workshop',
    agent: people.serviceAgent.id,
    daysAgo: 0.1,
    unread: 1,
    lines: [
      '> It starts as soon as I open a large drawing.',
      'Thank you, Maya. Does it also happen while the laptop is on its stand?',
      '> Less, but yes.',
      'Then I would like to clean it. Could you drop it off on the ground floor tomorrow before ten?',
    ],
  },
  {
    title: 'New screen for the drawing table',
    agent: people.serviceAgent.id,
    daysAgo: 2,
    lines: ['> Mine has a stripe.', 'Ordered. It should be here on Wednesday.', '> Wonderful.'],
  },
  {
    title: 'Badge does not open the studio floor',
    agent: 126,
    daysAgo: 5,
    lines: ['> It blinks red and judges me.', 'Please try again now.', '> Green. Thank you!'],
  },
  {
    title: 'Payslip shows the old address',
    agent: 129,
    daysAgo: 9,
    lines: [
      '> I moved in March.',
      'Thank you. I have passed it on to Farida: the next one will be right.',
    ],
  },
  {
    title: 'Access to the material library',
    agent: 126,
    daysAgo: 14,
    lines: [
      '> I can see the folder but not open it.',
      'That takes a word from Beatriz. I have asked her.',
    ],
  },
  ...(
    [
      ['Printer on the studio floor prints everything twice', 21],
      ['Wireless keyboard types by itself', 33],
      ['Parental leave: which form?', 47],
      ['Travel card for the Lisbon trip', 60],
      ['Second monitor arm', 74],
      ['Font licence for the catalogue', 92],
      ['Meeting room screen stays dark', 110],
      ['Old phone back to IT', 131],
    ] as const
  ).map(([title, daysAgo]) => ({
    title,
    agent: people.serviceAgent.id,
    daysAgo,
    lines: [
      '> Could somebody have a look at this?',
      'This is settled now. Write here if it returns.',
    ],
  })),
];

/** The number of the first of them; each older one has the number before. */
export const NEWEST_HELP_REQUEST = 1040;

/** Lets the company open with a past: conversations and help requests of some months. */
export function recordHistory(conversations: Conversations, clock: Clock): void {
  for (const { of: one = MAYA, with: other, hoursAgo, unread = 0, lines } of DIALOGUES) {
    // Opened one hour per line before the last line, so that the channel is older than anything
    // said in it. Seven lines span 42 minutes, and their channel opens seven hours before the last
    // one. Each recorded line then moves the date of the last update forward.
    const channel = conversations.open(
      { type: 'direct', participants: [one, other] },
      clock.ago({ hours: hoursAgo + lines.length }),
    );
    recordLines(conversations, clock, channel, hoursAgo, lines);
    // Has to follow recordLines, which ends by marking everything as read. With seven lines and
    // two unread, the read count becomes 5.
    conversations.leaveUnread(channel.id, one, unread);
  }
  for (const [index, { title, agent, daysAgo, unread = 0, lines }] of HELP_REQUESTS.entries()) {
    // Counts down from the newest: index 0 is 1040, index 4 is 1036.
    const taskId = NEWEST_HELP_REQUEST - index;
    // The task_id is what findByTask compares, so a comment on the task lands in this channel.
    // MAYA has to come first among the participants, or her lines would be given to the agent.
    const channel = conversations.open(
      {
        type: 'scoped',
        name: `HR-${taskId}: ${title}`,
        participants: [MAYA, agent],
        app_model_context: 'task.Task',
        app_model_details: { task_id: taskId },
      },
      clock.ago({ days: daysAgo, hours: lines.length }),
    );
    // recordLines counts in hours, so the days are converted.
    recordLines(conversations, clock, channel, daysAgo * 24, lines);
    conversations.leaveUnread(channel.id, MAYA, unread);
  }
}

/** The last line was said at the time given, each earlier one some minutes before the next. */
function recordLines(
  conversations: Conversations,
  clock: Clock,
  { id, participants }: Channel,
  hoursAgo: number,
  lines: readonly string[],
): void {
  // Relies on the order in which the channel was opened. With fewer than two participants the
  // missing speaker is null, and record then marks nobody as having read the line.
  const [one = null, other = null] = participants;
  for (const [index, line] of lines.entries()) {
    const isMine = line.startsWith('> ');
    // Four lines are said 21, 14, 7 and 0 minutes before the time given.
    const minutes = (lines.length - 1 - index) * 7;
    // record appends, so the lines must come oldest first for the last one to count as the
    // channel's last message. It marks a line as read for its speaker only, which is why both are
    // set again after the loop.
    conversations.record(id, {
      user_id: isMine ? one : other,
      text: isMine ? line.slice(2) : line,
      sys_date_created: clock.ago({ hours: hoursAgo, minutes }),
    });
  }
  // Both have read what came before the company opened.
  for (const participant of participants) conversations.leaveUnread(id, participant, 0);
}
