import { attribute, frame, text, type Workflow } from './script';

/** How people talk here, and a first word to the manager. */
export const firstWeek: Workflow = {
  id: 81,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a081',
  name: 'Your first week',
  summary: 'Whom to ask, and what for.',
  tasks: [
    {
      id: 8101,
      name: 'Ask away',
      blocks: [
        text(1, 'Most questions of a first week have an answer already. It goes like this:'),
        {
          id: 2,
          template: 'conversation01',
          type: 'conversation',
          users: [
            {
              id: 'new',
              first_name: 'Somebody',
              last_name: 'new',
              nickname: 'Somebody',
              imageUrl: '/images/avatars/system_avatar_01.svg',
            },
            { id: 'agent', first_name: 'Tellwyn', last_name: '', nickname: '', isTellwyn: true },
          ],
          messages: [
            { user_id: 'new', type: 'message', text: 'Where do the pencils live?' },
            {
              user_id: 'agent',
              type: 'message',
              text: 'On the **studio floor**, in the second drawer from the top.',
            },
            { user_id: 'agent', type: 'message', text: 'The good ones are in the first.' },
            { user_id: 'new', type: 'system', text: 'Three minutes later' },
            { user_id: 'new', type: 'message', text: 'Found them!' },
          ],
        },
        text(3, 'Tellwyn is the first in the menu, wherever you are:'),
        {
          id: 4,
          template: 'image01',
          type: 'image',
          image_web: 'EXISTING_EMPLOYEE_WF.GET_HELP',
        },
      ],
      nav: frame({ title: 'Your first week' }),
    },
    {
      id: 8102,
      name: 'A first word',
      attributes: { greeted: 'Greeted' },
      blocks: [
        text(1, 'Some things only your manager knows. Do you want to ask something now?'),
        {
          id: 2,
          template: 'beginchat01',
          type: 'beginchat',
          buttonText: 'Write to your manager',
          modalTitle: 'A first word',
          modalConversationText: 'No question is too small in a first week.',
          modalLabelText: 'Your message',
          placeholderModalText: 'Hello, I wonder ...',
          inputValue: { map: attribute(1), value: 'false' },
        },
      ],
      nav: frame({ title: 'A first word', next: 'Not now', back: 'Back' }),
    },
  ],
};
