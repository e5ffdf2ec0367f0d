/*
 * Asks where somebody will work and which desk and lamp they want, then shows the place once more.
 * The first and the last task declare the same two attributes in the same order, because the
 * address block binds them by position: number 1 is the place, number 2 says whether the work is
 * remote. Whoever changes one of the two tasks has to change the other.
 */
import { attribute, frame, say, text, type Workflow } from './script';

/** Somebody moves within the company. */
export const newDesk: Workflow = {
  id: 52,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a052',
  name: 'A new desk',
  summary: 'Where you work from now on, and at what.',
  tasks: [
    {
      id: 5201,
      name: 'Where',
      attributes: { place: 'Place', remote: 'Remote' },
      blocks: [
        say(1, 'Where shall your desk stand?', 'Matti looks for a free place near a window.'),
        {
          id: 2,
          template: 'workAddress01',
          type: 'workAddress',
          inputRequired: true,
          inputValue: [
            { map: attribute(1), value: '' },
            { map: attribute(2), value: '' },
          ],
        },
      ],
      nav: frame({ title: 'A new desk' }),
      // Begins with the present place, so that somebody who stays there need not choose again. The
      // location is an address that ends with a slash: ".../7/" gives "7" as its last part but
      // one. An unknown user gives undefined, but a known one must have a location, as split is
      // called on it without a check. "Remote" gets no value here.
      prepare: ({ requested_for: id }, { users }) => ({
        place: users.get(id)?.location.split('/').at(-2),
      }),
    },
    {
      id: 5202,
      name: 'Which desk',
      attributes: { desk: 'Desk', lamp: 'Lamp' },
      blocks: [
        text(1, 'We build our own desks. Which one do you like best?'),
        {
          id: 2,
          template: 'radio02',
          type: 'radio',
          labelText: 'Your desk',
          inputRequired: true,
          inputValue: { map: attribute(1) },
          options: [
            { id: 'sitting', label: 'For sitting', checked: true },
            { id: 'standing', label: 'For standing', checked: false },
            { id: 'both', label: 'For both, with a crank', checked: false },
          ],
        },
        {
          id: 3,
          template: 'radio_1',
          type: 'radio',
          labelText: 'A lamp, too?',
          inputValue: { map: attribute(2) },
          options: [
            { id: 'true', label: 'Yes, please', checked: false },
            { id: 'false', label: 'No, I have one', checked: false },
          ],
        },
      ],
      nav: frame({ title: 'Your desk', back: 'Back' }),
    },
    {
      id: 5203,
      name: 'Thank you',
      attributes: { place: 'Place', remote: 'Remote' },
      blocks: [
        say(1, 'Thank you!', 'João carries it there within two weeks.'),
        {
          id: 2,
          template: 'workAddress01',
          type: 'workAddress',
          readOnly: true,
          inputValue: [
            { map: attribute(1), value: '' },
            { map: attribute(2), value: '' },
          ],
        },
      ],
      nav: frame({ title: 'Thank you', next: 'Done', back: 'Back' }),
    },
  ],
};
