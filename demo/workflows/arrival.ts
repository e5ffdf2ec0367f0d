/*
 * Describes five tasks in which a mentor, a manager with a department, a job role and the contacts
 * for a new colleague are chosen. It is nearly all data: the order of the list is the order of the
 * tasks, and attribute numbers start again at 1 in each task, so attribute(1) means the mentor in
 * one and the manager in another. Only the second task works something out beforehand. The last
 * one shows the contacts again, read-only and without operations.
 */
import { attribute, frame, say, text, type Workflow } from './script';

/** Those who look after people settle who helps a new colleague, and with what. */
export const arrival: Workflow = {
  id: 61,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a061',
  name: 'Somebody arrives',
  summary: 'Who helps, where the desk stands, and what lies on it.',
  // A run may be about nobody yet; null becomes undefined for the lookup, and the result is then
  // undefined, too, if no user is found.
  findPerson: ({ requested_for: id }, users) => users.get(id ?? undefined)?.full_name,
  tasks: [
    {
      id: 6101,
      name: 'Who comes',
      attributes: { mentor: 'Mentor' },
      blocks: [
        { id: 1, template: 'previewProfile01', type: 'previewProfile' },
        text(2, 'Somebody should know the way to the kitchen.'),
        {
          id: 3,
          template: 'userSelect01',
          type: 'userSelect',
          target: 'mentor_id',
          inputRequired: true,
          inputValue: { map: attribute(1), value: '' },
        },
      ],
      nav: frame({ title: 'Who comes' }),
    },
    {
      id: 6102,
      name: 'Where',
      attributes: { manager: 'Manager' },
      blocks: [
        text(1, 'Where will the work be, and for whom?'),
        {
          id: 2,
          template: 'selectDepartment01',
          type: 'selectDepartment',
          existingUser: true,
          inputRequired: true,
        },
        {
          id: 3,
          template: 'userSelect01',
          type: 'userSelect',
          target: 'manager_id',
          inputRequired: true,
          inputValue: { map: attribute(1), value: '' },
        },
      ],
      nav: frame({ title: 'Where', back: 'Back' }),
      // Offers the present manager as the first choice, under the name of the attribute that the
      // user selection fills. The manager is stored as an address with a slash at its end, so the
      // id is the last part but one: ".../150/" splits into "...", "150" and "", and at(-2) takes
      // "150". An unknown user or one without a manager leaves it undefined.
      prepare: ({ requested_for: id }, { users }) => ({
        manager: users.get(id)?.manager?.split('/').at(-2),
      }),
    },
    {
      id: 6103,
      name: 'What',
      blocks: [
        text(1, 'The job role decides what lies on the desk on the first day.'),
        { id: 2, template: 'roleSelect01', type: 'roleSelect' },
      ],
      nav: frame({ title: 'What lies on the desk', back: 'Back' }),
    },
    {
      id: 6104,
      name: 'Who helps',
      blocks: [
        text(1, 'Whom can our new colleague ask?'),
        {
          id: 2,
          template: 'selectUserContactGroup01',
          type: 'selectUserContactGroup',
          hr_contact: true,
          it_contact: true,
          operations: true,
          label_operations: 'For keys and chairs',
        },
      ],
      nav: frame({ title: 'Who helps', back: 'Back' }),
    },
    {
      id: 6105,
      name: 'All set',
      blocks: [
        say(1, 'All set!', 'They will help from the first morning on:'),
        {
          id: 2,
          template: 'selectUserContactGroup01',
          type: 'selectUserContactGroup',
          readOnly: true,
          hr_contact: true,
          it_contact: true,
        },
      ],
      nav: frame({ title: 'All set', next: 'Done', back: 'Back' }),
    },
  ],
};
