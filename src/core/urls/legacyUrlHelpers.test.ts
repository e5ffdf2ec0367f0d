import { expect, test } from 'vitest';
import { legacyUrlHelpers } from './legacyUrlHelpers';

const { getQRParamsFromQueryString, getParameterByName } = legacyUrlHelpers;

test.each<[string, object]>([
  ['', { phrase: null, submit: null, params: [] }],
  [
    'phrase=reset+my+password&submit=true',
    { phrase: 'reset my password', submit: 'true', params: [] },
  ],
  [
    '?b=2&a&kbId=x%20y&phrase=1%2B1+%26+%C3%BC+&b=3&7=c=d',
    {
      phrase: '1%2B1+%26 ü+',
      submit: null,
      kbId: 'x%20y',
      params: [{ 7: 'c=d' }, { b: '3' }, { a: '' }],
    },
  ],
  ['phrase=100%', { phrase: '100%', submit: null, params: [] }],
])('the QR link %s', (queryText, expected) => {
  expect(getQRParamsFromQueryString(queryText)).toEqual(expected);
});

test.each([
  ['https://kb.example.com/view?x=1&sysparm_article=KB0010001#top', 'KB0010001'],
  ['https://kb.example.com/view%3Fsysparm_article%3DKB+1', 'KB 1'],
  ['https://kb.example.com/view?sysparm_article&x=1', ''],
  ['https://kb.example.com/view?sysparm_article_id=1', null],
])('the article of %s', (url, expected) => {
  expect(getParameterByName('sysparm_article', url)).toBe(expected);
});
