/*
 * Checks which panels a path of indexes picks from one small tree, and how deep that tree is.
 */
import { expect, test } from 'vitest';
import { countColumns, findPanels, type WizardPanel } from './findPanels';

const panel = (id: string, condition?: readonly WizardPanel[]): WizardPanel => ({
  id,
  panelContent: id,
  condition,
});
const TREE = [panel('category', [panel('request'), panel('word', [panel('template')])])];

test.each([
  [[0], ['category']],
  [
    [0, 1, 0],
    ['category', 'word', 'template'],
  ],
  // A path may lead past a leaf, or to where nothing stands.
  [
    [0, 0, 0, 1],
    ['category', 'request'],
  ],
  [[0, 2, 0], ['category']],
  [[], []],
])('the path %j shows %j', (path, ids) => {
  expect(findPanels(TREE, path).map(({ id }) => id)).toEqual(ids);
  // Depends on the tree, not on the path: category, word, template is the longest way down.
  expect(countColumns(TREE)).toBe(3);
});
