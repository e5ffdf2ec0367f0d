import { loadPage } from '#/core/routes/loadPage';
import { withConsoleTexts } from '#/i18n/languages';
import type { WorkflowBlock } from '../records';
import type { BlockView } from './createBlock';

interface BlockFamily {
  readonly keys: readonly string[];
  readonly load: () => Promise<{ readonly blocks: Readonly<Record<string, BlockView>> }>;
}

/** Every template that can be drawn, by what it is about. A family loads when a task first needs one of it. */
const FAMILIES: readonly BlockFamily[] = [
  family(
    [
      'background01',
      'birthday01',
      'button01',
      'exitworkflow01',
      'hero01',
      'hero02',
      'image01',
      'loading01',
      'logo01',
      'logo02',
      'nextbutton01',
      'quarvel01',
      'qvrcard01',
      'skills01',
      'skiptask01',
      'spacer01',
      'text01',
    ],
    () => import('./presentation/presentationBlocks'),
  ),
  family(
    [
      'checkbox01',
      'checkuserasmanager01',
      'copyfield01',
      'field01',
      'field02',
      'field03',
      'phonenumber01',
      'radio01',
      'radio02',
      'radio03',
      'socialmedia01',
      'textarea01',
      'workaddress01',
    ],
    () => import('./inputs/inputBlocks'),
  ),
  family(['editcomment01'], () => import('./inputs/commentBlocks')),
  family(
    [
      'imageselect01',
      'previewprofile01',
      'roleselect01',
      'selectdepartment01',
      'selectdepartmentcategory01',
      'selectlanguage01',
      'selectmobiletype01',
      'selectostype01',
      'selectserviceteam01',
      'selectusercontactgroup01',
      'userselect01',
    ],
    () => import('./selection/selectionBlocks'),
  ),
  family(['tellwyn01'], () => import('./chat/chatBlocks')),
  family(['beginchat01', 'conversation01'], () => import('./chat/conversationBlocks')),
  family(
    [
      'changepassword01',
      'createnewuser01',
      'login01',
      'resetpasswordcode01',
      'resetpasswordmethod01',
      'senddownloadappsms01',
      'sendreport01',
      'systemavatars01',
    ],
    () => import('./accounts/accountBlocks'),
  ),
  family(
    [
      'addtocartbutton01',
      'bundleselect01',
      'bundleselect02',
      'bundleselectorcontroller',
      'cancelcartbutton01',
      'cart01',
      'equipmentcheck01',
      'productconfiguration01',
      'selectmygear01',
      'softwareselect01',
      'softwareutilization01',
      'submitandcancelcartbutton01',
      'submitcartbutton01',
    ],
    () => import('#/catalog/workflowBlocks/catalogBlocks'),
  ),
  family(
    [
      'addentitysynonymvalue01',
      'addentityvalue01',
      'addentries01',
      'addresponses01',
      'addresponsetextarea01',
      'buildandsearchfaqteachtellwyn01',
      'buildeditfaq01',
      'buildexistingemployeedata01',
      'buildteachtellwyn01',
      'createnewfaq01',
      'descriptionfaq01',
      'editfaqteachtellwyn01',
      'locationdeptrolepicker01',
      'matchfaqfromarchetypeentity01',
      'searcharchetypeentity01',
      'searchfaqarchetype01',
      'searchselectfaq01',
      'selectfaq01',
      'setvaluefromkbsnowinfaq01',
      'skipteachtellwyn01',
      'updateentityvalueinstance01',
    ],
    // They speak the language of those who look after the agent's answers.
    withConsoleTexts(() => import('#/faq-admin/teaching/teachingBlocks')),
  ),
];

const views = new Map<string, BlockView>();

/** The view that draws a template, once its family is here. An unknown one has none. */
export function findBlockView(block: WorkflowBlock): BlockView | undefined {
  const key = toBlockKey(block);
  if (!views.has(key)) warnOnce(key);
  return views.get(key);
}

/** Whether a task can be drawn at once. */
export function areBlockViewsLoaded(blocks: readonly WorkflowBlock[]): boolean {
  return findMissingFamilies(blocks).length === 0;
}

export async function loadBlockViews(blocks: readonly WorkflowBlock[]): Promise<void> {
  await Promise.all(findMissingFamilies(blocks).map(loadFamily));
}

function findMissingFamilies(blocks: readonly WorkflowBlock[]): readonly BlockFamily[] {
  const keys = blocks.map(toBlockKey).filter((key) => !views.has(key));
  return FAMILIES.filter((family) => family.keys.some((key) => keys.includes(key)));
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

const unknown = new Set<string>();

function warnOnce(key: string): void {
  if (unknown.has(key)) return;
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
