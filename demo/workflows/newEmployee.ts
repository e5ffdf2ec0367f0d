/*
 * Describes the run in which a manager enters a new colleague, as data with two small functions in
 * it. No task names a `next`, so the order of the list decides, and 7105 comes between 7102 and
 * 7103 whatever the ids suggest. What the first two tasks collect meets in the `work` of 7102,
 * which composes one employee record for the scratch and adds the answer `when`. The confirmation
 * in 7103 shows `when`, so it has to come later.
 */
import { isRecord, toText } from '../engine/records';
import { attribute, field, frame, say, text, type Workflow } from './script';

/** A manager announces somebody, who then has an account. */
export const newEmployee: Workflow = {
  id: 71,
  // The directory begins it by this name.
  eid: '1753db17-e36d-41ac-9185-8cc9981c7dc6',
  name: 'Somebody new',
  summary: 'Tell us who comes, and when.',
  // A last name alone is not enough: until there is a first one this gives undefined, and the card
  // names nobody.
  findPerson: ({ answers: { first, last } }) =>
    first ? `${toText(first)} ${toText(last)}` : undefined,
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
        {
          id: 5,
          template: 'checkUserAsManager01',
          type: 'checkBox',
          inputType: 'checkbox',
          labelText: 'Will lead a team',
          inputValue: {},
        },
      ],
      nav: frame({ title: 'Somebody new' }),
    },
    {
      id: 7102,
      name: 'Until the first day',
      attributes: { email: 'E-mail', phone: 'Telephone', day: 'First day' },
      blocks: [
        text(1, 'Until the first day we write to a private address.'),
        field(2, 'Private e-mail address', 1, {
          inputRequired: true,
          inputType: 'email',
          inputPattern: '\\S+@\\S+\\.\\S+',
        }),
        {
          id: 3,
          template: 'phoneNumber01',
          type: 'phoneNumber',
          labelText: 'Mobile number',
          inputValue: { map: attribute(2), value: '' },
        },
        field(4, 'First day', 3, { inputRequired: true, inputType: 'date' }),
      ],
      nav: frame({ title: 'Somebody new', back: 'Back' }),
      // What the workflow of a company hands over to the application.
      work: ({ id, answers, owner, backend_scratch: known }, { users, workflowRuns }) => {
        // On the left stand the attribute names of this task and the first one, on the right what
        // the employee record calls them.
        const {
          day: start_date,
          email,
          first: first_name,
          last: last_name,
          phone,
          title,
        } = answers;
        // A telephone counts only as a record with a number in it, otherwise the field stays
        // undefined. `location_id` is the last but one part of the manager's location, so the path
        // has to end in a slash: '/locations/4/' splits into '', 'locations', '4' and '', which
        // gives 4.
        const employee = {
          first_name,
          last_name,
          title: title ?? '',
          secondary_email: email,
          mobile_number_object: isRecord(phone) && phone.number ? phone : undefined,
          start_date,
          remote_worker: false,
          postal_code: '',
          location_id: Number(users.get(owner)?.location.split('/').at(-2)),
          manager_id: owner,
        };
        const date = new Date(String(start_date));
        // Month and day without the year, in English, since the sentence in 7103 shows this text
        // as it stands.
        const when = date.toLocaleDateString('en', { month: 'long', day: 'numeric' });
        // Spreading first carries over the earlier answers and whatever else the scratch holds
        // beside the new entry.
        workflowRuns.change(id, {
          answers: { ...answers, when },
          backend_scratch: { ...known, 'qvruser.qvruser': employee },
        });
      },
    },
    {
      id: 7105,
      name: 'Who helps',
      blocks: [
        text(1, 'Where will they work, and whom can they ask?'),
        {
          id: 2,
          template: 'selectDepartment01',
          type: 'selectDepartment',
          inputRequired: true,
          inputValue: {},
        },
        {
          id: 3,
          template: 'selectUserContactGroup01',
          type: 'selectUserContactGroup',
          hr_contact: true,
          it_contact: true,
        },
      ],
      nav: frame({ title: 'Somebody new', back: 'Back' }),
    },
    {
      id: 7103,
      name: 'All right?',
      attributes: { first: 'First name', last: 'Last name', when: 'First day' },
      blocks: [
        text(
          1,
          "{{attributes['1'].attribute_value}} {{attributes['2'].attribute_value}} begins on {{attributes['3'].attribute_value}}, in your team.",
        ),
        { id: 2, template: 'createNewUser01', type: 'createNewUser' },
      ],
      nav: frame({ title: 'All right?', next: 'Add to the team', back: 'Back' }),
    },
    {
      id: 7104,
      name: 'Thank you',
      attributes: { first: 'First name' },
      blocks: [
        say(1, 'Wonderful!', "Samir writes {{attributes['1'].attribute_value}}'s contract today."),
      ],
      nav: frame({ title: 'Somebody new', next: 'Done' }),
    },
  ],
};
