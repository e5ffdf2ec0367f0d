import { attribute, field, frame, say, text, type Workflow } from './script';

/** Whoever answers the same question again and again hands it to the virtual agent. */
export const goodQuestion: Workflow = {
  id: 63,
  eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a063',
  name: 'A question that comes back',
  summary: 'Tell where it belongs, and somebody writes an answer.',
  tasks: [
    {
      id: 6301,
      name: 'The question',
      attributes: { question: 'Question', category: 'Category' },
      blocks: [
        say(1, 'What do people keep asking?'),
        field(2, 'The question', 1, { inputRequired: true, charLimit: 120 }),
        {
          id: 3,
          template: 'SelectDepartmentCategory01',
          type: 'selectDepartmentCategory',
          labelText: 'What it is about',
          inputRequired: true,
          inputValue: { map: attribute(2), value: '' },
        },
      ],
      nav: frame({ title: 'The question' }),
    },
    {
      id: 6302,
      name: 'Who answers',
      attributes: { team: 'Team' },
      blocks: [
        text(1, 'Who knows the answer by heart?'),
        {
          id: 2,
          template: 'SelectServiceTeam01',
          type: 'selectServiceTeam',
          labelText: 'The team',
          inputRequired: true,
          inputValue: { map: attribute(1), value: '' },
        },
      ],
      nav: frame({ title: 'Who answers', next: 'Hand it over', back: 'Back' }),
    },
  ],
};
