/*
 * Asks for a mobile number and writes it back to the person the run is about. `prepare` fills the
 * field with the number on record, and `work` puts the entered one in its place. Both read the
 * numbers through `readPhones`, which deals with people who have none.
 */
import type { Fields } from '../engine/records';
import type { User } from '../people/users';
import { attribute, frame, say, text, type Workflow } from './script';

/** For the day on which the mail server rests. */
export const reachMe: Workflow = {
  id: 74,
  // The feed begins it by this name.
  eid: '70e9d819-e0ac-404a-94f8-788091468d36',
  name: 'How we reach you',
  summary: 'Your number, and when it may ring.',
  tasks: [
    {
      id: 7401,
      name: 'Your number',
      attributes: { phone: 'Telephone', time: 'Time' },
      blocks: [
        text(1, 'Now and then we have to reach everybody at once. Is this still your number?'),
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
          template: 'radio_1',
          type: 'radio',
          labelText: 'When may it ring?',
          inputRequired: true,
          inputValue: { map: attribute(2) },
          options: [
            { id: 'work', label: 'While I work', checked: false },
            { id: 'always', label: 'Whenever it matters', checked: false },
          ],
        },
      ],
      nav: frame({ title: 'How we reach you' }),
      prepare: ({ requested_for: id }, { users }) => ({
        phone: readPhones(users.get(id)).mobile,
      }),
      work: ({ answers, requested_for: id }, { users }) => {
        const known = users.get(id);
        // `requested_for` may be null or lead to nobody; then there is no user to change.
        if (!known) return;
        // The whole set is written back, so the other numbers are spread first and stay beside the
        // new mobile one.
        const phone_numbers = { ...readPhones(known), mobile: answers.phone };
        users.change(known.id, { phone_numbers });
      },
    },
    {
      id: 7402,
      name: 'Thank you',
      blocks: [say(1, 'Thank you!', 'We use it sparingly.')],
      nav: frame({ title: 'How we reach you', next: 'Done', back: 'Back' }),
    },
  ],
};

function readPhones(user: User | undefined): Fields {
  // No user and no numbers both give an empty object, from which `mobile` reads as undefined and a
  // spread adds nothing.
  return (user?.phone_numbers ?? {}) as Fields;
}
