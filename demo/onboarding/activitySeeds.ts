/** Title, category, and what people read. */
export type ActivitySeed = readonly [title: string, category: string, text: string];

/**
 * Ends in a zero-width space that can't be seen on the screen. A comparison with the plain words
 * "Important Reading" fails, so whatever looks for this category needs the same character at its
 * end. Three activities share the constant, two in the first list and one in the second, which
 * keeps them in one and the same category. Trimming doesn't help: JavaScript's trim leaves this
 * character where it is.
 */
const READING = 'Important Reading\u200B';

/** What new colleagues do in their first weeks. */
export const FIRST_WEEKS: readonly ActivitySeed[] = [
  ['Read how we work', READING, 'Twelve pages, four of them pictures.'],
  ['Sign the house rules', 'Turn in Documents', 'The paper ones. Matti collects them on Fridays.'],
  [
    'Set up your account',
    'Set up Your Account',
    'A picture, a phone number, and how to say your name.',
  ],
  ['Pick up your badge', 'Pick up Something', 'Ground floor, next to the bicycles.'],
  ['Watch the fire drill film', 'Watch a Video', 'Six minutes. The dog is fine in the end.'],
  ['Meet your team for lunch', 'Invite to Meeting', 'They know where the good soup is.'],
  ['Choose your benefits', 'Benefit Deadline', 'Bicycle, train or gym: two of three.'],
  ['Enrol in the pension plan', 'Enrollment Deadline', 'Nothing is paid in before you do.'],
  ['Take the safety course', 'Online Training', 'Needed before you touch any machine.'],
  ['Confirm the data rules', 'Compliance Task', 'Customers trust us with their floor plans.'],
  ['Order your desk things', 'Shop in Catalog', 'A lamp, a chair, and whatever keeps you awake.'],
  ['Join the mailing lists', 'Mailing list or Collaboration', 'Two are enough to begin with.'],
  ['Talk to your mentor', 'Reach Out or Chat With', 'No question is too small in the first month.'],
  ['Come to the welcome morning', 'Orientation', 'Every first Monday, with cake.'],
  ['Walk through the workshop', 'Orientation', 'Closed shoes, please.'],
  ['Check your home address', 'Checklist', 'Payslips still travel by post.'],
  [
    'Get your company card',
    'Banking or Corporate Card',
    'For trains and glue, not for both at once.',
  ],
  ['Book your first trip to Lisbon', 'Travel Related', 'Everybody builds one stool there.'],
  ['Come to the summer kickoff', 'Large Event or Kickoff', 'On the roof, if it holds.'],
  ['Write down your goals', 'Performance Reviews', 'Three are plenty.'],
  ['Return the signed contract', 'Turn in Documents', 'Both copies, please.'],
  ['Learn to use the saw bench', 'Online Training', 'The theory. Beatriz does the rest.'],
  ['Name an emergency contact', 'Checklist', 'Somebody who picks up.'],
  ['Read about our woods', READING, 'Why there is no teak in the house.'],
  [
    'Say hello to the help desk',
    'Reach Out or Chat With',
    'They like to know faces before printers fail.',
  ],
  ['Watch how a chair is made', 'Watch a Video', 'Eleven minutes and one splinter.'],
  ['Tell us your shirt size', 'Generic Activity', 'They run large.'],
  ['Choose a locker', 'Pick up Something', 'The upper ones stay dry.'],
  ['Plan your first month', 'Invite to Meeting', 'An hour with your manager.'],
  ['Tell us how it went', 'Generic Activity', 'Five questions after thirty days.'],
];

/** What those who leave do in their last ones. */
export const LAST_WEEKS: readonly ActivitySeed[] = [
  ['Return your laptop', 'Turn in Documents', 'With its charger, if you still have it.'],
  ['Return your badge', 'Pick up Something', 'On the last day, at the ground floor desk.'],
  ['Write down what only you know', 'Checklist', 'Passwords excluded.'],
  ['Hand over your projects', 'Reach Out or Chat With', 'Talk to whoever takes them on.'],
  ['Come to the last talk', 'Invite to Meeting', 'What should we do better? We mean it.'],
  [
    'Settle your expenses',
    'Banking or Corporate Card',
    'Nothing is paid out after the last payslip.',
  ],
  ['Return the company card', 'Banking or Corporate Card', 'Cut in two, if you like.'],
  ['Check your last address', 'Checklist', 'Your papers follow you.'],
  ['Take your remaining holidays', 'Benefit Deadline', 'Or have them paid.'],
  ['Choose what becomes of your pension', 'Enrollment Deadline', 'You have three months.'],
  ['Empty your locker', 'Pick up Something', 'Also the shoes.'],
  [
    'Leave the mailing lists',
    'Mailing list or Collaboration',
    'One stays open for friends of the house.',
  ],
  ['Set an answer for your mail', 'Set up Your Account', 'Name somebody who can help.'],
  ['Read what stays secret', READING, 'Mostly the recipe for the oil.'],
  ['Sign the leaving papers', 'Compliance Task', 'Two signatures, one coffee.'],
  ['Return borrowed tools', 'Turn in Documents', 'Beatriz has a list.'],
  ['Say goodbye to your customers', 'Reach Out or Chat With', 'And introduce who comes after you.'],
  ['Plan your farewell', 'Large Event or Kickoff', 'The roof is free on Thursdays.'],
  ['Ask for your reference letter', 'Performance Reviews', 'Say what you are proud of.'],
  ['Cancel your parking space', 'Checklist', 'Somebody waits for it.'],
  ['Return your phone', 'Turn in Documents', 'Reset, please.'],
  ['Buy your desk lamp', 'Shop in Catalog', 'Half price for those who leave.'],
  ['Book your last journey home', 'Travel Related', 'We pay for the train.'],
  ['Watch how accounts are closed', 'Watch a Video', 'Three minutes.'],
  ['Hand in your keys', 'Turn in Documents', 'All four.'],
  ['Delete private pictures', 'Generic Activity', 'From the shared folder.'],
  ['Finish your open requests', 'Checklist', 'Or hand them on.'],
  ['Tell us your new address', 'Generic Activity', 'For the winter card.'],
  ['Teach somebody your trick', 'Orientation', 'With the drawer. Everybody asks.'],
  ['Take the course on references', 'Online Training', 'If you want to give some, too.'],
];

/** How far people are, an activity each letter: complete, delinquent, overdue, warning, normal. */
export const NEW_HIRES: Readonly<Record<number, string>> = {
  118: 'CCCCCCCCCCDDDOONNWNNNNNNNN',
  119: 'NNNNN',
  120: 'CCCCCNNNN',
  148: 'CCCOOWNNN',
  149: 'CCCCNNN',
  150: 'CN',
  151: 'NN',
};

/**
 * Position ties each letter to LAST_WEEKS. For 133, CCCDOON means that the first three are done,
 * "Hand over your projects" is delinquent, the next two are overdue and "Return the company card"
 * is normal. Putting a new activity in the middle of that list therefore shifts what everybody
 * here has done. Whoever is added here needs a line in LAST_DAYS as well: publish finds the last
 * day only there and passes over people without one, even if they have activities from this table.
 */
export const LEAVERS: Readonly<Record<number, string>> = {
  133: 'CCCDOON',
  138: 'CNNWN',
};

/** Those who leave, and in how many days. */
export const LAST_DAYS: Readonly<Record<number, number>> = { 133: 3, 138: 12 };
