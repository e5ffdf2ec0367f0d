import { field, frame, say, text, type Workflow } from './script';

/** A manager announces somebody. */
export const newEmployee: Workflow = {
  id: 71,
  // The directory begins it by this name.
  eid: '1753db17-e36d-41ac-9185-8cc9981c7dc6',
  name: 'Somebody new',
  summary: 'Tell us who comes, and when.',
  tasks: [
    {
      id: 7101,
      name: 'Who comes',
      attributes: { first: 'First name', last: 'Last name', title: 'Job title' },
      blocks: [
        text(1, 'Who is it?'),
        field(2, 'First name', 1, { inputRequired: true }),
        field(3, 'Last name', 2, { inputRequired: true }),
        field(4, 'Job title', 3),
      ],
      nav: frame({ title: 'Somebody new' }),
    },
    {
      id: 7102,
      name: 'Thank you',
      attributes: { first: 'First name' },
      blocks: [
        say(1, 'Wonderful!', "Samir writes {{attributes['1'].attribute_value}}'s contract today."),
      ],
      nav: frame({ title: 'Somebody new', next: 'Done', back: 'Back' }),
    },
  ],
};
