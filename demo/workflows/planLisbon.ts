/*
 * Plans a stay in the workshop, with one fork in an otherwise straight list. The second task sends
 * long stays to 3104 and the others to 3103. Because 3104 stands right before 3103, it reaches the
 * same last page without a `next` of its own; moved behind it, it would need one.
 */
import { field, frame, say, text, type Workflow } from './script';

/** Three questions, and a fourth for whoever stays long. */
export const planLisbon: Workflow = {
  id: 31,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a031',
  name: 'A month in the workshop',
  summary: 'Three questions, then we book.',
  tasks: [
    {
      id: 3101,
      name: 'Your month',
      attributes: { month: 'Month', project: 'Project' },
      blocks: [
        say(
          1,
          'The workshop in Lisbon has a bench for you.',
          'When do you come, and what will you build?',
        ),
        field(2, 'Month', 1, { inputRequired: true, placeholder: 'October' }),
        field(3, 'What you will build', 2, { charLimit: 60 }),
      ],
      nav: frame({ title: 'Your month' }),
      // Refuses just the bare name of the month, in any capitals and with spaces around it: ' July
      // ' is turned down, 'October' passes.
      check: ({ month }) =>
        /^(july|august)$/i.test(String(month).trim())
          ? { month: 'The workshop is closed in July and August.' }
          : undefined,
    },
    {
      id: 3102,
      name: 'Where you stay',
      attributes: { nights: 'Nights' },
      blocks: [
        text(1, 'The flat above the workshop has two rooms and a view of the river.'),
        field(2, 'How many nights do you need it?', 1, { inputPattern: '[0-9]{1,2}' }),
      ],
      nav: frame({ title: 'Where you stay', back: 'Back', skip: 'I have a place' }),
      // 21 nights lead to the plants, 20 do not. A missing answer becomes NaN and an empty one 0;
      // neither is above 20, so both go to 3103.
      next: ({ nights }) => (Number(nights) > 20 ? 3104 : 3103),
    },
    {
      id: 3104,
      name: 'Your plants',
      attributes: { plants: 'Plants' },
      blocks: [
        text(1, 'That is long for whatever grows at home.'),
        field(2, 'Who waters your plants?', 1, { placeholder: 'We can ask around, too' }),
      ],
      nav: frame({ title: 'Your plants', back: 'Back' }),
    },
    {
      id: 3103,
      name: 'All booked',
      attributes: { month: 'Month' },
      blocks: [say(1, 'Thank you!', "Beatriz expects you in {{attributes['1'].attribute_value}}.")],
      nav: frame({ title: 'All booked', next: 'Done', back: 'Back' }),
    },
  ],
};
