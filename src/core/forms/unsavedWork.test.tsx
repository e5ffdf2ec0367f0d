/*
 * Sends `beforeunload` to a window that `unsavedWork` guards and reads from the event whether the
 * browser would ask. The state goes from typing before the sign-in, through a form nobody visited,
 * to a draft outside of forms.
 */
import { expect, test } from 'vitest';
// A test needs the whole store.
import { createAppStore } from '#/app/createAppStore';
import { draftStore } from '#/chat/input/drafts';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { TestServer } from '#/testing/TestServer';
import { formActions } from './formActions';
import { formThunks } from './formCommands';
import { unsavedWork } from './unsavedWork';

test('the browser asks before a reload takes away what somebody has typed, and only then', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  const { dispatch } = store;
  unsavedWork.guard(store);
  // `dispatchEvent` gives false once a listener has prevented a cancelable event, hence the
  // negation.
  const isAsking = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }));
  const type = (text: string) => {
    // Focus and blur belong to it: a form that nobody has visited doesn't count as typed into.
    dispatch(formActions.focus('Letter', 'text'));
    dispatch(formActions.change('Letter', 'text', text));
    dispatch(formActions.blur('Letter', 'text'));
  };
  dispatch(formThunks.prepare({ form: 'Letter', initialValues: {} }));
  type('Dear all');
  expect(isAsking()).toBe(false);

  dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 7 }));
  expect(isAsking()).toBe(true);
  type('');
  // As a form that fills itself.
  dispatch(formActions.destroy('Letter'));
  // The change builds the form again and marks the field as changed, but without focus or blur.
  dispatch(formActions.change('Letter', 'kind', 'help'));
  expect(isAsking()).toBe(false);

  draftStore.change('7 12', () => ({ text: 'Hello' }));
  expect(isAsking()).toBe(true);
  draftStore.change('7 12', () => ({ text: '' }));
  expect(isAsking()).toBe(false);
});
