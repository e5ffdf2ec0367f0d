import { frame, say, type Workflow } from './script';

/** The application for people's phones. */
export const mobileApp: Workflow = {
  id: 73,
  // The feed begins it by this name.
  eid: 'a564df66-939f-4b1a-98f0-0dfb234f407d',
  name: 'Aldermoor on your phone',
  summary: 'We send you where it is.',
  tasks: [
    {
      id: 7301,
      name: 'Your phone',
      blocks: [
        say(1, 'Which phone do you have?', 'I send a message to it that leads you on.'),
        { id: 2, template: 'sendDownloadAppSMS01', type: 'sendDownloadAppSMS' },
      ],
      nav: frame({ title: 'On your phone', next: 'Send it to me' }),
    },
    {
      id: 7302,
      name: 'On its way',
      blocks: [say(1, 'It is on its way.', 'See you there!')],
      nav: frame({ title: 'On your phone', next: 'Done', back: 'Back' }),
    },
  ],
};
