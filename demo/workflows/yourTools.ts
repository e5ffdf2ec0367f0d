import { attribute, frame, say, text, type Workflow } from './script';

/** What somebody works with, and how the others know them. */
export const yourTools: Workflow = {
  id: 62,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a062',
  name: 'Your tools and your face',
  summary: 'Two devices, one language, and a picture.',
  tasks: [
    {
      id: 6201,
      name: 'Your devices',
      attributes: { computer: 'Computer', phone: 'Phone', language: 'Language' },
      blocks: [
        say(1, 'What do you like to work with?'),
        {
          id: 2,
          template: 'SelectOSType01',
          type: 'selectTypeOS',
          label: 'Your computer',
          inputRequired: true,
          inputValue: { map: attribute(1), value: '' },
        },
        {
          id: 3,
          template: 'SelectMobileType01',
          type: 'selectTypeOS',
          label: 'Your phone',
          inputValue: { map: attribute(2), value: '' },
        },
        {
          id: 4,
          template: 'SelectLanguage01',
          type: 'SelectLanguage',
          labelText: 'The language of your programs',
          placeholder: 'Choose one',
          inputRequired: true,
          inputValue: { map: attribute(3), value: '' },
        },
      ],
      nav: frame({ title: 'Your tools' }),
      prepare: ({ requested_for: id }, { users }) => ({ computer: users.get(id)?.computer_type }),
    },
    {
      id: 6202,
      name: 'Your face',
      blocks: [
        text(1, 'People find each other faster when they know whom to look for.'),
        {
          id: 2,
          template: 'imageSelect01',
          type: 'imageSelect',
          buttonText: 'Choose a picture',
          modalText: 'Your picture',
          modalButtonText: 'Take this one',
          image: { mHeight: 300, mWidth: 300, onSubmit: 'setNext', type: 'PROFILE' },
        },
      ],
      nav: frame({ title: 'Your face', next: 'Keep it', back: 'Back' }),
    },
    {
      id: 6203,
      name: 'Thank you',
      blocks: [say(1, 'Nice to see you!')],
      nav: frame({ title: 'Thank you', next: 'Done', back: 'Back' }),
    },
  ],
};
