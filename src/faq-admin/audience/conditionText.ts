import {
  isAudienceList,
  type AudienceCondition,
  type AudienceEntry,
  type AudienceHolder,
  type AudienceList,
} from './records';

interface Term {
  /** Terms of the same field that follow each other are alternatives. */
  readonly field: string;
  readonly text: string;
}

const FIELDS: Readonly<Record<AudienceList, readonly [field: string, operator: string]>> = {
  locations: ['#user.location.code.label', 'IEW'],
  departments: ['#user.department.ancestry.ancestry_id_list', 'INTC'],
  job_roles: ['#user.job_role.id', 'EQ'],
  computerType: ['#user.computer_type', 'EQ'],
  mobileType: ['#user.mobile_type', 'EQ'],
  deviceType: ['$IT_OperatingSystems', 'EQ'],
};

const FLAGS: Readonly<Record<string, Term>> = {
  include_new_hire: {
    field: '#user.user_state',
    text: '#user.user_state__EQ=MANAGER_CONFIRMED',
  },
  include_remote: {
    field: '#user.remote_worker',
    text: '#user.remote_worker__IBOOL=True',
  },
};

/** Writes an audience as the server reads it. Everybody is the empty text. */
export function buildConditionText({ locationdeptrole: condition }: AudienceHolder): string {
  const terms = Object.entries(condition ?? {}).flatMap(([key, value]) => writeTerms(key, value));
  return terms
    .map(({ field, text }, index) => {
      const before = terms[index - 1];
      return `${before ? (before.field === field ? '&OR' : '&') : ''}${text}`;
    })
    .join('');
}

/**
 * The text to save for an answer: the stored one, word for word, unless somebody has changed whom it is for. Reading
 * loses how the parts of a text were joined, so that writing it anew could mean other people.
 */
export function updateConditionText(stored: string, holder: AudienceHolder): string {
  const text = buildConditionText(holder);
  const { condition } = readConditionText(stored);
  return text === buildConditionText({ locationdeptrole: condition }) ? stored : text;
}

function writeTerms(key: string, value: AudienceCondition[string]): readonly Term[] {
  if (Array.isArray(value)) {
    const entries = value as readonly AudienceEntry[];
    return entries.map((entry) =>
      isAudienceList(key) ? writeEntry(key, entry) : { field: key, text: key },
    );
  }
  const flag = value === true && Object.hasOwn(FLAGS, key) ? FLAGS[key] : undefined;
  return flag ? [flag] : [];
}

function writeEntry(list: AudienceList, { id, code }: AudienceEntry): Term {
  const [field, operator] = FIELDS[list];
  if (list !== 'locations') return { field, text: `${field}__${operator}=${id}` };
  // Every code ends with an empty one: a place without a code would mean all places.
  return code
    ? { field, text: `${field}__${operator}=${code}` }
    : { field, text: `#user.location.ancestry.ancestry_id_list__INTC=${id || 0}` };
}

type Pattern = readonly [text: string, key: AudienceList | 'include_new_hire' | 'include_remote'];

/** Terms that are known, in the order in which a condition gets their keys. */
const listPatterns = (location: string): readonly Pattern[] => [
  ['user.job_role__EQ=', 'job_roles'],
  ['user.job_role.id__EQ=', 'job_roles'],
  [location, 'locations'],
  ['user.department.ancestry.ancestry_id_list__INTC=', 'departments'],
  ['user.user_state__EQ=', 'include_new_hire'],
  ['user.remote_worker__IBOOL=', 'include_remote'],
  ['user.computer_type__EQ=', 'computerType'],
  ['user.mobile_type__EQ=', 'mobileType'],
  ['IT_OperatingSystems__EQ=', 'deviceType'],
];

const BY_CODE = listPatterns('user.location.code.label__IEW=');
const BY_ID = listPatterns('user.location.ancestry.ancestry_id_list__INTC=');

export type AudienceValues = Readonly<Record<AudienceList, readonly string[]>>;

/** Reads an audience that will be edited, with the codes and ids whose names are still to be looked up. */
export function readConditionText(text: string | null | undefined): {
  readonly condition: AudienceCondition;
  readonly values: AudienceValues;
} {
  const condition = readTerms(splitTerms(text), BY_CODE, (code) => ({ code, id: '', name: '' }));
  const list = (key: AudienceList) =>
    (condition[key] ?? []).map((entry) => String(entry.code ?? entry.id));
  return {
    condition,
    values: {
      computerType: list('computerType'),
      departments: list('departments'),
      deviceType: list('deviceType'),
      job_roles: list('job_roles'),
      locations: list('locations'),
      mobileType: list('mobileType'),
    },
  };
}

/** Reads an audience to show it. It knows places by their id and isn't made to be written again. */
export function readShownCondition(text: string | null | undefined): AudienceCondition {
  const terms = splitTerms(text).map((term) => term.replace('#', ''));
  return readTerms(terms, BY_ID, (id) => ({ id, name: '' }));
}

function splitTerms(text: string | null | undefined): readonly string[] {
  return (text ?? '').split(/&OR|&/).filter(Boolean);
}

function readTerms(
  terms: readonly string[],
  patterns: readonly Pattern[],
  createPlace: (value: string) => AudienceEntry,
): AudienceCondition {
  const condition: Record<string, readonly AudienceEntry[] | boolean> = {};
  for (const [index, [pattern, key]] of patterns.entries()) {
    for (const term of terms) {
      if (index === 0 && !patterns.some(([known]) => term.includes(known))) {
        condition[term] = [{ id: null, name: term }];
      }
      if (!term.includes(pattern)) continue;
      if (!isAudienceList(key)) {
        condition[key] = true;
        continue;
      }
      const value = term.slice(term.indexOf(pattern) + pattern.length);
      const known = condition[key];
      condition[key] = [
        ...(Array.isArray(known) ? (known as readonly AudienceEntry[]) : []),
        key === 'locations' ? createPlace(value) : createEntry(key, value),
      ];
    }
  }
  return condition;
}

function createEntry(key: AudienceList, id: string): AudienceEntry {
  return { id, name: key === 'computerType' || key === 'mobileType' ? id : '' };
}
