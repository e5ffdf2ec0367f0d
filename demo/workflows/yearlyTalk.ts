/*
 * Leads one run through two people: the assignee writes what went well, then the owner reads it
 * and adds a wish. Both tasks declare praise, and answers are kept by name, so the second page can
 * quote the first.
 */
import { field, frame, say, text, type Workflow } from './script';

/** The manager prepares it, then it is the other person's turn. */
export const yearlyTalk: Workflow = {
  id: 32,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a032',
  name: 'The yearly talk',
  summary: 'One of you prepares it, the other adds to it.',
  tasks: [
    {
      id: 3201,
      name: 'What went well',
      attributes: { praise: 'What went well' },
      blocks: [
        say(1, 'Begin with what went well.'),
        field(2, 'What went well', 1, { inputRequired: true }),
      ],
      nav: frame({ title: 'The yearly talk', next: 'Hand it over' }),
    },
    {
      id: 3202,
      name: 'Your wishes',
      attributes: { praise: 'What went well', wish: 'Your wish' },
      blocks: [
        text(1, "What went well: {{attributes['1'].attribute_value}}"),
        field(2, 'What do you wish for next year?', 2),
      ],
      nav: frame({ title: 'The yearly talk', next: 'Done' }),
      // Asked when the task is entered: in run 5002 the turn passes from manager to employee.
      assign: ({ owner }) => owner,
    },
  ],
};
