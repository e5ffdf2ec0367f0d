import { loadPage } from '#/core/routes/loadPage';
import type { WorkflowBlock } from '../records';
import type { BlockView } from './createBlock';

interface BlockFamily {
  readonly keys: readonly string[];
  readonly load: () => Promise<{ readonly blocks: Readonly<Record<string, BlockView>> }>;
}

/** Every template that can be drawn, by what it is about. A family loads when a task first needs one of it. */
const FAMILIES: readonly BlockFamily[] = [
  family(['exitworkflow01', 'text01'], () => import('./presentation/presentationBlocks')),
  family(['field01'], () => import('./inputs/inputBlocks')),
];

const views = new Map<string, BlockView>();
const unknown = new Set<string>();

/** The view that draws a template; nothing while its family loads, or when there is none. */
export function findBlockView(block: WorkflowBlock): BlockView | undefined {
  return views.get(toBlockKey(block));
}

/** Loads what a task needs to be drawn. Settles at once, with `undefined`, when all of it is here. */
export function loadBlockViews(blocks: readonly WorkflowBlock[]): Promise<unknown> | undefined {
  const missing = new Set<BlockFamily>();
  for (const block of blocks) {
    const key = toBlockKey(block);
    if (views.has(key) || unknown.has(key)) continue;
    const found = FAMILIES.find(({ keys }) => keys.includes(key));
    if (found) missing.add(found);
    else warnOf(key);
  }
  return missing.size > 0 ? Promise.all([...missing].map(loadFamily)) : undefined;
}

async function loadFamily({ keys, load }: BlockFamily): Promise<void> {
  const { blocks } = await loadPage(load);
  for (const key of keys) {
    const view = blocks[key];
    if (view) views.set(key, view);
  }
}

/** "hero_2" is "hero02", and "BuildEditFaq01" is written small. */
function toBlockKey({ template }: WorkflowBlock): string {
  const key = String(template ?? '')
    .replace('_', '0')
    .toLowerCase();
  return key === 'card01' ? 'qvrcard01' : key;
}

function warnOf(key: string): void {
  unknown.add(key);
  console.warn(`No block has the template "${key}". Is it written as in the table of blocks?`);
}

/** The keys are checked against the family's own table. */
function family<Key extends string>(
  keys: readonly Key[],
  load: () => Promise<{ readonly blocks: Readonly<Record<NoInfer<Key>, BlockView>> }>,
): BlockFamily {
  return { keys, load };
}
