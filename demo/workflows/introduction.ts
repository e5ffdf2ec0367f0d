/*
 * Lets a manager read a newcomer's words, approve or change them or ask for others, then settles
 * the first day and whether the person leads a team. The first task keeps three attributes in a
 * fixed order: wish, words, approval. The text block shows number 2, and the comment block binds
 * all three by position, so a new attribute belongs at the end. The closing task shows the
 * checkbox read-only and declares no attributes of its own.
 */
import { attribute, frame, say, text, type Workflow } from './script';

/** Somebody new has written some words, and their manager looks them over. */
export const introduction: Workflow = {
  id: 54,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a054',
  name: 'Some words about somebody new',
  summary: 'Read them before everybody does.',
  tasks: [
    {
      id: 5401,
      name: 'The words',
      attributes: { wish: 'Your wish', intro: 'The words', approved: 'Approved' },
      blocks: [
        text(1, "{{attributes['2'].attribute_value}}"),
        {
          id: 2,
          template: 'editComment01',
          type: 'editcomment',
          askToReviseButtonText: 'Ask for other words',
          editCommentButtonText: 'Change them yourself',
          modalTitle: 'Some words about somebody new',
          modalButtonText: 'Send',
          modalChatText: 'Change as little as you can: people like to find their own words.',
          placeholderAskEditTextModal: 'What would you like to read?',
          inputValue: [
            { map: attribute(1), value: '' },
            { map: attribute(2), value: '' },
            { map: attribute(3), value: '' },
          ],
        },
      ],
      nav: frame({ title: 'Some words', next: 'Good as they are' }),
      // Only a request for other words can fail, which means that "approved" is exactly false;
      // true or a missing answer passes whatever the wish says. The search ignores case and looks
      // inside words, so "Make it FUNNIER, or just funny" is refused. The message belongs to the
      // wish.
      check: ({ approved, wish }) =>
        approved === false && /funny/i.test(String(wish))
          ? { wish: 'Nobody is funny on demand.' }
          : undefined,
    },
    {
      id: 5402,
      name: 'The first day',
      attributes: { day: 'First day', leads: 'Leads others' },
      blocks: [
        text(1, 'Two things more for the contract.'),
        {
          id: 2,
          template: 'field02',
          type: 'field',
          inputType: 'date',
          labelText: 'First day',
          inputValue: { map: attribute(1), value: '' },
        },
        {
          id: 3,
          template: 'checkUserAsManager01',
          type: 'checkBox',
          inputType: 'checkbox',
          labelText: 'Will lead a team',
          inputValue: { map: attribute(2), value: '' },
        },
      ],
      nav: frame({ title: 'The contract', back: 'Back' }),
    },
    {
      id: 5403,
      name: 'Thank you',
      blocks: [
        say(1, 'Thank you! All of it is with Emília now.'),
        {
          id: 2,
          template: 'checkUserAsManager01',
          type: 'checkBox',
          inputType: 'checkbox',
          labelText: 'Will lead a team',
          readOnly: true,
          inputValue: {},
        },
      ],
      nav: frame({ title: 'Thank you', next: 'Done', back: 'Back' }),
    },
  ],
};
