import { Refusal } from '../engine/call';
import { getJobRoleName } from '../shop/jobRoles';
import type { World } from '../world';
import type { User } from './users';

type Test = (user: User) => boolean;
type Value = string | null | undefined;

/**
 * Reads whom a group means, such as `id == "12" | department__name == "Finance" AND mobile_type == "iOS"`: any of the
 * parts between " | ". The empty text means nobody, and no group means the agent.
 */
export function parseGroupExpression(text: string, world: World): Test {
  const parts = text ? cut(text, ' | ') : [];
  const tests = parts.map((part) => {
    const groups = cut(part, ' OR ').map((group) =>
      cut(group, ' AND ').map((term) => parseTerm(term, world)),
    );
    return (user: User) => groups.some((terms) => terms.every((test) => test(user)));
  });
  return (user) => !user.hidden_user && tests.some((test) => test(user));
}

const TERM = /^(\w+) (==|!=|>=|<=|IN|I?CONTAINS) ("[^"]*"(?:,"[^"]*")*)$/;
const EMPTY = /^(\w+) ISNULL true$/;

function parseTerm(term: string, world: World): Test {
  const [, name = EMPTY.exec(term)?.[1] ?? '', operator, operand = ''] = TERM.exec(term) ?? [];
  const read = Object.hasOwn(FIELDS, name) ? FIELDS[name] : undefined;
  if (!read) throw new Refusal(400, `This filter can't be read: ${term}`, 'filter');
  const values = operand.slice(1, -1).split('","');
  const compare = COMPARISONS[operator ?? ''];
  return (user) => {
    const found = read(user, world);
    return compare ? values.some((value) => compare(found, value)) : found == null;
  };
}

const COMPARISONS: Readonly<Record<string, (found: Value, value: string) => boolean>> = {
  '==': (found, value) => found === value,
  '!=': (found, value) => found !== value,
  IN: (found, value) => found === value,
  '>=': (found, value) => found != null && found >= value,
  '<=': (found, value) => found != null && found <= value,
  CONTAINS: (found, value) => found?.includes(value) === true,
  ICONTAINS: (found, value) => found?.toLowerCase().includes(value.toLowerCase()) === true,
};

const FIELDS: Readonly<Record<string, (user: User, world: World) => Value>> = {
  id: ({ id }) => String(id),
  first_name: ({ first_name: name }) => name,
  last_name: ({ last_name: name }) => name,
  email: ({ email }) => email,
  computer_type: ({ computer_type: type }) => type,
  mobile_type: ({ mobile_type: type }) => type,
  department__name: ({ department }) => department,
  job_role__name: ({ job_role: url }) => getJobRoleName(url),
  start_date: ({ start_date: day }) => day,
  since_last_interaction_date: getLastInteraction,
  /** A country's code, for everybody who works there. */
  location__name: (user, world) =>
    listPlacesOf(user, world).find(({ iso_country_code: code }) => code)?.iso_country_code,
  location__city: (user, world) =>
    listPlacesOf(user, world).find(({ location_type_name: type }) => type === 'city')?.name,
};

/** From the country down to the place itself. */
function listPlacesOf({ location }: User, { locations }: World) {
  const place = locations.all().find(({ url }) => url && location.endsWith(url));
  return place?.ancestry.ancestry_id_list.flatMap((id) => locations.get(id) ?? []) ?? [];
}

/** Some people have never written to the assistant. */
function getLastInteraction({ id, start_date: day }: User, { clock }: World): Value {
  const hasBegun = day != null && day <= clock.day(0);
  return hasBegun && id % 9 !== 0 ? clock.day(-((id * 7) % 60)) : null;
}

/** What stands in quotes belongs to a value. */
function cut(text: string, joiner: string): readonly string[] {
  const pieces = [''];
  for (const [index, piece] of text.split('"').entries()) {
    const [first = '', ...rest] = index % 2 === 0 ? piece.split(joiner) : [piece];
    pieces.push(`${pieces.pop()}${index > 0 ? '"' : ''}${first}`, ...rest);
  }
  return pieces;
}
