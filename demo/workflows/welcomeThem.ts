import { attribute, frame, say, text, type Workflow } from './script';

/** A manager writes to somebody who has just begun. */
export const welcomeThem: Workflow = {
  id: 82,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a082',
  name: 'Say hello to somebody new',
  summary: 'One message, and a better first day.',
  tasks: [
    {
      id: 8201,
      name: 'Hello',
      attributes: { greeted: 'Greeted' },
      blocks: [
        text(1, 'People remember who wrote to them on their first days.'),
        {
          id: 2,
          template: 'beginchat01',
          type: 'beginchat',
          buttonText: 'Write to them',
          modalTitle: 'Hello!',
          modalConversationText: 'Two sentences will do.',
          modalLabelText: 'Your message',
          inputValue: { map: attribute(1), value: 'true' },
        },
      ],
      nav: frame({ title: 'Say hello', next: '', skip: 'I have done it already' }),
    },
    {
      id: 8202,
      name: 'Thank you',
      blocks: [say(1, 'That was kind of you.')],
      nav: frame({ title: 'Say hello', next: 'Done' }),
    },
  ],
};
