/*
 * Puts together three conversations in which somebody teaches the agent an answer, changes one or
 * writes a new one. The run's answers and a record in its backend scratch share a set of keys, and
 * a step's `work` settles which side wins: `handOver` copies answers into the record, `takeOver`
 * copies the record back. `chooseQuestion` does the second but saves the fresh choice. Small
 * functions build the tasks that recur under different ids. A task without `next` falls through to
 * its neighbour in the list, so branches stand one after another and jump by id.
 */
import { pick } from 'es-toolkit/object';
import type { WorkflowBlock } from '#/workflow/records';
import { isRecord, type Fields } from '../engine/records';
import { attribute, field, frame, say, text, type Task, type Workflow } from './script';

/** What the steps share: their answers are the keys under which the application keeps a question in the making. */
const SHARED = {
  faq_question: 'Question',
  faq_selected: 'Answer',
  faq_name_selected: 'Its name',
  case_trigger: 'Known answer',
  phrases_faq: 'Other words for it',
  category_faq: 'Category',
  faq_desc: 'Description',
  faq_response: 'Answers',
  selected_template: 'Template',
  new_entity: 'New word',
  synonym: 'Synonyms',
} as const;

type Shared = keyof typeof SHARED;

const KEYS = Object.keys(SHARED) as Shared[];
/**
 * One flat key with a dot in its name, not a path into nested objects.
 */
const SCRATCH = 'scratch.temp_data';

/**
 * `pick` follows the order of the names given, and `attribute(n)` counts in that order.
 * `label('phrases_faq', 'category_faq')` makes the category number 2, so whoever reorders the
 * names has to renumber the blocks.
 */
const label = (...names: readonly Shared[]) => pick(SHARED, names);

/** After a step in which somebody has written, the application finds it in the record. */
const handOver: Task['work'] = ({ answers, backend_scratch: known, id }, { workflowRuns }) => {
  // Answers are spread last and win over the record. `pick` leaves out names that have no answer
  // yet, so what the record knows about those stays.
  const record = { ...readScratch(known), ...pick(answers, KEYS) };
  workflowRuns.change(id, { backend_scratch: { ...known, [SCRATCH]: record } });
};

/** After a step in which the application has opened a question, the next ones begin with what it found. */
const takeOver: Task['work'] = ({ answers, backend_scratch: known, id }, { workflowRuns }) => {
  // Answers outside the shared keys, such as `match`, would be lost if they weren't set aside
  // here. The cast lets `includes` take any string.
  const others = Object.entries(answers).filter(([name]) => !(KEYS as string[]).includes(name));
  const found = pick(readScratch(known), KEYS);
  // Shared answers are replaced as a whole, not merged: one that the record lacks disappears. With
  // answers { match: 'match', faq_desc: 'old' } and a record { faq_question: 'Q' }, `match` and
  // `faq_question` remain.
  workflowRuns.change(id, { answers: { ...Object.fromEntries(others), ...found } });
};

/** The record decides what is left of earlier steps, and learns what was chosen. */
const chooseQuestion: Task['work'] = (run, world) => {
  // Taken out before `takeOver`, which would put the record's older choice in its place, or none.
  const { faq_selected } = run.answers;
  const { workflowRuns } = world;
  takeOver(run, world);
  // Read again, because the spread below has to start from the answers that `takeOver` has just
  // stored.
  const { answers, backend_scratch: known } = workflowRuns.find(run.id, run.owner);
  // The choice goes to both sides, so a later `takeOver` finds it in the record, too. An undefined
  // choice is written as well and covers an earlier one.
  workflowRuns.change(run.id, {
    answers: { ...answers, faq_selected },
    backend_scratch: { ...known, [SCRATCH]: { ...readScratch(known), faq_selected } },
  });
};

/**
 * Anything but a record under the key counts as empty, so callers can spread and pick before the
 * first step has stored something.
 */
function readScratch(scratch: Readonly<Fields>): Fields {
  return isRecord(scratch[SCRATCH]) ? scratch[SCRATCH] : {};
}

/** The types of blocks that have several templates, or another name than theirs. */
const TYPES: Readonly<Record<string, string>> = {
  AddEntitySynonymValue01: 'addEntitySynonymValue',
  AddEntityValue01: 'addEntityValue',
  BuildAndSearchFAQTeachTellwyn01: 'teachTellwyn',
  SelectDepartmentCategory01: 'selectDepartmentCategory',
  addResponseTextArea01: 'addResponseText',
  descriptionfaq01: 'textarea',
  matchfaqfromarchetypeentity01: 'selectFaqByArchetype',
  searchFAQArchetype01: 'searchFaqArchetype',
  selectFAQ01: 'selectFaqByArchetype',
};

/** A block that keeps its answer in the attribute with that number. */
const block = (id: number, template: string, number: number, more: Fields = {}): WorkflowBlock => ({
  id,
  template,
  type: TYPES[template] ?? template.replace(/0\d$/, ''),
  inputValue: { map: attribute(number), value: '' },
  ...more,
});

/**
 * Unlike those from `block`, it maps to no attribute. What it brings comes through the scratch
 * record, which is why 10103 and 10311 run `takeOver`.
 */
const open = (id: number, more: Fields = {}): WorkflowBlock => ({
  id,
  template: 'BuildEditFaq01',
  type: 'buildEditFaq',
  ...more,
});

/**
 * `more` tells the variants apart: `updateFAQ` where an existing answer is changed, `fromEntity`
 * on the way through a template, nothing extra for a plain new question.
 */
const save = (id: number, more: Fields): WorkflowBlock => ({
  id,
  template: 'createNewFaq01',
  type: 'createNewFaq',
  ...more,
});

const category = (id: number, number: number) =>
  block(id, 'SelectDepartmentCategory01', number, {
    labelText: 'Category',
    inputRequired: true,
  });

/**
 * Skipped is the default: no answer, a bare string or a record without `skip: 'noskip'` all count
 * as such.
 */
const isSkipped = (value: unknown) => !isRecord(value) || value.skip !== 'noskip';

/** All answers to a question that the agent knows already. */
const editAnswers = (id: number, back: string): Task => ({
  id,
  name: 'Its answers',
  attributes: label('faq_response'),
  blocks: [
    text(1, 'This is what I say, and to whom.'),
    block(2, 'addResponses01', 1, {
      addFromMessage: true,
      addNewWithModal: true,
      buttonAddResponseText: 'Add an answer',
      isEditable: true,
      nonEmptyLineRequired: true,
      showAddResponse: true,
    }),
  ],
  nav: frame({ title: 'The answers', back }),
  work: handOver,
});

const writeAnswer = (id: number): Task => ({
  id,
  name: 'An answer',
  attributes: label('faq_response'),
  blocks: [
    text(1, 'What shall I say?'),
    block(2, 'addResponseTextArea01', 1, {
      charLimit: 1000,
      checkMessage: true,
      inputRequired: true,
      nonEmptyLineRequired: true,
      rows: 4,
    }),
  ],
  nav: frame({ title: 'An answer', back: 'Back' }),
  work: handOver,
});

const lookOver = (id: number, writing: number): Task => ({
  id,
  name: 'All answers',
  attributes: label('faq_response'),
  blocks: [
    text(1, 'Does everybody need the same answer? People in another office may need their own.'),
    block(2, 'addResponses01', 1, { buttonAddResponseText: 'Add an answer for others' }),
  ],
  nav: frame({ title: 'All answers', back: 'Back' }),
  work: handOver,
  next: ({ faq_response: lines }) => {
    const [first] = isRecord(lines) ? Object.values(lines) : [];
    // Just the first entry is asked. In 10106 an entry with `addNewResponses: 'truly'` leads back
    // to 10105 for one more answer; otherwise undefined lets the list go on to 10107.
    return isRecord(first) && first.addNewResponses === 'truly' ? writing : undefined;
  },
});

/** How people ask, and where it belongs. */
const describeQuestion = (id: number): Task => ({
  id,
  name: 'The question',
  attributes: label('faq_question', 'phrases_faq', 'category_faq', 'faq_desc'),
  blocks: [
    field(1, 'The question', 1, { inputRequired: true, placeholder: 'As most people ask it' }),
    block(2, 'addEntries01', 2, {
      buttonAddEntryText: 'Add a phrase',
      placeholder: 'Other words for it',
    }),
    category(3, 3),
    block(4, 'descriptionfaq01', 4, {
      charLimit: 200,
      labelText: 'A note for those who look after the answers',
    }),
  ],
  nav: frame({ title: 'The question', back: 'Back' }),
  work: handOver,
});

const thanks = (id: number): Task => ({
  id,
  name: 'Thank you',
  blocks: [say(1, 'Thank you!', 'Whoever asks me from now on hears this.')],
  nav: frame({ title: 'Learned', next: 'Done' }),
});

/**
 * It has no `next` of its own. Where the neighbour in the list belongs to another branch, as after
 * 10107, the caller spreads the task and adds one; 10204 and 10308 stand right before the thanks
 * and need none.
 */
const confirm = (id: number, words: string, more: Fields): Task => ({
  id,
  name: 'All right?',
  blocks: [say(1, words), save(2, more)],
  nav: frame({ title: 'All right?', next: 'Teach it', back: 'Back' }),
});

/** Out of a case or an article that the agent had no answer for. */
export const teaching: Workflow = {
  id: 101,
  eid: '94257332-a04c-4a88-a00b-0a083961a2a1',
  name: 'Teach the agent',
  summary: 'You have begun to teach me an answer.',
  tasks: [
    {
      id: 10101,
      name: 'Is it known?',
      attributes: { match: 'Known', ...label('case_trigger') },
      blocks: [
        say(1, 'Do I know this already?'),
        text(2, "{{attributes['2'].attribute_value}}"),
        block(3, 'BuildAndSearchFAQTeachTellwyn01', 1),
      ],
      nav: frame({ title: 'Do I know it?' }),
      work: takeOver,
      // Anything but the word 'match', an absent answer included, counts as unknown and goes on to
      // the search.
      next: ({ match }) => (match === 'match' ? 10110 : 10102),
    },
    {
      id: 10102,
      name: 'Other words',
      attributes: label('faq_selected'),
      blocks: [
        text(1, 'Perhaps I know it by other words. Choose what means the same, or skip this.'),
        block(2, 'searchSelectFAQ01', 1),
      ],
      nav: frame({ title: 'The same question?', back: 'Back', skip: 'None of these' }),
      work: chooseQuestion,
      next: ({ faq_selected: chosen }) => (isSkipped(chosen) ? 10104 : 10103),
    },
    {
      id: 10103,
      name: 'Found',
      attributes: label('faq_name_selected'),
      blocks: [
        say(1, 'I see. From now on I know these words for it, too.'),
        open(2, { forceReBuild: true }),
      ],
      nav: frame({ title: 'The same question', back: 'Back' }),
      work: takeOver,
      // Jumps over the steps for a new question; from here the way is 10113, 10111, 10109.
      next: () => 10113,
    },
    {
      id: 10104,
      name: 'About the question',
      attributes: label('phrases_faq', 'category_faq', 'faq_desc'),
      blocks: [
        text(1, 'How else do people ask for this?'),
        block(2, 'addEntries01', 1, {
          buttonAddEntryText: 'Add a phrase',
          placeholder: 'In their own words',
        }),
        category(3, 2),
        block(4, 'descriptionfaq01', 3, {
          charLimit: 200,
          labelText: 'A note for those who look after the answers',
        }),
        // For those who come from an article: the first answer leads there.
        { id: 5, template: 'setvaluefromkbsnowinfaq01', type: 'SetValueFromKBSnowInFAQ' },
      ],
      nav: frame({ title: 'The question', back: 'Back' }),
      work: (run, world) => {
        // The phrases, category and note go into the record first; the other way round, its older
        // state would replace them.
        handOver(run, world);
        // The run is fetched anew, since `takeOver` has to see the scratch that `handOver` has
        // just written. Then whatever else the record holds, such as a first answer out of an
        // article, is there for 10105.
        takeOver(world.workflowRuns.find(run.id, run.owner), world);
      },
    },
    writeAnswer(10105),
    lookOver(10106, 10105),
    { ...confirm(10107, 'Shall I remember this?', {}), next: () => 10109 },
    editAnswers(10110, 'Back'),
    { ...confirm(10111, 'Shall I say it like this?', { updateFAQ: true }), next: () => 10109 },
    // The way back would open the stored answers once more, over what was written.
    { ...editAnswers(10113, ''), next: () => 10111 },
    thanks(10109),
  ],
};

/** For whoever looks after the answers: one that is there already. */
export const editQuestion: Workflow = {
  id: 102,
  eid: 'aea680ac-b81a-498e-a084-778c3f830626',
  name: 'Change an answer',
  summary: 'You have begun to change one of my answers.',
  tasks: [
    {
      id: 10201,
      name: 'Which one?',
      attributes: label('faq_selected'),
      blocks: [text(1, 'Which answer is it about?'), block(2, 'searchSelectFAQ01', 1)],
      nav: frame({ title: 'Change an answer' }),
      work: chooseQuestion,
    },
    {
      id: 10202,
      name: 'The question',
      attributes: label('category_faq', 'faq_desc', 'phrases_faq'),
      blocks: [
        open(1),
        category(2, 1),
        block(3, 'descriptionfaq01', 2, { charLimit: 200, labelText: 'Description' }),
        block(4, 'addEntries01', 3, {
          buttonAddEntryText: 'Add a phrase',
          placeholder: 'How people ask for it',
        }),
      ],
      nav: frame({ title: 'The question', back: 'Back' }),
      work: (run, world) => {
        handOver(run, world);
        const { backend_scratch: known, answers } = world.workflowRuns.find(run.id, run.owner);
        const record = readScratch(known);
        // The `||` takes the record's `faq_response` where the run has none or an empty one. The
        // scratch comes from the run fetched after `handOver`; with the earlier one, the phrases
        // just entered would fall out of the record.
        world.workflowRuns.change(run.id, {
          answers: { ...answers, faq_response: answers.faq_response || record.faq_response },
          // Whoever comes back finds what they have changed.
          backend_scratch: { ...known, [SCRATCH]: { ...record, faq_responses: true } },
        });
      },
    },
    editAnswers(10203, 'Back'),
    confirm(10204, 'Shall I say it like this?', { updateFAQ: true }),
    thanks(10205),
  ],
};

/** For whoever looks after the answers: a new one, with its own words or out of a template. */
export const newQuestion: Workflow = {
  id: 103,
  eid: '1a1597c6-0022-491c-a749-21ca71a3f33b',
  name: 'A new answer',
  summary: 'You have begun to write me a new answer.',
  tasks: [
    {
      id: 10301,
      name: 'A template?',
      attributes: label('selected_template'),
      blocks: [
        text(1, 'Many questions are alike. Is yours one of these?'),
        block(2, 'searchFAQArchetype01', 1),
      ],
      nav: frame({ title: 'A new answer', skip: 'It has words of its own' }),
      work: handOver,
      // Without a template the way is 10305 to 10308, then the thanks; with one, 10302 asks what
      // it is about.
      next: ({ selected_template: template }) => (isSkipped(template) ? 10305 : 10302),
    },
    {
      id: 10302,
      name: 'About what?',
      attributes: label('selected_template'),
      blocks: [text(1, 'What is it about?'), block(2, 'searchArchetypeEntity01', 1)],
      nav: frame({ title: 'About what?', back: 'Back', skip: 'Something new' }),
      work: handOver,
      // Both steps keep their answer in `selected_template`, so this reads the same attribute as
      // the one before. Skipping means that the word is new and has to be entered in 10303.
      next: ({ selected_template: template }) => (isSkipped(template) ? 10303 : 10304),
    },
    {
      id: 10303,
      name: 'A new word',
      attributes: label('new_entity'),
      blocks: [
        text(1, 'Tell me what people call it.'),
        block(2, 'AddEntityValue01', 1, { inputRequired: true }),
      ],
      nav: frame({ title: 'A new word', back: 'Back' }),
      work: handOver,
      // Leaves out the branch for a known word and goes on with the description in 10315.
      next: () => 10315,
    },
    {
      id: 10304,
      name: 'Other words',
      attributes: { ...label('synonym'), known: 'Known' },
      blocks: [
        text(1, 'Do people call it anything else?'),
        block(2, 'AddEntitySynonymValue01', 1, { multiSynonym: true }),
        block(3, 'matchfaqfromarchetypeentity01', 2, { label: '' }),
      ],
      nav: frame({ title: 'Other words', back: 'Back' }),
      work: handOver,
      // `known` isn't a shared key, so `handOver` doesn't put it into the record; it serves this
      // fork. A choice opens the existing answer from 10310 on, otherwise 10314 and a new question
      // follow.
      next: ({ known }) => (isSkipped(known) ? 10314 : 10310),
    },
    {
      id: 10310,
      name: 'Known already',
      attributes: { chosen: 'Answer' },
      blocks: [
        text(1, 'I know an answer to this. Let us look at it.'),
        block(2, 'selectFAQ01', 1, { label: 'The answer' }),
      ],
      nav: frame({ title: 'Known already', back: 'Back' }),
    },
    {
      id: 10311,
      name: 'Found',
      blocks: [say(1, 'I have it here.'), open(2, { forceReBuild: true })],
      nav: frame({ title: 'Known already', back: 'Back' }),
      work: takeOver,
    },
    editAnswers(10312, ''),
    {
      ...confirm(10313, 'Shall I say it like this?', { updateFAQ: true }),
      // The neighbour 10314 begins the way to a new question, and without this a changed answer
      // would run into it.
      next: () => 10309,
    },
    {
      id: 10314,
      name: 'Remember the words',
      blocks: [
        say(1, 'I remember these words.'),
        { id: 2, template: 'UpdateEntityValueInstance01', type: 'updateEntityValueInstance' },
      ],
      nav: frame({ title: 'Other words', back: 'Back' }),
    },
    describeQuestion(10315),
    writeAnswer(10316),
    lookOver(10317, 10316),
    { ...confirm(10318, 'Shall I remember this?', { fromEntity: true }), next: () => 10309 },
    describeQuestion(10305),
    writeAnswer(10306),
    lookOver(10307, 10306),
    confirm(10308, 'Shall I remember this?', {}),
    thanks(10309),
  ],
};
