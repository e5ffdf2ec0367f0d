import { Table, type Fields } from '../engine/records';
import {
  CATEGORIES,
  SEARCH_CONDITIONS,
  SUBSTATES,
  TEAM_CLASSIFICATIONS,
  type Category,
  type SearchCondition,
  type Substate,
} from './kinds';
import { LOCAL_DEPARTMENTS, MORE_CATEGORIES } from './localDepartments';
import {
  ALL_TEAMS,
  DEFAULT_TEAM,
  DEPARTMENTS,
  type ServiceDepartment,
  type ServiceTeam,
} from './teams';

/** Where the tickets of a department go. */
export type DepartmentRoute = {
  readonly id: number;
  readonly service_department: number;
  readonly route_to: string;
};

/** A place that a team looks after. */
export type TeamLocation = {
  readonly id: number;
  readonly label: string;
  readonly location: number;
  readonly service_team: number;
};

/** How the service desk is set up: its departments and teams, and what their cases can be about. */
export class Desk {
  readonly departments = new Table<ServiceDepartment>([...DEPARTMENTS, ...LOCAL_DEPARTMENTS]);
  readonly routes = new Table<DepartmentRoute>(
    this.departments.all().map(({ id, service_department: kind }) => ({
      id: id + 1000,
      service_department: id,
      route_to: kind === 'PAYROLL' ? 'THIRD_PARTY' : 'QUARVEL',
    })),
  );
  readonly teams = new Table<ServiceTeam>(
    ALL_TEAMS.map((team) => ({
      ...team,
      classification:
        TEAM_CLASSIFICATIONS.find(
          ({ service_department: kind }) => kind === team.service_department.service_department,
        )?.id ?? null,
    })),
  );
  readonly teamLocations = new Table<TeamLocation>();
  readonly substates = new Table<Substate>(SUBSTATES);
  readonly conditions = new Table<SearchCondition>(SEARCH_CONDITIONS);
  readonly categories = new Table<Category>([...CATEGORIES, ...MORE_CATEGORIES]);
  /** Who has the rights of a department's contact, by department. */
  readonly contacts = new Map<number, ReadonlySet<number>>(
    this.departments.all().map(({ id, owner }) => [id, new Set([owner])]),
  );
  /** Where a request goes for which nobody chose a team. */
  defaultTeamId = DEFAULT_TEAM.id;

  /** With its department as it is now. */
  findTeam(id: unknown): ServiceTeam | undefined {
    const team = this.teams.get(Number(id));
    const department = this.departments.get(team?.service_department.id);
    return team && { ...team, service_department: department ?? team.service_department };
  }

  findTeamsOf(userId: number): ServiceTeam[] {
    return this.allTeams().filter(({ team_members: members }) =>
      members.some(({ user }) => user === userId),
    );
  }

  /** Of a department, the first one first. */
  listConditions(departmentEid: string | undefined): SearchCondition[] {
    return this.conditions
      .all()
      .filter(({ service_department: eid }) => eid === departmentEid)
      .toSorted((one, other) => one.order_of_execution - other.order_of_execution);
  }

  allTeams(): ServiceTeam[] {
    return this.teams.all().flatMap(({ id }) => this.findTeam(id) ?? []);
  }
}

/** Lists, and the answers to changes, name the department of a team by its id alone. */
export function showTeamInList(team: ServiceTeam): Fields {
  return { ...team, service_department: team.service_department.id };
}
