/*
 * Runs answerList on four chairs and checks which rows come back, in what order and with which
 * links. The filters travel through a real URL, so the query's own encoding and decoding is tested
 * along with them.
 */
import { expect, test } from 'vitest';
import { answerList } from './list';

/**
 * Two chairs share the price 90, so that a second sort field has to decide between them.
 */
const chairs = [
  {
    id: 1,
    name: 'Alder',
    price: 90,
    sold: true,
    maker: { name: 'Inês' },
    tags: ['oak', 'new'],
    parts: [{ name: 'leg' }],
  },
  { id: 2, name: 'Birch', price: 240, sold: false, maker: { name: 'Pavel' }, tags: [] },
  { id: 3, name: 'Cedar & Ash', price: 90, sold: false, maker: null, tags: ['ash'] },
  { id: 4, name: 'Élan', price: 1000, sold: true, maker: { name: 'Inês' }, tags: ['oak'] },
];

function list(query: Record<string, string> | string, options = {}) {
  const address = new URL(`http://localhost:8080/api/chairs/?${new URLSearchParams(query)}`);
  return answerList(chairs, address, options);
}

function idsOf(filter: string) {
  return list({ qvr_filters: filter }).results.map(({ id }) => id);
}

// In the case with "&OR", Élan has the tag oak but costs 1000, so the first group leaves Alder
// alone and the second adds Birch.
test.each([
  ['name__IC=ald', [1]],
  ['name__C=ald', []],
  ['name__IC=elan', [4]],
  ['name__ISW=b', [2]],
  ['name__IEW=ASH', [3]],
  ['name__IC=cedar & a', [3]],
  ['price__EQ=90&sold__IBOOL=False', [3]],
  ['price__GT=90', [2, 4]],
  ['id__IN=1,3,7', [1, 3]],
  ['id__!IN=1,3', [2, 4]],
  ['sold__EQ=True', [1, 4]],
  ['sold__EQ=0', [2, 3]],
  ['sold__!IBOOL=True', [2, 3]],
  ['maker.name__IEQ=pavel', [2]],
  ['maker__ISNULL=True', [3]],
  ['parts.name__EQ=leg', [1]],
  ['tags__!ISNULL=True', [1, 3, 4]],
  ['tags__EQ=oak&price__LT=500&ORname__EQ=Birch', [1, 2]],
  ['price__EQ=90__!EQname__ISW=a', [3]],
  ['', [1, 2, 3, 4]],
])('the filter "%s" finds %j', (filter, ids) => {
  expect(idsOf(filter)).toEqual(ids);
});

test('a filter that was encoded twice, or pasted into the address, is understood', () => {
  const encoded = encodeURI('name__IC=cedar & ash');
  expect(list({ qvr_filters: encoded }, { isFilterEncodedTwice: true }).count).toBe(1);
  // The value's own "&" is still encoded when the terms are split, so names are searched for the
  // whole "x&ORsold__EQ=1". Decoding before the split would find the two sold chairs.
  const typed = `name__IC=${encodeURIComponent('x&ORsold__EQ=1')}`;
  expect(list({ qvr_filters: typed }, { isFilterEncodedTwice: true }).count).toBe(0);
  expect(list('qvr_filters=price__EQ=90&sold__IBOOL=True&ORname__EQ=Birch').count).toBe(2);
});

test('a list comes in the order asked for, page by page, with links to the neighbours', () => {
  const first = list({ order_by: '-price,name', limit: '3' });
  expect(first.results.map(({ name }) => name)).toEqual(['Élan', 'Birch', 'Alder']);
  expect(first).toMatchObject({ count: 4, previous: null });

  // The link keeps the order and asks for limit 3 from offset 3, which leaves the last of the four
  // rows.
  const second = answerList(chairs, new URL(first.next ?? ''));
  expect(second.results.map(({ name }) => name)).toEqual(['Cedar & Ash']);
  expect(second.next).toBeNull();
  expect(new URL(second.previous ?? '').searchParams.get('offset')).toBe('0');
});
