import { expect, test } from 'vitest';
import { changeKeyFamily, pickKeyFamily, readQueryText, writeQueryText } from './queryText';

test.each<[string, object, string]>([
  ['', {}, ''],
  ['?', {}, ''],
  ['status=open&match=%26', { match: '&', status: 'open' }, 'match=%26&status=open'],
  [
    '?os=iOS&location&os=Android&operator_location=isNull&name=',
    { location: null, name: '', operator_location: 'isNull', os: ['iOS', 'Android'] },
    'location&name=&operator_location=isNull&os=iOS&os=Android',
  ],
  [
    'term=a+b%20%2B+1=1&&Zone=%C3%BC&rate=100%',
    { Zone: 'ü', rate: '100%', term: 'a b + 1=1' },
    'Zone=%C3%BC&rate=100%25&term=a%20b%20%2B%201%3D1',
  ],
  ['__proto__=x', JSON.parse('{"__proto__":"x"}') as object, '__proto__=x'],
])('the address %s is read, and written with its names in order', (text, query, written) => {
  const found = readQueryText(text);
  expect(Object.entries(found)).toEqual(Object.entries(query));
  expect(writeQueryText(found)).toBe(written);
  expect(readQueryText(written)).toEqual(found);
});

test('numbers are written, and what is missing is left out', () => {
  const query = { page: 2, limit: 25, sources: [], term: undefined, isNew: false };
  expect(writeQueryText(query)).toBe('isNew=false&limit=25&page=2');
});

test('two lists keep their choices side by side in one address', () => {
  const query = readQueryText('?topics_page=3&topics_display=active&app_name=vpn&app_page=2');
  expect(pickKeyFamily(query, 'topics')).toEqual({ display: 'active', page: '3' });
  const next = changeKeyFamily(query, 'app', { name: 'mail', page: 1 });
  expect(writeQueryText(next)).toBe('app_name=mail&app_page=1&topics_display=active&topics_page=3');
});
