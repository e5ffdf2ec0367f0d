/*
 * Runs two parts of a question's page with an app store and a test server: what saving changed
 * details sends, and how the names of an answer's audience are loaded and shown. The first
 * compares the body of the PUT request. The second counts requests over two loads and then reads
 * the result through the selector.
 */
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import type { FaqAnswer } from '../records';
import { createAudienceSelector, loadAudienceNames } from './answers/audienceNames';
import { faqChangeThunks, type FaqDetails } from '../faqChangeCommands';

const ATTRIBUTES = [
  { eid: 'a', name: 'category', value: 'mail' },
  { eid: 'b', name: 'service_department', value: 'it' },
  { eid: 'c', name: 'qvr.task_category_type', value: 'Mail' },
  { eid: 'd', name: 'language', value: 'de' },
];
/**
 * The gap skips the `qvr.` attribute, which the expected bodies leave out once category or
 * department changes.
 */
const [CATEGORY, DEPARTMENT, , LANGUAGE] = ATTRIBUTES;

// Each row holds the whole body expected, so a field that wasn't changed must be absent from it.
// The last two rows differ in `acknowledgmentEid`: with 'x', an empty text removes that sentence
// and keeps 'y'; without it, an empty text leaves the sentences out of the request.
test.each<[what: string, changes: FaqDetails, sent: object]>([
  ['a text alone', { description: '' }, { description: '' }],
  ['nobody any more', { assignee: null }, { assignee: null }],
  [
    'a team, beside what routes the question already',
    { service_team: 'lan' },
    { attributes: [{ name: 'service_team', value: 'lan' }, ...ATTRIBUTES] },
  ],
  [
    'a category, which takes the place of the platform’s own',
    { category: 'web' },
    { attributes: [{ ...CATEGORY, value: 'web' }, DEPARTMENT, LANGUAGE] },
  ],
  [
    'another department, without anything that belongs to the old one',
    { service_department: 'hr', category: null, service_team: null },
    { attributes: [{ ...DEPARTMENT, value: 'hr' }, LANGUAGE] },
  ],
  [
    'another first sentence, and no other',
    { acknowledgment: ' I see. ' },
    {
      acknowledgments: [
        { eid: 'x', phrase: 'I see.' },
        { eid: 'y', phrase: 'Oh' },
      ],
    },
  ],
  [
    'no sentence where one was emptied, and all others',
    { acknowledgment: '', acknowledgmentEid: 'x' },
    { acknowledgments: [{ eid: 'y', phrase: 'Oh' }] },
  ],
  [
    'a name alone, where no sentence was written',
    { name: 'Mail', acknowledgment: '' },
    { name: 'Mail' },
  ],
])('saves %s', async (_what, changes, sent) => {
  const path = '/tellwyn/v0.1/faqs/general/faq/';
  const acknowledgments = [
    { eid: 'x', phrase: 'Hm' },
    { eid: 'y', phrase: 'Oh' },
  ];
  const faq = { eid: 'faq', attributes: ATTRIBUTES, acknowledgments };
  const server = new TestServer({ [`GET ${path}`]: faq, [`PUT ${path}`]: faq });
  await createAppStore({ APIcall: server }).dispatch(
    faqChangeThunks.saveFaqDetails('faq', changes),
  );
  const { data } = server.requests.find(({ method }) => method === 'PUT')!;
  // The round trip through JSON drops undefined fields, so only what a JSON body would carry is
  // compared.
  expect(JSON.parse(JSON.stringify(data))).toEqual(sent);
});

test('whom an answer is for is named, what is gone keeps its code, and what could not be loaded is asked for again', async () => {
  let isDown = true;
  const place = (code: string) => `#user.location.code.label__IEW=${code}`;
  const answer: FaqAnswer = {
    eid: 'answer',
    condition: `${place('BER')}&OR${place('OLD')}&#user.department.ancestry.ancestry_id_list__INTC=9`,
  };
  const server = new TestServer({
    'GET /places/v0.1/locations/': ({ query }) => {
      if (isDown) return 500;
      const isKnown = JSON.stringify(query).includes('BER');
      return { results: isKnown ? [{ id: 4, code: 'BER', name: 'Berlin' }] : [] };
    },
  });
  const store = createAppStore({ APIcall: server });
  // The twin has the same condition and each name is looked up once, so both answers together
  // cause three requests: BER, OLD and department 9.
  const load = () => store.dispatch(loadAudienceNames([answer, { ...answer, eid: 'twin' }]));
  await load();
  expect(server.requests).toHaveLength(3);
  isDown = false;
  await load();
  // Two more, for the places that failed while the server was down. The department's look-up went
  // through the first time without a name, which is remembered as an empty one, so it isn't asked
  // for again and shows as '9'.
  expect(server.requests).toHaveLength(5);
  expect(createAudienceSelector()(store.getState(), answer)).toEqual({
    locations: [
      { id: 4, code: 'BER', name: 'Berlin' },
      { id: '', code: 'OLD', name: 'OLD' },
    ],
    departments: [{ id: 9, name: '9' }],
  });
});
