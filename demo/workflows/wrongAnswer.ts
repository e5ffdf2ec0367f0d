import { field, frame, say, type Workflow } from './script';

/** The virtual agent was wrong, and those who write its answers should know. */
export const wrongAnswer: Workflow = {
  id: 75,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a075',
  name: 'An answer that is wrong',
  summary: 'Tell those who wrote it.',
  tasks: [
    {
      id: 7501,
      name: 'What is wrong',
      attributes: { what: 'What is wrong' },
      blocks: [
        say(1, 'I was wrong? That happens.', 'What should I have said?'),
        field(2, 'The right answer', 1),
        { id: 3, template: 'SendReport01', type: 'sendReport' },
      ],
      nav: frame({ title: 'A wrong answer', next: 'Report it' }),
    },
    {
      id: 7502,
      name: 'Thank you',
      blocks: [say(1, 'Thank you.', 'I learn it this week.')],
      nav: frame({ title: 'A wrong answer', next: 'Done' }),
    },
  ],
};
