import type { DefaultAnswer, FulfillmentOption } from '#/catalog/records';
import { toText, type Fields } from '../engine/records';

/** A question and the goods whose buyers are asked it. */
export type Question = FulfillmentOption & { readonly goods: readonly string[] };

const toChoices = (labels: readonly string[]) =>
  labels.map((description, index) => ({
    id: index + 1,
    description,
    value: description.toLowerCase().replaceAll(' ', '-'),
  }));

type Draft = Partial<Question> & Pick<Question, 'goods' | 'question' | 'type'>;

const DRAFTS: readonly Draft[] = [
  {
    goods: ['Willow armchair'],
    type: 'MULTIPLE_CHOICE',
    question: 'Which cloth would you like?',
    choices: toChoices(['Moss green', 'Rust red', 'Sky blue', 'Undyed']),
  },
  {
    goods: ['Willow armchair', 'Marsh bookshelf'],
    type: 'REFERENCE',
    question: 'Which office should it go to?',
    table_name: 'cmn_location',
    reference_qual_condition: 'kind=building',
  },
  {
    goods: ['Heath standing desk'],
    type: 'DATE',
    question: 'On which day may we bring it?',
  },
  {
    goods: ['Heath standing desk'],
    type: 'TEXT',
    question: 'Where should it stand (e.g. by the window)?',
  },
  {
    goods: ['Mobile phone'],
    type: 'CHECK_BOX',
    question: 'Keep your present number',
    default_value: 'True',
  },
  {
    goods: ['Mobile phone'],
    type: 'MULTIPLE_CHOICE',
    question: 'Which plan should come with it?',
    choices: toChoices(['Europe', 'World', 'None']),
    default_value: 'europe',
  },
  {
    goods: ['Mobile phone'],
    type: 'TEXT',
    question: 'Who pays for it?',
  },
  {
    goods: ['Phone plan, Europe'],
    type: 'MULTIPLE_CHOICE',
    question: 'In which country do you live?',
    table_name: 'core_country',
    column_name: 'name',
  },
  {
    goods: ['Catering for guests'],
    type: 'DATE',
    question: 'When do they come?',
  },
  {
    goods: ['Catering for guests'],
    type: 'TEXT',
    question: 'What do they not eat?',
    default_value: 'They eat everything',
  },
  {
    goods: ['Catering for guests'],
    type: 'CHECK_BOX',
    question: 'They stay for dinner',
    default_value: 'False',
  },
];

export const QUESTIONS: readonly Question[] = DRAFTS.map((draft, index) => ({
  id: 301 + index,
  url: `/api/catalog/v0.1/fulfillment_option/${301 + index}/`,
  choices: [],
  default_value: '',
  table_name: '',
  column_name: '',
  reference_qual_condition: '',
  ...draft,
}));

/** Purchasing has answered this for everybody. */
export const ANSWERED: readonly (Pick<DefaultAnswer, 'value'> & { readonly question: string })[] = [
  { question: 'Who pays for it?', value: 'Purchasing' },
];

/** Things without questions of their own take those of the one that stands for their shelf. */
export const MODEL_GOODS: Readonly<Record<string, string>> = {
  'Phone Plans': 'Phone plan, Europe',
};

/** What the connected service desk knows. */
const TABLES: Readonly<Record<string, readonly Readonly<Record<string, string>>[]>> = {
  cmn_location: [
    { sys_id: 'loc-ber', name: 'Harbour House, Berlin', kind: 'building' },
    { sys_id: 'loc-lis', name: 'The Workshop, Lisbon', kind: 'building' },
    { sys_id: 'loc-tor', name: 'Queen Street, Toronto', kind: 'building' },
    { sys_id: 'loc-tyo', name: 'Kuramae Studio, Tokyo', kind: 'building' },
    { sys_id: 'loc-nbo', name: 'Riverside Court, Nairobi', kind: 'building' },
    { sys_id: 'loc-roof', name: 'The roof', kind: 'place' },
  ],
  sc_category: [
    { sys_id: 'cat-office', title: 'Office' },
    { sys_id: 'cat-hardware', title: 'Hardware' },
    { sys_id: 'cat-software', title: 'Software' },
    { sys_id: 'cat-services', title: 'Services' },
    { sys_id: 'cat-furniture', title: 'Office furniture' },
    { sys_id: 'cat-phones', title: 'Phones and plans' },
    { sys_id: 'cat-laptops', title: 'Laptops' },
  ],
  'core_country.name': [
    { sys_id: 'de', label: 'Germany', value: 'DE' },
    { sys_id: 'pt', label: 'Portugal', value: 'PT' },
    { sys_id: 'fr', label: 'France', value: 'FR' },
    { sys_id: 'pl', label: 'Poland', value: 'PL' },
    { sys_id: 'se', label: 'Sweden', value: 'SE' },
    { sys_id: 'nl', label: 'Netherlands', value: 'NL' },
  ],
  'incident.category': [
    { sys_id: 'inc-access', label: 'Accounts and access', value: 'access' },
    { sys_id: 'inc-email', label: 'Email and calendar', value: 'email' },
    { sys_id: 'inc-hardware', label: 'Hardware', value: 'hardware' },
    { sys_id: 'inc-network', label: 'Network', value: 'network' },
    { sys_id: 'inc-software', label: 'Software', value: 'software' },
    { sys_id: 'inc-workshop', label: 'Workshop machines', value: 'workshop' },
  ],
};

/** Of a table. The values of a column come all at once. */
const MOST_RECORDS = 4;

/** Looks for a word among the records of a table, or of those that fit a condition such as "kind=building". */
export function searchTable(table: string, { keyword, encoded_query: condition }: Fields) {
  const [field = '', value = ''] = toText(condition).split('=');
  const word = toText(keyword).toLowerCase();
  return (TABLES[table] ?? [])
    .filter((record) => !field || record[field] === value)
    .filter((record) =>
      (record.name ?? record.label ?? record.title ?? '').toLowerCase().includes(word),
    )
    .slice(0, table.includes('.') ? undefined : MOST_RECORDS);
}
