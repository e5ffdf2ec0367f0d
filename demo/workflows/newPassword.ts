/*
 * Leads somebody from a code to a new password, in the order of the list, since no task has a
 * `next`. The logic sits in the third task: `check` objects to an obvious choice, and `work` moves
 * the password out of the run into the store of passwords. The other tasks are layout.
 */
import { omit } from 'es-toolkit/object';
import { attribute, frame, say, text, type Workflow } from './script';

/** For those who are signed in, and have forgotten how they got there. */
export const newPassword: Workflow = {
  id: 72,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a072',
  name: 'A new password',
  summary: 'A code first, then a new one.',
  tasks: [
    {
      id: 7201,
      name: 'Where the code goes',
      blocks: [
        text(1, 'We send you a code, so that we know it is you.'),
        { id: 2, template: 'resetPasswordMethod01', type: 'resetPasswordMethod' },
      ],
      nav: frame({ title: 'A new password', next: 'Send the code' }),
    },
    {
      id: 7202,
      name: 'The code',
      blocks: [
        text(1, 'It is on its way. It has eight digits.'),
        { id: 2, template: 'resetPasswordCode01', type: 'ResetPasswordCodeDefinition' },
      ],
      nav: frame({ title: 'The code', back: 'Back' }),
    },
    {
      id: 7203,
      name: 'The new password',
      attributes: { password: 'Password' },
      blocks: [
        {
          id: 1,
          template: 'changePassword01',
          type: 'changePassword',
          label: 'Your new password',
          inputRequired: true,
          inputValue: { map: attribute(1), value: '' },
        },
      ],
      nav: frame({ title: 'The new password' }),
      // Finds the name anywhere in the password and in any mix of capitals. Undefined means that
      // there is no objection.
      check: ({ password }) =>
        /aldermoor/i.test(String(password))
          ? { password: 'Everybody tries the name of the company first.' }
          : undefined,
      work: ({ id, answers, requested_for: userId }, { passwords, workflowRuns }) => {
        // A run may be about nobody; then no password is set, yet the answer is still taken out
        // below.
        if (userId) passwords.set(userId, String(answers.password));
        // The password is left out of the new answers, so that it does not stay with the run.
        workflowRuns.change(id, { answers: omit(answers, ['password']) });
      },
    },
    {
      id: 7204,
      name: 'Done',
      blocks: [
        say(1, 'Done!', 'Use it the next time you sign in. Tell it to nobody, not even to me.'),
      ],
      nav: frame({ title: 'A new password', next: 'Done' }),
    },
  ],
};
