import { frame, say, text, type Workflow } from './script';

/** For those who want a whole bundle, and no questions. */
export const quickDesk: Workflow = {
  id: 93,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a093',
  name: 'A whole desk at once',
  summary: 'All of a bundle, with the laptop of your choice.',
  tasks: [
    {
      id: 9301,
      name: 'Which one',
      blocks: [{ id: 1, template: 'bundleSelect01', type: 'bundleSelect' }],
      nav: frame({ title: 'Which desk?', next: '' }),
    },
    {
      id: 9302,
      name: 'The laptop',
      blocks: [{ id: 1, template: 'productConfiguration01', type: 'productConfiguration' }],
      nav: frame({ title: 'Your laptop', back: 'Back' }),
    },
    {
      id: 9303,
      name: 'The programs',
      blocks: [
        text(1, 'These are on it.'),
        { id: 2, template: 'softwareSelect01', type: 'softwareSelect' },
        { id: 3, template: 'addtocartbutton01', type: 'button', text: 'Put it into my cart' },
      ],
      nav: frame({ title: 'Your programs', next: '', back: 'Back' }),
    },
    {
      id: 9304,
      name: 'Order',
      blocks: [
        text(1, 'Shall we order it?'),
        { id: 2, template: 'submitcartbutton01', type: 'button', text: 'Order it' },
      ],
      nav: frame({ title: 'Order', next: '', back: 'Back' }),
    },
    {
      id: 9305,
      name: 'On its way',
      blocks: [say(1, 'It is on its way.')],
      nav: frame({ title: 'Order', next: 'Done' }),
    },
  ],
};
