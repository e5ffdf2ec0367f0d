import { frame, say, text, type Workflow } from './script';

/** A new colleague puts the own gear together, out of a bundle for the job role. */
export const gear: Workflow = {
  id: 91,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a091',
  name: 'Your gear',
  summary: 'Choose what you want to work with.',
  tasks: [
    {
      id: 9101,
      name: 'Where you work',
      blocks: [
        text(1, 'How do you like to work? You choose the details in a moment.'),
        { id: 2, template: 'bundleSelect02', type: 'bundleSelect' },
      ],
      nav: frame({ title: 'Your gear', next: '' }),
    },
    {
      id: 9102,
      name: 'What you work with',
      blocks: [{ id: 1, template: 'selectMyGear01', type: 'selectMyGear' }],
      nav: frame({ title: 'Your gear', back: 'Back' }),
    },
    {
      id: 9103,
      name: 'All of it',
      blocks: [
        text(1, 'This is what we order for you.'),
        { id: 2, template: 'cart01', type: 'cart' },
      ],
      nav: frame({ title: 'Your gear', next: 'Order it', back: 'Back', skip: 'I need nothing' }),
    },
    {
      id: 9104,
      name: 'On its way',
      blocks: [say(1, 'That was it!', 'What is on its way to you stands in "My Equipment".')],
      // There is no way back: it would order all of it once more.
      nav: frame({ title: 'Your gear', next: 'Done' }),
    },
  ],
};
