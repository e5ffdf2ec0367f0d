/*
 * Turns a seed's short audience words into a condition string, and decides whether such a
 * condition fits a given user. writeAudience joins its terms with &, while isMeant takes a
 * condition apart again and runs the terms, through parseFilter, against the record that describe
 * builds. The field paths written by the one therefore have to exist in the record built by the
 * other.
 */
import { parseFilter } from '../engine/filter';
import type { Fields } from '../engine/records';
import type { User } from '../people/users';
import { findByCode } from '../people/places';
import { JOB_ROLES } from '../shop/jobRoles';
import type { World } from '../world';

type Places = Pick<World, 'departments' | 'locations'>;

/** Kinds of computers, by the ids under which conditions name them. */
const SYSTEMS: Readonly<Record<string, string>> = {
  '7cde217e-3dda-4130-be64-127115e3577f': 'Macintosh',
  'b92b78ac-e2e4-4f4a-9cb0-751ea79e2ffd': 'Windows',
  '17acb99c-16c8-4f25-9402-1a03134a4cf2': 'Android',
  '198da043-1439-461b-b206-98e6459a9b99': 'iOS',
};

/** Writes the condition that a seed's short words stand for, such as "place:BER role:Carpenter". */
export function writeAudience(words: string, { departments }: Places): string {
  // Spaces separate the words, so a value can't hold one: "role:Head Carpenter" would throw at
  // "Carpenter". For computers an underscore stands in for the space, but only the first is
  // replaced.
  const terms = words.split(' ').map((word) => {
    const [kind = '', value = ''] = word.split(':');
    const write: Readonly<Record<string, () => string>> = {
      place: () => `#user.location.code.label__IEW=${value}`,
      team: () =>
        `#user.department.ancestry.ancestry_id_list__INTC=${findByCode(departments, value).id}`,
      role: () =>
        `#user.job_role.id__EQ=${JOB_ROLES.find(({ name }) => name === value)?.id ?? value}`,
      computer: () => `#user.computer_type__EQ=${value.replace('_', ' ')}`,
      mobile: () => `#user.mobile_type__EQ=${value}`,
      // No picker of the console knows languages: such a condition was written by hand.
      language: () => `#user.preferred_language_id__ISW=${value}`,
      new: () => '#user.user_state__EQ=USER_ACTIVE',
      remote: () => '#user.remote_worker__IBOOL=True',
    };
    const term = write[kind]?.();
    if (!term) throw new Error(`No audience is called "${word}".`);
    return term;
  });
  return terms.join('&');
}

/** Whether a condition means somebody. Neighbours of one field are alternatives, and so is what "OR" joins. */
export function isMeant(condition: string, user: User, places: Places): boolean {
  const record = describe(user, places);
  // Groups must all hold, and one term is enough within a group. a=1&a=2&b=3 reads as (a is 1 or
  // 2) and b is 3, while a=1&b=3&a=2 makes three groups and asks for both values of a. An empty
  // condition makes no group and so means everybody.
  const groups: string[][] = [];
  let lastField = '';
  for (const part of condition.split('&').filter(Boolean)) {
    const isAlternative = part.startsWith('OR');
    const term = part.replace(/^OR/, '').replace(/^[#$]/, '');
    const field = term.split('__')[0] ?? '';
    const group = groups.at(-1);
    if (group && (isAlternative || field === lastField)) group.push(term);
    else groups.push([term]);
    lastField = field;
  }
  return groups.every((terms) =>
    terms.some((term) => /__!?[A-Z]+=/.test(term) && parseFilter(term)(record)),
  );
}

function describe(user: User, { departments, locations }: Places): Fields {
  // An empty url has to be skipped, because any string ends with it and the first such place would
  // win.
  const place = locations.all().find(({ url }) => url && user.location.endsWith(url));
  const above = place?.ancestry.ancestry_id_list.flatMap((id) => locations.get(id) ?? []) ?? [];
  const team = departments.all().find(({ name }) => name === user.department);
  const devices = [user.computer_type, user.mobile_type];
  // The id of a job role is the last part but one of its address: ".../7/" ends in "7" and "" once
  // split, which gives "7".
  return {
    user: {
      ...user,
      location: {
        code: { label: above.map(({ code }) => code) },
        ancestry: { ancestry_id_list: place?.ancestry.ancestry_id_list },
      },
      department: { ancestry: { ancestry_id_list: team?.ancestry.ancestry_id_list } },
      job_role: { id: user.job_role?.split('/').at(-2) },
    },
    IT_OperatingSystems: Object.keys(SYSTEMS).filter((id) =>
      devices.some((device) => device?.startsWith(SYSTEMS[id] ?? '-')),
    ),
  };
}
