/*
 * Asks for a new name, then what becomes of the business cards, and ends with the new mail
 * address. The first task does the work: its check refuses a name with digits, and its work step
 * builds the address and puts it among the answers of the run. The last task reads it from there,
 * so the name "email" has to be the same in both places. The user's own record is read here but
 * not changed.
 */
import { attribute, field, frame, say, text, type Workflow } from './script';

/** After a wedding, or for any other reason. */
export const changeOfName: Workflow = {
  id: 51,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a051',
  name: 'A change of name',
  summary: 'Tell us once, and we change it everywhere.',
  tasks: [
    {
      id: 5101,
      name: 'Your new name',
      attributes: { which: 'Which name', name: 'New name', official: 'Papers' },
      blocks: [
        say(1, 'A new name? How nice!', 'Tell me once, and I see to the rest.'),
        {
          id: 2,
          template: 'radio_1',
          type: 'radio',
          labelText: 'Which name changes?',
          inputRequired: true,
          inputValue: { map: attribute(1) },
          options: [
            { id: 'first', label: 'My first name', checked: false },
            { id: 'last', label: 'My last name', checked: false },
          ],
        },
        field(3, 'The new name', 2, { inputRequired: true, charLimit: 40 }),
        {
          id: 4,
          template: 'checkbox01',
          type: 'checkBox',
          inputType: 'checkbox',
          labelText: 'My passport or identity card has it already',
          inputValue: { map: attribute(3), value: '' },
        },
      ],
      nav: frame({ title: 'Your new name' }),
      // Errors are keyed by the attribute they belong to, and undefined means that all is well.
      // One digit anywhere is enough: "Ann3" is refused.
      check: ({ name }) =>
        /\d/.test(String(name)) ? { name: 'A name has no digits.' } : undefined,
      // The user supplies the half of the name that stays as it was.
      work: ({ id, answers, requested_for: about }, { users, workflowRuns }) => {
        const user = users.get(about);
        const name = String(answers.name);
        // Anything other than "first" counts as a change of the last name. The first name stays in
        // front either way, since the address is built in this order.
        const names =
          answers.which === 'first' ? [name, user?.last_name] : [user?.first_name, name];
        const email = `${toMailName(names.join('.'))}@aldermoor.example`;
        // The earlier answers are spread in, so that the address joins them and does not take
        // their place.
        workflowRuns.change(id, { answers: { ...answers, email } });
      },
    },
    {
      id: 5102,
      name: 'Business cards',
      attributes: { cards: 'Business cards', word: 'A word to colleagues' },
      blocks: [
        text(1, 'Your name stands on 200 business cards. What shall we do with them?'),
        {
          id: 2,
          template: 'radio03',
          type: 'radio03',
          inputRequired: true,
          inputValue: { map: attribute(1) },
          options: [
            {
              name: 'keep',
              title: 'Use them up',
              subTitle: 'New ones when they are gone',
              description: 'Most people do that, and the forest thanks them.',
              checked: true,
            },
            {
              name: 'print',
              title: 'Print new ones now',
              subTitle: 'On your desk within a week',
              description: 'The old ones become notepaper for the workshop.',
              checked: false,
            },
          ],
        },
        {
          id: 3,
          template: 'textarea_1',
          type: 'textarea',
          labelText: 'A word to your colleagues',
          placeholder: 'Stands in the next newsletter',
          charLimit: 200,
          minCharacters: 15,
          rows: 4,
          inputValue: { map: attribute(2), value: '' },
        },
      ],
      nav: frame({ title: 'Business cards', back: 'Back', skip: 'Decide later' }),
    },
    {
      id: 5103,
      name: 'Your new address',
      attributes: { name: 'New name', email: 'New address' },
      blocks: [
        say(
          1,
          "It is {{attributes['1'].attribute_value}} from tomorrow on.",
          'Mail to your old address keeps reaching you for a year.',
        ),
        {
          id: 2,
          template: 'copyField01',
          type: 'field',
          inputType: 'text',
          labelText: 'Your new address',
          inputValue: { map: attribute(2), value: '' },
        },
      ],
      nav: frame({ title: 'Your new address', next: 'Done', back: 'Back' }),
    },
  ],
};

/**
 * Decomposing comes first: it splits "é" into "e" and an accent, and the last step then drops only
 * the accent. Lower case has to come before that step as well, or capitals would vanish. The dot
 * between the names survives, while spaces and hyphens go: "José.Da-Silva" becomes "jose.dasilva".
 */
function toMailName(name: string): string {
  return name
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^a-z.]/g, '');
}
