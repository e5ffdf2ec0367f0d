/*
 * Greets a newcomer, compares their last name with the known one, lets them sign in, and then asks
 * for a nickname and about food. The welcome and the sign-in stand apart from the tasks, and
 * WorkflowBook does not store them as task rows. After the last task the way leads on to workflow
 * 42.
 */
import { field, frame, say, text, type Workflow } from './script';

/** A new colleague's first steps, which begin with an invitation by e-mail. */
export const firstDay: Workflow = {
  id: 41,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a041',
  name: 'Your first day',
  summary: 'A few things before you start.',
  welcome: {
    id: 4100,
    name: 'Welcome',
    attributes: { last_name: 'Last name', first_name: 'First name' },
    blocks: [
      say(
        1,
        "Hello {{attributes['2'].attribute_value}}, and welcome to Aldermoor!",
        'Tell me your last name, so that I know it is you.',
      ),
      field(2, 'Last name', 1, { inputRequired: true }),
    ],
    nav: frame({ title: 'Welcome', next: 'Begin' }),
    // Returns undefined for a match and otherwise the message to show. Case and outer spaces in
    // the input do not matter: " SMITH " matches "Smith".
    recognise: ({ last_name: given }, { last_name: known }) =>
      String(given).trim().toLowerCase() === known.toLowerCase()
        ? undefined
        : 'This is not the name that we have.',
  },
  signIn: {
    id: 4110,
    name: 'Welcome',
    blocks: [
      text(1, 'Good to see you! Sign in, and we begin.'),
      { id: 2, template: 'login01', type: 'login' },
    ],
    nav: frame({ title: 'Welcome', next: 'Begin' }),
  },
  tasks: [
    {
      id: 4101,
      name: 'What we call you',
      attributes: { nickname: 'What we call you' },
      blocks: [
        text(1, 'People here go by their first names, or by whatever they like better.'),
        field(2, 'What shall we call you?', 1, { inputRequired: true, charLimit: 30 }),
      ],
      nav: frame({ title: 'Your name' }),
      // Suggests the nickname on record, if there is one.
      prepare: ({ requested_for: id }, { users }) => ({ nickname: users.get(id)?.nickname }),
      work: ({ answers, requested_for: id }, { users }) => {
        // Changes the user's record itself, not just the run. Without a person to write to,
        // nothing happens.
        if (id) users.change(id, { nickname: String(answers.nickname) });
      },
    },
    {
      id: 4102,
      name: 'Lunch',
      attributes: { nickname: 'What we call you', food: 'Food' },
      blocks: [
        say(1, "Good to know, {{attributes['1'].attribute_value}}.", 'The kitchen asks, too:'),
        field(2, 'Is there anything that you do not eat?', 2, { placeholder: 'Nuts, fish ...' }),
      ],
      nav: frame({ title: 'Lunch', back: 'Back', skip: 'I eat everything' }),
    },
  ],
  leadsTo: 42,
};
