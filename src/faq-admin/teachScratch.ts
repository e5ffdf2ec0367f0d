import { getSelectedFaqDepartmentId } from '#/agent/tellwynSelectors';
import { isPlain } from '#/core/forms/areValuesEqual';
import type { RootState } from '#/core/store/rootState';
import type { TaskCategory } from '#/service-desk/records';
import { answerLinesFromFaq, type AnswerLines } from './answerLines';
import type { FaqResponseLine } from './audience/faqResponseLines';
import { kbReferenceText } from './kbReferenceText';
import type { BuiltFaq } from './mergeOverStoredFaq';

export const NO_FAQ_CHOSEN =
  'There is no FAQ EID passed to this WF, maybe you launched this WF outside the Admin area';

type Phrases = Readonly<Record<string, { readonly phrase?: string }>>;

/** What a workflow that teaches the agent hands on from task to task. */
export interface TeachScratch {
  readonly faq_initial_question?: string;
  readonly faq_question?: string | null;
  readonly faq_trigger?: string;
  readonly faq_desc?: string | null;
  readonly phrases_faq?: Phrases;
  readonly faq_response?: AnswerLines;
  readonly category_faq?: {
    readonly eid?: string;
    /** Of the topic. */
    readonly name?: string;
    readonly serviceDepartment?: number | null;
    readonly id?: number;
  };
  readonly serviceTeam?: string | null;
  readonly service_team_faq?: string | null;
  readonly is_faq_protected?: boolean;
  readonly selected_template?: { readonly template?: string; readonly word?: string };
  readonly entityLabel?: string;
  readonly new_entity?: string;
  readonly synonym?: string | Phrases;
  readonly synonym_list?: Phrases;
  /** What was chosen in a search, and what it is called. */
  readonly faq_selected?: unknown;
  readonly faq_name_selected?: string;
  /** Name of the question that the agent had found by itself. */
  readonly case_trigger?: string;
  /** Eid of the stored question whose answers these are. */
  readonly faq_edited?: string;
  /** There once somebody has worked on the answers of a stored question. */
  readonly faq_responses?: unknown;
  readonly faqFromArchetypeSelected?: string;
  readonly templateName?: string;
}

export function getTeachScratch({ workflowState }: RootState): TeachScratch {
  const scratch = workflowState.backendScratch['scratch.temp_data'];
  return isPlain(scratch) ? scratch : NOTHING;
}

const NOTHING: TeachScratch = {};

/** The question that was put together in the workflow, but for its answers: those stay lines. */
export function faqFromScratch(state: RootState, fromEntity = false) {
  const scratch = getTeachScratch(state);
  if (Object.keys(scratch).length === 0) throw new Error('BackEndScratch data error');
  const { category_faq: category, faq_desc: description, faq_question: question } = scratch;
  const phrases = listPhrases(scratch.phrases_faq);
  const team = state.workflowState.frontendScratch['serviceTeam'] ?? scratch.serviceTeam;
  const objectFaq: BuiltFaq = {
    name: question || phrases[0] || description || '',
    description,
    triggers: [...(question ? [question] : []), ...phrases].map((phrase) => ({ phrase })),
    attributes: [
      { name: 'service_team', value: team as string | null | undefined },
      { name: 'service_department', value: null },
      { name: 'qvr.service_department', value: null },
      { name: 'category', value: category?.eid },
    ],
    ...(fromEntity && describeTemplate(state, scratch)),
  };
  return {
    objectFaq,
    lines: isPlain(scratch.faq_response) ? (scratch.faq_response as AnswerLines) : undefined,
    faqName: category?.name,
    faqIsProtected: scratch.is_faq_protected ?? false,
    serviceDepartmentId: category?.serviceDepartment ?? undefined,
  };
}

/** A field that was left empty comes back as null. */
function listPhrases(phrases: Phrases | null | undefined): readonly string[] {
  return Object.values(phrases ?? {}).flatMap(({ phrase }) => phrase || []);
}

/** A keyword that is known goes by its eid; with new words for it, the whole of it goes. */
function describeTemplate({ adminFaqs }: RootState, scratch: TeachScratch): Partial<BuiltFaq> {
  const { entityLabel: label, new_entity: newWord, selected_template: chosen, synonym } = scratch;
  const archetype = chosen?.template;
  const instances =
    typeof synonym === 'string' && synonym
      ? [{ name: synonym }]
      : listPhrases(scratch.synonym_list).map((name) => ({ name }));
  if (label && instances.length === 0) {
    const value = adminFaqs.entityList.find((one) => one.label === label);
    return { archetype, entity_value: value?.eid ?? chosen?.word };
  }
  const eid = adminFaqs.primaryEntities[archetype ?? '']?.eid;
  return { archetype, entity: { eid, value: { instances, name: newWord || label } } };
}

/** What the workflow begins with to edit `selectedFAQtoEdit`, which has to be listed. */
export function scratchFromFaq(state: RootState) {
  const { faqsList, selectedFAQtoEdit: eid } = state.adminFaqs;
  if (!eid) throw new Error(NO_FAQ_CHOSEN);
  if (faqsList.length === 0) throw new Error('There is no FAQ List - Check the network');
  const faq = faqsList.find((one) => one.eid === eid);
  if (!faq) throw new Error(`There is a data issue with this FAQ EID: ${eid}`);
  const { attributes = [], triggers = [] } = faq;
  const read = (...names: string[]) => attributes.find(({ name }) => names.includes(name))?.value;

  const team = read('service_team', 'qvr.service_team_type') ?? null;
  const categoryEid = read('category', 'qvr.task_category_type');
  const category: Partial<TaskCategory> | undefined = categoryEid
    ? (state.cases.taskCategoryResults.find((one) => one.eid === categoryEid) ?? {
        eid: categoryEid,
      })
    : undefined;
  const { isProtected, lines } = answerLinesFromFaq(faq);
  const scratch: TeachScratch = {
    category_faq: {
      serviceDepartment: getSelectedFaqDepartmentId(state),
      ...(categoryEid && { eid: categoryEid, name: faq.application_name }),
      ...(category?.id && { id: category.id }),
    },
    faq_desc: faq.description ?? null,
    faq_edited: faq.eid,
    faq_question: null,
    faq_response: addReference(lines),
    faq_trigger: triggers[0]?.phrase ?? '',
    is_faq_protected: isProtected,
    phrases_faq: Object.fromEntries(triggers.map(({ phrase }, index) => [index, { phrase }])),
    serviceTeam: team,
    service_team_faq: team,
  };
  return scratch;
}

/** An answer for everybody that leads to the article which the workflow began with, unless there is one. */
function addReference(lines: AnswerLines): AnswerLines {
  const response = kbReferenceText();
  const known = Object.values(lines);
  if (!response || known.some((line) => line.response === response)) return lines;
  const reference: FaqResponseLine = { locationdeptrole: {}, order: 999, response };
  return { ...lines, [known.length]: reference };
}
