import { attribute, frame, say, text, type Workflow } from './script';

/** What somebody new settles before the first day at work. */
export const beforeYouStart: Workflow = {
  id: 53,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a053',
  name: 'Before your first day at work',
  summary: 'When you come, and how we reach you until then.',
  tasks: [
    {
      id: 5301,
      name: 'Your first day',
      attributes: { day: 'First day' },
      blocks: [
        say(1, 'We look forward to you!', 'Does this day still suit you?'),
        {
          id: 2,
          template: 'field03',
          type: 'field',
          inputType: 'date',
          labelText: 'Your first day',
          inputValue: { map: attribute(1), value: '' },
        },
      ],
      nav: frame({ title: 'Your first day' }),
    },
    {
      id: 5302,
      name: 'How we reach you',
      attributes: { phone: 'Telephone', intro: 'About you' },
      blocks: [
        text(1, 'Until you have a desk here, we need another way to reach you.'),
        {
          id: 2,
          template: 'phoneNumber01',
          type: 'phoneNumber',
          labelText: 'Your telephone number',
          inputRequired: true,
          inputValue: { map: attribute(1), value: '' },
        },
        {
          id: 3,
          template: 'socialMedia01',
          type: 'socialMedia',
          labelText: 'Where else one finds you',
          mediaType: 'social',
          defaultNetwork: 'linkedin',
          disabledOptions: 'twitter, pinterest',
        },
        {
          id: 4,
          template: 'textarea_1',
          type: 'textarea',
          labelText: 'Some words about you',
          placeholder: 'Your new colleagues read them on your first day',
          charLimit: 300,
          rows: 4,
          inputValue: { map: attribute(2), value: '' },
        },
      ],
      nav: frame({ title: 'How we reach you', back: 'Back', skip: 'Later' }),
    },
  ],
};
