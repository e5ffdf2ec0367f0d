import { expect, test } from 'vitest';
import { FilterQueryBuilder } from './FilterQueryBuilder';

test('groups are joined by or, and nothing is written twice', () => {
  const builder = new FilterQueryBuilder().or();
  expect([builder.asQueryString(), builder.toString()]).toEqual(['', '']);

  builder.contains('name', 'lap').isTrue('active').contains('name', 'lap').or();
  builder.contains('name', 'lap').isTrue('active').or();
  expect(builder.getQuerySize()).toBe(0);

  builder.in('sku', [1, 2]).startsWith('code', 'A&B', true).notNull('owner');
  expect(builder.toString()).toBe(
    '?qvr_filters=name__IC=lap&active__IBOOL=True&ORsku__IN=1,2&code__SW=A&B&owner__!ISNULL=True',
  );
});
