/*
 * Plays a session that ends and the one after it with two whole stores, which share the map in
 * `interruptedForms` and the page's history. The first store types and hands its state to `keep`;
 * the second signs in, prepares the form of the same name and shows in its values whether the text
 * came back. The last test stays in a single store and looks at the subject alone.
 */
import { expect, test } from 'vitest';
// A test needs the whole store.
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { appHistory } from '#/core/routes/appHistory';
import { TestServer } from '#/testing/TestServer';
import { formActions } from './formActions';
import { formThunks } from './formCommands';
import { interruptedForms } from './interruptedForms';

const ANNA = 7;
const BEN = 8;
const LETTER = { kind: 'help' };

test.each([
  ['the same person at the same place', ANNA, '/letter', LETTER, 1, 'The lift hums'],
  ['somebody else', BEN, '/letter', LETTER, 1, undefined],
  ['another place', ANNA, '/letter/2', LETTER, undefined, undefined],
  ['another place, but about the same', ANNA, '/letter/2', LETTER, 1, 'The lift hums'],
  ['a form that begins with something else', ANNA, '/letter', { kind: 'bug' }, 1, undefined],
  ['a form about something else', ANNA, '/letter', LETTER, 2, undefined],
])('what was typed when a session ended, for %s', (...row) => {
  const [, userID, path, initialValues, subject, text] = row;
  const open = (id: number) => {
    const store = createAppStore({ APIcall: new TestServer() });
    store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id }));
    return store;
  };
  const before = open(ANNA);
  appHistory.replace('/letter');
  // `subject && 1` makes the first form about 1 wherever the row has a subject, so the row with 2
  // compares 2 with 1, and a row without one stays without.
  before.dispatch(
    formThunks.prepare({ form: 'Letter', subject: subject && 1, initialValues: LETTER }),
  );
  before.dispatch(formActions.change('Letter', 'text', 'The lift hums'));
  // Typed into a field for numbers, "1-2" is none.
  before.dispatch(formActions.change('Letter', 'kind', NaN));
  interruptedForms.keep(before.getState());

  const after = open(userID);
  appHistory.replace(path);
  // The destroy makes `prepare` start without a record. The second reading finds nothing, as
  // `take` deletes what it gives back.
  const readText = () => {
    after.dispatch(formActions.destroy('Letter'));
    after.dispatch(formThunks.prepare({ form: 'Letter', subject, initialValues }));
    const values = after.getState().form['Letter']?.values;
    // The kept values hold NaN as the kind, and that must not come back with the text.
    expect(values?.['kind']).toBe(initialValues.kind);
    return values?.['text'];
  };
  expect([readText(), readText()]).toEqual([text, undefined]);
  // The rows share one history, so the path goes back.
  appHistory.replace('/');
});

test('a form that goes from a record to a new one is no longer about the record', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  // `form/initialize` keeps the old subject when it gets undefined, so passing that on alone would
  // leave 1 here.
  for (const subject of [1, undefined]) {
    store.dispatch(formThunks.prepare({ form: 'Letter', subject, initialValues: LETTER }));
    expect(store.getState().form.Letter?.subject).toBe(subject);
  }
});
