/*
 * Sets up the departments and teams of the service desk once, when the module loads, and answers
 * who belongs to which. Short rows are turned into full records by createDepartment() and
 * createTeam(); teams point to their department by its position in DEPARTMENTS, so the order of
 * the rows there matters. Membership is read from the team records by isMember(), on which
 * describeService() builds a person's summary.
 */
import { people } from '../people/people';
import { HOUSE_TEAMS } from './houseTeams';

export type ServiceDepartment = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  readonly display_name: string;
  readonly description: string;
  /** The kind of department, by which messages name it. */
  readonly service_department: string;
  readonly service_department_type_id: string;
  readonly loc_display_preference: string;
  /**
   * createDepartment() sets "case" for all, so a department's allowed types should include it, as
   * those of each row below do.
   */
  readonly default_task_type: string;
  readonly allowed_high_level_task_types: readonly string[];
  /** Who answers technical questions about it. */
  readonly owner: number;
  readonly technical_contact: { readonly id: number };
  readonly sys_date_created: string;
  readonly sys_date_updated: string;
};

/** People who look after requests of one kind. */
export type ServiceTeam = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  readonly description: string;
  /** Of which kind it is: see `TEAM_CLASSIFICATIONS`. */
  readonly classification: number | null;
  readonly service_department: ServiceDepartment;
  /**
   * The first member, or 0 for a team without members.
   */
  readonly team_lead: number;
  readonly team_members: readonly {
    /**
     * The number of the membership, not of the person; isMember() compares the field "user".
     */
    readonly id: number;
    readonly user: number;
    readonly auth_group: 'SERVICE_LEAD' | 'SERVICE_AGENT';
  }[];
  readonly images: readonly { readonly image_480: string }[];
  readonly sys_date_created: string;
};

/**
 * Has to stand above DEPARTMENTS and TEAMS: their records are built while the module loads, and a
 * constant can't be read before its own line has run.
 */
const OPENED = '2021-03-01T08:00:00.000000Z';

const CASES = ['case', 'incident', 'qvr_service_request', 'action_item'];

/**
 * Ids follow the position, from 601 for IT to 605 for Purchasing, so a row put in between
 * renumbers those after it and shifts what TEAMS and ALL_TEAMS point to. The day of the update
 * counts down from 09 to 05; a tenth row would get day 00, which is no date.
 */
export const DEPARTMENTS: readonly ServiceDepartment[] = (
  [
    ['IT', 'IT', 'building_city', [...CASES, 'purchase_request'], 'Everything with a plug', 116],
    ['People', 'HR', 'none', ['case', 'action_item'], 'Contracts, holidays and courses', 112],
    ['Buildings', 'FACILITIES', 'building_floor', CASES, 'Rooms, doors, heat and light', 143],
    ['Finance', 'FINANCE', 'state_country', ['case', 'action_item'], 'Pay and expenses', 132],
    ['Purchasing', 'PROCUREMENT', 'building_city', ['case', 'purchase_request'], 'Orders', 104],
  ] as const
).map(([name, kind, preference, types, description, contact], index) =>
  createDepartment({
    id: 601 + index,
    name,
    kind,
    preference,
    types,
    description,
    contact,
    updated: `2024-02-0${9 - index}T08:00:00.000000Z`,
  }),
);

export function createDepartment({
  id,
  name,
  kind,
  preference,
  types,
  description,
  contact,
  updated,
}: {
  readonly id: number;
  readonly name: string;
  readonly kind: string;
  readonly preference: string;
  readonly types: readonly string[];
  readonly description: string;
  readonly contact: number;
  readonly updated: string;
}): ServiceDepartment {
  return {
    id,
    eid: toEid(id),
    name,
    display_name: name,
    description,
    service_department: kind,
    service_department_type_id: kind,
    loc_display_preference: preference,
    default_task_type: 'case',
    allowed_high_level_task_types: types,
    owner: contact,
    technical_contact: { id: contact },
    sys_date_created: OPENED,
    sys_date_updated: updated,
  };
}

/**
 * The second entry is a position in DEPARTMENTS: Payroll has 3, which is Finance. Ids count up
 * from 701, and those of the houses begin at 711, so there is room for ten rows before the two
 * collide.
 */
export const TEAMS: readonly ServiceTeam[] = (
  [
    ['Help Desk', 0, [116, people.serviceAgent.id, 126, 127], 'Laptops, phones and accounts'],
    ['Networks', 0, [116, 126], 'Cables, and what works without them'],
    ['People Partners', 1, [112, 129], 'Everything between first and last day'],
    ['Repairs', 2, [143], 'What is broken in the house'],
    ['Payroll', 3, [132, 131], 'Pay and expenses'],
    ['Orders', 4, [144, 145], 'What the shop doesn’t have'],
  ] as const
).flatMap(([name, departmentIndex, members, description], index): ServiceTeam[] => {
  const department = DEPARTMENTS[departmentIndex];
  // A row whose position leads to no department is left out without an error. The other teams keep
  // their ids, since the index still counts it.
  return department
    ? [createTeam({ id: 701 + index, name, description, department, members })]
    : [];
});

/** Those of the houses stand beside the teams that work on cases, all in the department "Buildings". */
export const ALL_TEAMS: readonly ServiceTeam[] = [
  ...TEAMS,
  ...HOUSE_TEAMS.map(([name, description, members, leads], index) =>
    createTeam({
      id: 711 + index,
      name,
      description,
      department: DEPARTMENTS[2]!,
      members,
      leads,
    }),
  ),
];

export function createTeam({
  id,
  name,
  description,
  department,
  members,
  leads = 1,
}: {
  readonly id: number;
  readonly name: string;
  readonly description: string;
  readonly department: ServiceDepartment;
  /** The first ones lead the others. */
  readonly members: readonly number[];
  /**
   * With more than one, each of the first members becomes a SERVICE_LEAD, while team_lead still
   * names just the first.
   */
  readonly leads?: number;
}): ServiceTeam {
  // Membership ids join the team and the position: the second member of team 701 gets 70101.
  // Beyond a hundred members they would run into those of team 702.
  return {
    id,
    eid: toEid(id),
    name,
    description,
    classification: null,
    service_department: department,
    team_lead: members[0] ?? 0,
    team_members: members.map((user, position) => ({
      id: id * 100 + position,
      user,
      auth_group: position < leads ? 'SERVICE_LEAD' : 'SERVICE_AGENT',
    })),
    images: [],
    sys_date_created: OPENED,
  };
}

/** Where a request goes for which nobody chose a team. */
export const DEFAULT_TEAM = TEAMS[0]!;

/**
 * No team means no members, so callers can pass on the result of a search that found nothing.
 */
export function isMember(team: ServiceTeam | undefined, userId: number): boolean {
  return team?.team_members.some(({ user }) => user === userId) ?? false;
}

/** The teams that somebody belongs to, and the same by department, as a person's record has them. */
export function describeService(
  userId: number,
  all: readonly ServiceTeam[] = TEAMS,
  departments: readonly ServiceDepartment[] = DEPARTMENTS,
) {
  // By default this looks at TEAMS alone, so teams of the houses count only if the caller passes a
  // list with them. Person 116 is in Help Desk and Networks, which gives two teams but one
  // department, IT, holding both. Departments without a team of theirs are dropped.
  const teams = all.filter((team) => isMember(team, userId));
  return {
    join_service_teams: teams.map(({ id, name }) => ({ id, name })),
    service_departments: departments
      .map((department) => ({
        id: department.id,
        department_display_name: department.display_name,
        service_teams: teams
          .filter((team) => team.service_department.id === department.id)
          .map(({ id, name }) => ({ id, team_name: name })),
      }))
      .filter(({ service_teams: found }) => found.length > 0),
  };
}

/**
 * Gives the id the shape of a UUID by padding it to twelve digits: 701 ends in "000000000701". The
 * same number gives the same eid for a task and a team, so an eid is unique only among records of
 * one kind.
 */
export function toEid(id: number): string {
  return `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`;
}
