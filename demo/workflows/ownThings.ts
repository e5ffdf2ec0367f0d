import { frame, say, text, type Workflow } from './script';

/** Once a year people say what they still have, and use. */
export const ownThings: Workflow = {
  id: 92,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a092',
  name: 'What you have',
  summary: 'Is it all still there?',
  tasks: [
    {
      id: 9201,
      name: 'Devices',
      blocks: [
        text(1, 'Take the tick away from what you no longer have.'),
        {
          id: 'own',
          template: 'equipmentCheck01',
          type: 'equipmentcheck',
          buttonTextSubmit: 'Next',
        },
      ],
      nav: frame({ title: 'Your devices' }),
    },
    {
      id: 9202,
      name: 'Programs',
      blocks: [
        text(1, 'How often do you use these?'),
        { id: 2, template: 'softwareUtilization01', type: 'softwareUtilization' },
      ],
      nav: frame({ title: 'Your programs', back: 'Back' }),
    },
    {
      id: 9203,
      name: 'Thank you',
      blocks: [say(1, 'Thank you!', 'See you next year.')],
      nav: frame({ title: 'Thank you', next: 'Done' }),
    },
  ],
};
