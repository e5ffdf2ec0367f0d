import { describe, expect, test } from 'vitest';
import type { KnowledgeArticle } from '#/agent/records';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { formActions } from '#/core/forms/formActions';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { answerLinesFromFaq } from './answerLines';
import { AnswerChangedError, requireUnchanged } from './answerVersions';
import { normalizeKnowledgeArticlesRow } from './articles/list/articleRows';
import { getDatesForm } from './editedAnswer';
import { faqAdminActions } from './faqAdminActions';
import { faqThunks } from './faqCommands';
import { faqWizardActions } from './faqWizardActions';
import { matchingWizardThunks } from './matchingWizardCommands';
import type { Faq, FaqAnswer } from './records';

const FAQS = '/tellwyn/v0.1/faqs/general/';
/** Reading and writing this anew would mean other people. */
const ODD = '#user.department.ancestry.ancestry_id_list__INTC=3&OR#user.job_role.id__EQ=9';

let made = 0;

function makeAnswer(fields: Partial<FaqAnswer> = {}): FaqAnswer & { eid: string } {
  made += 1;
  const lines = [
    { eid: `${made}-1`, order: 1, phrase: 'Look at https://acme.test/vpn first' },
    { eid: `${made}-2`, order: 200, phrase: '', url: 'https://acme.test/plan.pdf' },
  ];
  return { eid: `answer-${made}`, active: true, condition: '', lines, ...fields };
}

function open(faq: Faq, answers: Record<string, TestAnswer> = {}) {
  const server = new TestServer({ [`GET ${FAQS}${faq.eid}/`]: faq, ...answers });
  const store = createAppStore({ APIcall: server });
  store.dispatch(faqAdminActions.loadFaqListSuccess([faq], 1));
  const listed = () => store.getState().adminFaqs.faqsList[0];
  const sent = (method: string) => server.requests.filter((request) => request.method === method);
  return { listed, sent, server, store };
}

describe('the lines of all answers', () => {
  const twins = [makeAnswer({ condition: ODD }), makeAnswer({ condition: ODD, active: false })];
  const faq: Faq = { eid: 'lines', answers: [...twins, makeAnswer({ lines: [] })] };

  test('saved untouched, they leave every answer to the server', async () => {
    const { sent, store } = open(faq, { [`PUT ${FAQS}lines/`]: faq });
    await store.dispatch(faqThunks.editResponsesFAQ(answerLinesFromFaq(faq).lines, 'lines'));
    expect(sent('PUT')[0]?.data).toEqual({ answers: faq.answers?.map(({ eid }) => ({ eid })) });
  });

  test('a change touches its own answer alone, and no audience', async () => {
    const theirs = makeAnswer();
    const now = { ...faq, answers: [...(faq.answers ?? []), theirs] };
    const { sent, store } = open(faq, { [`GET ${FAQS}lines/`]: now, [`PUT ${FAQS}lines/`]: now });
    const { lines } = answerLinesFromFaq(faq);
    const changed = { ...lines, 0: { ...lines[0], response: 'Ask the desk' } };
    await store.dispatch(faqThunks.editResponsesFAQ(changed, 'lines'));
    const [first, twin, empty] = faq.answers ?? [];
    expect(sent('PUT')[0]?.data).toEqual({
      answers: [
        {
          eid: first?.eid,
          active: true,
          condition: ODD,
          lines: [
            { eid: first?.lines?.[0]?.eid, active: true, order: 1, phrase: 'Ask the desk' },
            { eid: first?.lines?.[1]?.eid, active: true, order: 200 },
          ],
        },
        { eid: twin?.eid },
        { eid: empty?.eid },
        // What somebody else has written meanwhile.
        { eid: theirs.eid },
      ],
    });
  });
});

test('an answer that somebody else has changed is shown, and only then replaced', async () => {
  const mine = makeAnswer({ condition: ODD, end_date: '2031-01-01' });
  const theirs = { ...mine, lines: [{ eid: 'x', order: 1, phrase: 'Their words' }] };
  const url = `${FAQS}two/answers/${mine.eid}/`;
  const stored = { ...theirs, lines: [{ eid: 'x', order: 1, phrase: 'My words' }] };
  const { listed, sent, store } = open(
    { eid: 'two', answers: [mine] },
    { [`GET ${FAQS}two/`]: { eid: 'two', answers: [theirs] }, [`POST ${url}`]: stored },
  );
  const save = () =>
    store.dispatch(
      faqThunks.updateFaqAnswer('two', [{ phrase: 'My words' }], mine.eid, false, false, mine),
    );
  await expect(save()).rejects.toThrow(AnswerChangedError);
  expect(sent('POST')).toEqual([]);
  expect(listed()?.answers).toEqual([theirs]);
  await save();
  // The audience and the dates that nobody has touched aren't sent.
  const data = { else_condition: false, lines: [{ phrase: 'My words', url: '' }] };
  expect(JSON.parse(JSON.stringify(sent('POST')[0]?.data))).toEqual(data);
  expect(listed()?.answers).toEqual([stored]);
});

test('a day that the server reads back as a moment is no change of a colleague', async () => {
  const answer = makeAnswer({ start_date: '2027-02-01' });
  const stored = { ...answer, start_date: '2027-02-01T00:00:00Z' };
  const { store } = open({ eid: 'dates', answers: [answer] });
  const check = requireUnchanged([answer], { eid: 'dates', answers: [stored] });
  await expect(store.dispatch(check)).resolves.toBeUndefined();
});

test('where the newer answer of a colleague isn’t in sight, its words are told', async () => {
  const mine = makeAnswer();
  const theirs = { ...mine, lines: [{ eid: 'x', order: 1, phrase: 'Their {words}' }] };
  const { sent, store } = open(
    { eid: 'told', answers: [mine] },
    { [`GET ${FAQS}told/`]: { eid: 'told', answers: [theirs] } },
  );
  const { lines } = answerLinesFromFaq({ eid: 'told', answers: [mine] });
  const changed = { ...lines, 0: { ...lines[0], response: 'My words' } };
  const save = store.dispatch(faqThunks.editResponsesFAQ(changed, 'told'));
  await expect(save).rejects.toThrow('“Their {words}”');
  expect(sent('PUT')).toEqual([]);
});

test('nobody deletes what somebody else has written before they have seen it', async () => {
  const mine = makeAnswer();
  const theirs = { ...mine, lines: [{ eid: 'x', order: 1, phrase: 'Their words' }] };
  const { listed, sent, store } = open(
    { eid: 'gone', answers: [mine] },
    {
      [`GET ${FAQS}gone/`]: { eid: 'gone', answers: [theirs] },
      [`DELETE ${FAQS}gone/answers/${mine.eid}/`]: { answers: [] },
    },
  );
  const remove = () => store.dispatch(faqThunks.deleteFaqAnswer('gone', mine.eid));
  await expect(remove()).rejects.toThrow(AnswerChangedError);
  expect(sent('DELETE')).toEqual([]);
  expect(listed()?.answers).toEqual([theirs]);
  await remove();
  expect(listed()?.answers).toEqual([]);
});

test('a new answer whose file is refused goes from the server, and stays with who wrote it', async () => {
  const created = { eid: 'new', lines: [{ eid: 'line', phrase: 'See this', order: 1 }] };
  const { listed, sent, store } = open(
    { eid: 'file', answers: [] },
    {
      [`POST ${FAQS}file/answers/`]: created,
      [`POST ${FAQS}file/answers/new/`]: created,
      [`PUT ${FAQS}file/answers/new/lines/line/`]: 413,
      [`DELETE ${FAQS}file/answers/new/`]: { answers: [] },
    },
  );
  const audience = { departments: [{ id: 3, name: 'Design' }] };
  store.dispatch(faqAdminActions.addFAQAnswer('file'));
  store.dispatch(faqAdminActions.editConditionForAnswer('', audience));
  const line = { phrase: 'See this', url: 'data:image/png;base64,AAAA', fileName: 'a.png' };
  const save = () => store.dispatch(faqThunks.saveFaqAnswer('file', [line]));
  // A second press is the first.
  const saves = await Promise.allSettled([save(), save()]);
  expect(saves.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(sent('POST').map(({ path }) => path)).toEqual([
    `${FAQS}file/answers/`,
    `${FAQS}file/answers/new/`,
  ]);
  expect(sent('DELETE')).toHaveLength(1);
  expect(listed()?.answers).toMatchObject([{ lines: [{ phrase: '' }] }]);
  expect(store.getState().adminFaqs.editedConditionsByAnswer['']).toEqual(audience);
  // Whatever replaces the question meanwhile.
  await store.dispatch(faqThunks.refreshFAQbyEID('file'));
  store.dispatch(faqAdminActions.loadFaqListSuccess([], 0));
  expect(listed()?.answers).toMatchObject([{ lines: [{ phrase: '' }] }]);
});

test('a new answer is made once, though nobody heard that it is there', async () => {
  let answers = [makeAnswer()];
  const { sent, store } = open(
    { eid: 'lost', answers },
    {
      [`GET ${FAQS}lost/`]: () => ({ eid: 'lost', answers }),
      [`POST ${FAQS}lost/answers/`]: ({ data }) => {
        const start_date = '2027-02-01T00:00:00Z';
        answers = [...answers, { ...(data as FaqAnswer), eid: 'new', start_date }];
        throw createHttpFailure('No answer', { url: FAQS });
      },
      [`POST ${FAQS}lost/answers/new/`]: ({ data }) => ({ ...(data as FaqAnswer), eid: 'new' }),
    },
  );
  store.dispatch(formActions.initialize(getDatesForm(), { start_date: '2027-02-01' }));
  const save = () => store.dispatch(faqThunks.saveFaqAnswer('lost', [{ phrase: 'Use the oil' }]));
  await expect(save()).rejects.toThrow('No answer');
  expect(await save()).toBe('new');
  expect(sent('POST').map(({ path }) => path)).toEqual([
    `${FAQS}lost/answers/`,
    `${FAQS}lost/answers/new/`,
  ]);
});

test('a new answer that never arrived takes no other one that has no text', async () => {
  const theirs = makeAnswer({ condition: ODD, is_protected: true, lines: [] });
  let isOffline = true;
  const { sent, store } = open(
    { eid: 'far', answers: [theirs] },
    {
      [`POST ${FAQS}far/answers/`]: ({ data }) => {
        if (isOffline) throw createHttpFailure('No answer', { url: FAQS });
        return { ...(data as FaqAnswer), eid: 'new' };
      },
      [`POST ${FAQS}far/answers/new/`]: ({ data }) => ({ ...(data as FaqAnswer), eid: 'new' }),
    },
  );
  const save = () => store.dispatch(faqThunks.saveFaqAnswer('far', [{ phrase: 'Use the oil' }]));
  await expect(save()).rejects.toThrow('No answer');
  isOffline = false;
  expect(await save()).toBe('new');
  expect(sent('POST').at(-1)?.path).toBe(`${FAQS}far/answers/new/`);
});

test.each([
  ['has no text, goes before another comes', '', 'Wear gloves', 2],
  ['has its text, goes before that comes again', 'Use the oil', 'Use the oil', 2],
  ['has its text, stays beside another', 'Use the oil', 'Wear gloves', 1],
  ['has its text, stays beside its copy', 'Use the oil', '', 1],
])(
  'a new answer that could not be removed after a lost connection, and %s',
  async (_what, arrived, next, removals) => {
    const stored: FaqAnswer[] = [];
    let isOffline = true;
    const failOffline = () => {
      if (isOffline) throw createHttpFailure('No answer', { url: FAQS });
    };
    const eid = `rest${arrived.length}${next.length}`;
    const { sent, store } = open(
      { eid, answers: [] },
      {
        [`GET ${FAQS}${eid}/`]: () => ({ eid, answers: [...stored] }),
        [`POST ${FAQS}${eid}/answers/`]: ({ data }) => {
          const answer = { ...(data as FaqAnswer), eid: `new-${stored.length}` };
          stored.push(answer);
          return answer;
        },
        [`POST ${FAQS}${eid}/answers/new-0/`]: () => {
          stored[0] = { ...stored[0], lines: [{ phrase: arrived }] };
          failOffline();
        },
        [`DELETE ${FAQS}${eid}/answers/new-0/`]: failOffline,
        [`POST ${FAQS}${eid}/answers/new-1/`]: ({ data }) => ({
          ...(data as object),
          eid: 'new-1',
        }),
      },
    );
    const save = (phrase: string) => store.dispatch(faqThunks.saveFaqAnswer(eid, [{ phrase }]));
    await expect(save('Use the oil')).rejects.toThrow('No answer');
    isOffline = false;
    store.dispatch(faqAdminActions.loadFaqListSuccess([{ eid, answers: [...stored] }], 1));
    const copy = () => store.dispatch(faqThunks.copyFaqAnswer(eid, 'new-0'));
    await (next ? save(next) : copy());
    expect(stored).toHaveLength(2);
    expect(sent('DELETE')).toHaveLength(removals);
  },
);

test('what never arrived is made, though a question of another department or a keyword is like it', async () => {
  const theirs = {
    eid: 'it',
    name: 'Park a bike',
    attributes: [{ name: 'service_department', value: 'IT' }],
  };
  const keywords = '/tellwyn/v0.1/entities/apps/values/';
  let isOffline = true;
  const create = () => {
    if (isOffline) throw createHttpFailure('No answer', { url: FAQS });
    return { eid: 'new' };
  };
  const { store } = open(theirs, {
    [`GET ${FAQS}intent_lookup/`]: { count: 1, results: [theirs] },
    [`POST ${FAQS}`]: create,
    [`GET ${keywords}`]: { count: 1, results: [{ eid: 'old', label: '3.1' }] },
    [`POST ${keywords}`]: create,
  });
  const ask = () => store.dispatch(faqThunks.newFaq('Park a bike', { departmentEid: 'HR' }));
  const add = () => store.dispatch(matchingWizardThunks.addNewKeyword('apps', '3.10'));
  await expect(ask()).rejects.toThrow('No answer');
  await expect(add()).rejects.toThrow('No answer');
  isOffline = false;
  expect(await ask()).toBe('new');
  expect(await add()).toEqual({ eid: 'new' });
});

test("a copy of the platform's answer can be changed, and says the same in the same order", async () => {
  const lines = [
    { eid: 'b', order: 200, phrase: 'second', is_protected: true },
    { eid: 'a', order: 1, phrase: 'first', is_protected: true },
  ];
  const answer = makeAnswer({ is_protected: true, lines });
  const { sent, store } = open(
    { eid: 'copy', answers: [answer] },
    {
      [`POST ${FAQS}copy/answers/`]: { eid: 'new' },
      [`POST ${FAQS}copy/answers/new/`]: { eid: 'new' },
    },
  );
  await store.dispatch(faqThunks.copyFaqAnswer('copy', answer.eid));
  const own = { is_protected: false };
  expect(sent('POST').map(({ data }) => data)).toMatchObject([
    own,
    {
      lines: [
        { ...own, phrase: 'first' },
        { ...own, phrase: 'second' },
      ],
    },
  ]);
});

test('a new question whose file was refused is completed under the name that it has by then', async () => {
  const faq = { eid: 'new', name: 'Boats', answers: [] };
  const { sent, store } = open(faq, { [`POST ${FAQS}`]: faq, [`PUT ${FAQS}new/`]: faq });
  const teach = (faq_question: string) => {
    const file = { response: { name: 'a.png' } };
    const scratch = { faq_question, faq_response: { 0: file } };
    const request = { id: 3, assigned_to: 7, current_workflow: 1, current_workflowtask: null };
    store.dispatch(
      workflowStateActions.resumeWorkflowSuccess({
        ...request,
        backend_scratch: { 'scratch.temp_data': scratch },
      }),
    );
    return store.dispatch(faqThunks.createNewFaqFromBEScratch());
  };
  await expect(teach('Boats')).rejects.toThrow('has no place');
  await expect(teach('Ships')).rejects.toThrow('has no place');
  expect(sent('POST')).toHaveLength(1);
  expect(sent('PUT')[0]?.data).toMatchObject({ name: 'Ships' });
});

test('an answer whose new file is refused stays what it was, with the files it had', async () => {
  const mine = makeAnswer({ condition: ODD, end_date: '2031-01-01' });
  const url = `${FAQS}half/answers/${mine.eid}/`;
  let made = 0;
  const { listed, sent, store } = open(
    { eid: 'half', answers: [mine] },
    {
      [`POST ${url}`]: ({ data }) => {
        const { lines, ...fields } = data as { lines: FaqAnswer['lines'] };
        made += 1;
        return {
          ...mine,
          ...fields,
          lines: lines?.map((line, at) => ({ ...line, eid: `${made}${at}` })),
        };
      },
      [`PUT ${url}lines/10/`]: 413,
      [`PUT ${url}lines/21/`]: { eid: '21', url: 'https://acme.test/plan.pdf' },
    },
  );
  const lines = [{ phrase: 'New', url: 'data:text/plain,New', fileName: 'new.txt' }];
  const save = store.dispatch(
    faqThunks.updateFaqAnswer('half', lines, mine.eid, false, true, mine),
  );
  await expect(save).rejects.toMatchObject({ status: 413 });
  expect(sent('PUT').at(-1)?.data).toEqual({ url: 'https://acme.test/plan.pdf' });
  expect(listed()?.answers).toMatchObject([
    {
      condition: ODD,
      else_condition: false,
      end_date: '2031-01-01',
      lines: [
        { phrase: 'Look at https://acme.test/vpn first' },
        { url: 'https://acme.test/plan.pdf' },
      ],
    },
  ]);
});

test('a question with an odd name, attribute and line is read without them', async () => {
  const odd = { eid: 'odd', name: { en: 'Odd' }, attributes: [null], answers: [{ lines: [null] }] };
  const { store } = open({ eid: 'odd' }, { [`GET ${FAQS}odd/`]: odd });
  await store.dispatch(faqThunks.getCurrentFaq('odd'));
  const { currentFaq } = store.getState().adminFaqs;
  expect(currentFaq).toMatchObject({ name: undefined, attributes: [], answers: [{ lines: [] }] });
});

test('what was changed is shown, though the server confirms it without a word and can not be asked', async () => {
  const answer = makeAnswer();
  const keyword = '/tellwyn/v0.1/entities/apps/values/vpn/';
  const { listed, store } = open(
    { eid: 'mute', active: true, answers: [answer] },
    {
      [`GET ${FAQS}mute/`]: 500,
      [`PUT ${FAQS}mute/`]: null,
      [`POST ${FAQS}mute/answers/${answer.eid}/`]: null,
      [`PATCH ${keyword}`]: null,
      [`GET ${keyword}`]: 500,
    },
  );
  await store.dispatch(faqThunks.toggleFAQ('mute', false));
  await store.dispatch(faqThunks.toggleFaqAnswer('mute', answer.eid));
  const off = { active: false, isLoading: false, answers: [{ ...answer, active: false }] };
  expect(listed()).toMatchObject(off);
  const { is_kb: isFoundAmongArticles } = await store.dispatch(
    faqThunks.convertFaqToKbArticle(true, 'mute'),
  );
  expect(isFoundAmongArticles).toBe(true);

  store.dispatch(faqWizardActions.addNewWordSuccess({ eid: 'vpn', label: 'Old' }));
  await store.dispatch(matchingWizardThunks.editKeyword('apps', 'vpn', 'New'));
  expect(store.getState().matchingWizard.entityWordsResults).toEqual([
    { eid: 'vpn', label: 'New' },
  ]);
});

test('a question that was read before a save is read again', async () => {
  let isActive = true;
  const path = `${FAQS}old/`;
  const { listed, sent, store } = open(
    { eid: 'old', active: true },
    {
      [`GET ${path}`]: () => ({ eid: 'old', active: isActive }),
      [`PUT ${path}`]: () => {
        isActive = false;
        return { eid: 'old', active: isActive };
      },
    },
  );
  const refresh = store.dispatch(faqThunks.refreshFAQbyEID('old'));
  await Promise.all([store.dispatch(faqThunks.toggleFAQ('old', false)), refresh]);
  expect(sent('PUT')[0]?.data).toEqual({ active: false });
  expect(listed()).toEqual({ eid: 'old', active: false });
});

test('of several lists that are asked for quickly, the last is loaded', async () => {
  const { server, store } = open({ eid: 'x' });
  const it = { id: 12, service_department: 'IT' };
  store.dispatch(caseMgmtActions.setMyTeams([{ id: 1, name: 'Desk', service_department: it }]));
  for (const searchTerm of ['v', 'vp', 'vpn']) {
    const query = { searchTerm, display: 'active', source: 'customer', expiration: 'Expired' };
    store.dispatch(faqAdminActions.loadFaqList({ departmentID: '12', categoryID: '0', query }));
  }
  await expect.poll(() => store.getState().adminFaqs.isEmptyResults).toBe(true);
  expect(server.requests.map(({ query }) => JSON.parse(JSON.stringify(query)) as unknown)).toEqual([
    {
      input_text: 'vpn',
      attributes: 'service_department_type=IT',
      expired: true,
      is_archetype: 'False',
      qvr_filters: 'active__IBOOL=True&is_protected__IBOOL=False',
    },
  ]);
});

test('keywords of the category that was chosen first never stand under the next', async () => {
  let answerFirst = (_value: object) => {};
  const first = new Promise<object>((resolve) => {
    answerFirst = resolve;
  });
  const { server, store } = open({ eid: 'x' });
  Object.assign(server, {
    get: async (options: { url: string }) => {
      if (options.url.includes('/slow/')) await first;
      return { body: { count: 1, results: [{ eid: options.url, label: '' }] } };
    },
  });
  const slow = store.dispatch(matchingWizardThunks.getEntityWords('slow'));
  await store.dispatch(matchingWizardThunks.getEntityWords('quick'));
  answerFirst({});
  expect(await slow).toBe('dropped');
  const { entityWordsIsLoading, entityWordsResults } = store.getState().matchingWizard;
  expect([entityWordsIsLoading, entityWordsResults[0]?.eid]).toEqual([
    false,
    expect.stringContaining('/quick/'),
  ]);
});

test('articles that share a number and a moment stand in lines of their own', () => {
  const created = '2027-01-01T10:00:00Z';
  const articles = ['a', 'b'].map((article_id) => ({ article_id, created }) as KnowledgeArticle);
  const named = { article_id: 'c', number: 'KB1', created } as KnowledgeArticle;
  const ids = normalizeKnowledgeArticlesRow([...articles, named])?.map(({ id }) => id);
  expect(ids).toEqual([`${created}a`, `${created}b`, `KB1${created}`]);
});
