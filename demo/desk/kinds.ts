/*
 * Builds the fixed vocabulary for cases once, while the module loads: classifications, categories,
 * states, types, substates and the conditions tied to certain steps. Ids come from a base number
 * plus the position in a list, and eids are made from the same numbers, so moving an entry
 * renumbers what follows it. Later lists look up earlier ones (CATEGORIES needs the
 * classifications, SUBSTATES needs TYPES and STATUSES), which fixes their order here.
 */
import { MATERIALS } from './houseTeams';
import { TEAMS, toEid } from './teams';

/** What the platform knows that cases can be about, by kind of department. */
const CLASSIFICATIONS: Readonly<Record<string, readonly string[]>> = {
  COMPLIANCE: ['Audits', 'Training records'],
  FACILITIES: ['Building fabric', 'Cleaning', 'Furniture', 'Heat and light', 'Keys and access'],
  FINANCE: ['Expenses', 'Invoices', 'Payslips'],
  HR: ['Benefits', 'Contracts', 'Courses', 'Holidays'],
  IT: ['Accounts', 'Hardware', 'Meeting rooms', 'Network', 'Printing', 'Software', 'Telephones'],
  LEGAL: ['Contracts to check', 'Data protection'],
  MARKETING: ['Events', 'Printed matter'],
  OTHER: ['Anything else'],
  PAYROLL: ['Payslips', 'Taxes'],
  PROCUREMENT: ['Deliveries', 'Suppliers'],
  SALES: ['Offers', 'Showroom'],
  SECURITY: ['Alarms', 'First aid', 'Visitors'],
};

/**
 * Object.keys gives the kinds in the order written above, so COMPLIANCE gets 11 and SECURITY, the
 * twelfth, 22.
 */
export const DEPARTMENT_KINDS = Object.keys(CLASSIFICATIONS).map((name, index) => ({
  id: 11 + index,
  eid: toEid(11 + index),
  name,
}));

/**
 * Flattened before it is numbered, so the ids run on across kinds: Audits is 851, Training records
 * 852, and Building fabric, the first of FACILITIES, 853.
 */
export const TASK_CLASSIFICATIONS = Object.entries(CLASSIFICATIONS)
  .flatMap(([kind, names]) => names.map((name) => ({ name, service_department: kind })))
  .map((classification, index) => ({ id: 851 + index, ...classification }));

/** What the company calls otherwise than the platform does. */
const PLATFORM_NAMES: Readonly<Record<string, string>> = {
  Laptops: 'Hardware',
  Phones: 'Telephones',
  Wireless: 'Network',
  'Remote access': 'Network',
  'Doors and keys': 'Keys and access',
};

/**
 * Looks within one kind only, because a name such as Payslips occurs under two of them. The
 * company's word is translated first: Laptops with IT becomes Hardware, 866. A name the kind
 * doesn't have falls back to the kind's first entry, so Roof with FACILITIES gives 853. Null is
 * left for a kind that has no entries.
 */
export function findClassification(name: string, kind = ''): number | null {
  const known = TASK_CLASSIFICATIONS.filter(
    ({ service_department }) => service_department === kind,
  );
  const own = known.find((one) => one.name === (PLATFORM_NAMES[name] ?? name));
  return (own ?? known[0])?.id ?? null;
}

/** What cases can be about, by team. The times are hours until the first answer and until all is settled. */
const CATEGORIES_BY_TEAM: Readonly<
  Record<number, Readonly<Record<string, readonly [number, number]>>>
> = {
  701: {
    Laptops: [4, 24],
    Accounts: [2, 8],
    Phones: [8, 48],
    Printing: [8, 48],
    'Meeting rooms': [2, 8],
    Software: [8, 72],
  },
  702: { Wireless: [2, 8], 'Remote access': [4, 24] },
  703: { Contracts: [24, 120], Holidays: [24, 72], Courses: [24, 240] },
  704: { 'Heat and light': [4, 48], 'Doors and keys': [4, 24], Furniture: [24, 240] },
  705: { Payslips: [24, 72], Expenses: [24, 120] },
  706: { Suppliers: [24, 120], Deliveries: [8, 48] },
};

export type Category = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  /**
   * The department's id, or 0 when the category's team isn't in TEAMS.
   */
  readonly service_department: number;
  readonly teams: readonly number[];
  readonly classification: number | null;
  /**
   * Made from the category's own name, not from the classification that was found: Doors and keys
   * gives doors_and_keys.
   */
  readonly classification_name: string;
  /** In minutes. */
  readonly response_sla: number;
  readonly resolve_sla: number;
  readonly keywords: unknown;
  readonly sys_date_created: string;
  readonly sys_date_updated: string;
};

/**
 * Object.entries gives whole-number keys in ascending order, so teams count from 701 up wherever
 * they stand in the table. The eighteen entries take 651 to 668; MORE_CATEGORIES starts at 671,
 * which leaves two ids free in between.
 */
export const CATEGORIES: readonly Category[] = Object.entries(CATEGORIES_BY_TEAM)
  .flatMap(([teamId, categories]) =>
    Object.entries(categories).map(([name, hours]) => ({ teamId: Number(teamId), name, hours })),
  )
  .map(({ hours: [response, resolve], name, teamId }, index) => {
    const id = 651 + index;
    const team = TEAMS.find((candidate) => candidate.id === teamId);
    // Hours become minutes here: Laptops with 4 and 24 gets 240 and 1440.
    return {
      id,
      eid: toEid(id),
      name,
      service_department: team?.service_department.id ?? 0,
      teams: [teamId],
      classification: findClassification(name, team?.service_department.service_department),
      classification_name: name.toLowerCase().replaceAll(' ', '_'),
      response_sla: response * 60,
      resolve_sla: resolve * 60,
      keywords: [],
      sys_date_created: '2021-03-01T08:00:00.000000Z',
      sys_date_updated: '2021-09-01T08:00:00.000000Z',
    };
  });

/** A label begins with a capital, and is the state's own word otherwise. */
const toLabel = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).replaceAll('_', ' ');

/**
 * The place in the list makes the eid: pending_approval, the fourth, has toEid(504) and the label
 * Pending approval. A new state belongs at the end, or the eids after it shift.
 */
export const STATUSES = [
  'open',
  'assigned',
  'submitted',
  'pending_approval',
  'approved',
  'rejected',
  'resolved',
  'closed',
  'discarded',
  'cancelled_by_agent',
  'cancelled_by_user',
].map((status, index) => ({ eid: toEid(501 + index), status, label: toLabel(status) }));

/**
 * The prefix is dropped from the label only, so qvr_service_request and service_request are both
 * labelled Service request. Tell them apart by type or eid.
 */
export const TYPES = [
  'case',
  'incident',
  'qvr_service_request',
  'service_request',
  'purchase_request',
  'action_item',
].map((type, index) => ({
  eid: toEid(531 + index),
  type,
  label: toLabel(type.replace('qvr_', '')),
}));

/**
 * Both teams are picked by position, so reordering TEAMS hands the substates below to other teams.
 */
const HELP_DESK = TEAMS[0];
const REPAIRS = TEAMS[3];

/** What teams make of a state: team, type of case, state, words, and whether they are still in use. */
export type Substate = {
  readonly id: number;
  readonly eid: string;
  readonly label: string;
  readonly sub_status: string;
  /** The eid of the team, of the type and of the state. */
  readonly service_team: string;
  readonly task_type?: string;
  readonly task_type_name?: string;
  readonly task_type_label?: string;
  /**
   * These three describe the state that the substate refines, not another substate.
   */
  readonly parent?: string;
  readonly parent_name?: string;
  readonly parent_label?: string;
  readonly order: number;
  readonly active: boolean;
};

/**
 * The remainders spread the generated rows over types, states and use. For a crane, index 13 of
 * the materials, 13 % 9 is 4, so incident; 13 % 7 is 6, so open; 13 % 5 is 3, so no longer active.
 */
export const SUBSTATES: readonly Substate[] = (
  [
    [HELP_DESK, 'case', 'open', 'Waiting for a part', true],
    [HELP_DESK, 'case', 'open', 'Waiting for an answer', true],
    [HELP_DESK, 'case', 'open', 'With the supplier', true],
    [HELP_DESK, 'case', 'open', 'In the drawer', false],
    [HELP_DESK, 'incident', 'open', 'Being watched', true],
    [HELP_DESK, 'case', 'resolved', 'Repaired', true],
    [HELP_DESK, 'case', 'resolved', 'Replaced', true],
    [REPAIRS, 'case', 'open', 'On the ladder', true],
    [REPAIRS, 'case', 'open', 'Waiting for paint', true],
    ...MATERIALS.map(
      (material, index) =>
        [
          REPAIRS,
          index % 9 === 4 ? 'incident' : 'case',
          index % 7 === 5 ? 'resolved' : 'open',
          `Waiting for ${material}`,
          index % 5 !== 3,
        ] as const,
    ),
  ] as const
).map(([team, typeName, statusName, label, active], index) => {
  // Counts written and generated rows together: a crane is at index 22, with id 583 and order 230.
  const id = 561 + index;
  return {
    id,
    eid: toEid(id),
    label,
    sub_status: label,
    service_team: team?.eid ?? '',
    ...nameKinds(
      TYPES.find(({ type: name }) => name === typeName)?.eid,
      STATUSES.find(({ status: name }) => name === statusName)?.eid,
    ),
    order: (index + 1) * 10,
    active,
  };
});

/** Substates also carry the names of their type and state. */
export function nameKinds(typeEid: string | undefined, statusEid: string | undefined) {
  // Takes eids, not names. One that is undefined or unknown leaves its three fields undefined
  // instead of failing. SUBSTATES can call this from above because functions are hoisted, but
  // TYPES and STATUSES must already be filled by then.
  const type = TYPES.find(({ eid }) => eid === typeEid);
  const status = STATUSES.find(({ eid }) => eid === statusEid);
  return {
    task_type: type?.eid,
    task_type_name: type?.type,
    task_type_label: type?.label,
    parent: status?.eid,
    parent_name: status?.status,
    parent_label: status?.label,
  };
}

/** Which kinds of teams a kind of department has. */
export const TEAM_CLASSIFICATIONS = DEPARTMENT_KINDS.flatMap(({ name: kind }) => [
  { name: 'First contact', description: 'Answers first, and passes on the rest', kind },
  { name: 'Specialists', description: 'Gets what needs more time', kind },
  { name: 'On site', description: 'Comes to where the trouble is', kind },
]).map(({ description, kind, name }, index) => ({
  id: 901 + index,
  name,
  description,
  service_department: kind,
}));

/** Before which steps agents have to ask the virtual agent. Everything but the department may be left open. */
export type SearchCondition = {
  readonly id: number;
  readonly eid: string;
  readonly action: string;
  readonly service_department: string;
  /**
   * Null here, in task_type or in task_category matches everything when findConditions picks what
   * applies to a task.
   */
  readonly service_team: string | null;
  readonly task_intent: string | null;
  readonly task_type: string | null;
  readonly task_category: string | null;
  readonly order_of_execution: number;
  readonly order_at_bottom: boolean;
  readonly is_active: boolean;
};

/**
 * Takes the first category of that name. A name that isn't there gives null, which widens the
 * condition to all categories.
 */
const findCategoryEid = (name: string) =>
  CATEGORIES.find((category) => category.name === name)?.eid ?? null;

/**
 * Each entry overrides the defaults spread before it, which is how the third ends up inactive and
 * bound to one team. task_type stands after the spread because its lookup may give undefined, and
 * that has to become null.
 */
export const SEARCH_CONDITIONS: readonly SearchCondition[] = [
  { action: 'RESOLVE_TASK', task_category: findCategoryEid('Doors and keys') },
  { action: 'REASSIGN_SERVICE_TEAM', task_intent: 'laptop', task_type: TYPES[1]?.eid },
  { action: 'REASSIGN_SERVICE_TEAM', service_team: toEid(704), is_active: false },
].map((condition, index) => ({
  id: 961 + index,
  eid: toEid(961 + index),
  service_department: toEid(603),
  service_team: null,
  task_intent: null,
  task_category: null,
  order_of_execution: index,
  order_at_bottom: false,
  is_active: true,
  ...condition,
  task_type: condition.task_type ?? null,
}));
