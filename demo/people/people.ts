/** Everybody who works at the demo company, and the one password that opens all their accounts. */
export const PASSWORD = 'sunflower';

export interface Person {
  readonly id: number;
  readonly eid: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly email: string;
  readonly title: string;
  /** Code of the department, see `places.ts`. */
  readonly department: string;
  /** Code of the floor, building or city where the person works, see `places.ts`. */
  readonly place: string;
  readonly manager: number | null;
  readonly groups: readonly string[];
  readonly account: 'open' | 'locked' | 'inactive';
  /** Days since the first working day; negative before it. */
  readonly daysHere: number;
}

/** The people whom tests, journeys and the sign-in hints name by what they may do. */
export const people = {
  employee: person(101, 'Maya', 'Lindqvist', 'Product Designer', 'design', 'BER-2', 102),
  manager: person(102, 'Tomás', 'Herrera', 'Head of Design', 'design', 'BER-2', 110, ['MANAGER']),
  serviceAgent: person(103, 'Priya', 'Raman', 'IT Support Specialist', 'helpdesk', 'BER-1', 116, [
    'SERVICE_AGENT',
    'AGENT',
  ]),
  catalogManager: person(104, 'Kofi', 'Mensah', 'Purchasing Lead', 'purchasing', 'LIS-1', 113, [
    'CATALOG_MANAGER',
  ]),
  admin: person(105, 'Ingrid', 'Solberg', 'Workplace Systems Lead', 'it', 'BER-1', 116, ['ADMIN']),
  virtualAgent: person(2, 'Tellwyn', '', 'Virtual Assistant', 'it', 'BER', null, ['AGENT']),
  /** Too many wrong passwords: signing in is refused. */
  lockedOut: {
    ...person(146, 'Bram', 'Verhoeven', 'Carpenter', 'workshop', 'LIS-0', 122),
    account: 'locked',
  },
  /** Has left: can still sign in, to an account that isn't active any more. */
  leaver: {
    ...person(147, 'Sofía', 'Quiroga', 'Sales Assistant', 'sales', 'TOR-1', 114),
    account: 'inactive',
  },
} as const satisfies Record<string, Person>;

export type PersonKey = keyof typeof people;

const colleagues: readonly Person[] = [
  person(110, 'Amara', 'Okafor', 'Chief Executive', 'company', 'BER-3', null, ['MANAGER']),
  person(111, 'Henrik', 'Dahl', 'Chief Financial Officer', 'finance', 'BER-3', 110, ['MANAGER']),
  person(112, 'Leilani', 'Kahale', 'Head of People', 'people', 'BER-3', 110, [
    'MANAGER',
    'HR_CONTACT',
    'ANNOUNCER',
    'SERVICE_LEAD',
  ]),
  person(113, 'Rui', 'Carvalho', 'Head of Operations', 'operations', 'LIS-1', 110, [
    'MANAGER',
    'OPERATIONS',
  ]),
  person(114, 'Camille', 'Tremblay', 'Head of Sales', 'sales', 'TOR-1', 110, ['MANAGER']),
  person(115, 'Łukasz', 'Świątek', 'Head of Engineering', 'engineering', 'BER-2', 110, ['MANAGER']),
  person(116, 'Naledi', 'Mokoena', 'Head of IT', 'it', 'BER-1', 113, [
    'MANAGER',
    'IT_CONTACT',
    'SERVICE_LEAD',
    'FAQ_ADMIN',
  ]),
  person(117, 'Yuki', 'Tanabe', 'Furniture Designer', 'design', 'TYO-1', 102),
  { ...person(118, 'Anke', "'t Hooft", 'Illustrator', 'design', 'BER-2', 102), daysHere: 62 },
  { ...person(119, 'Mateo', 'Ibarra', 'Design Researcher', 'design', 'TOR-1', 102), daysHere: 33 },
  {
    ...person(120, 'Þóra', 'Jónsdóttir', 'Materials Designer', 'design', 'BER-2', 102),
    daysHere: 45,
  },
  person(121, 'Deniz', 'Aydın', 'Software Engineer', 'engineering', 'BER-2', 115),
  person(122, 'Beatriz', 'Fonseca', 'Workshop Manager', 'workshop', 'LIS-0', 113, ['MANAGER']),
  person(123, 'Oluwaseun', 'Adeyemi', 'Software Engineer', 'engineering', 'NBO-1', 115),
  person(124, 'Mai', 'Nguyễn', 'Quality Engineer', 'engineering', 'TYO-1', 115),
  person(125, 'Zoë', "O'Connor", 'Data Analyst', 'engineering', 'BER-2', 115),
  person(126, 'Ravi', 'Deshpande', 'Network Engineer', 'it', 'BER-1', 116, [
    'SERVICE_AGENT',
    'FAQ_EDITOR',
    '_DIRECTORY_SYNC',
  ]),
  person(127, 'Chloé', 'Marchand', 'Support Specialist', 'helpdesk', 'TOR-1', 116, [
    'SERVICE_AGENT',
  ]),
  person(128, 'Samir', 'Haddad', 'Recruiter', 'people', 'BER-3', 112, ['HR_RECRUITER']),
  person(129, 'Emília', 'Kovács', 'People Partner', 'people', 'BER-3', 112, [
    'HR_CONTACT',
    'SERVICE_AGENT',
  ]),
  person(130, 'Grace', 'Wanjiru', 'Learning Lead', 'people', 'NBO-1', 112, ['ENABLEMENT']),
  person(131, 'Jonas', 'Weber', 'Accountant', 'finance', 'BER-3', 111, ['SERVICE_AGENT']),
  person(132, 'Farida', 'Rahimi', 'Payroll Specialist', 'finance', 'BER-3', 111, [
    'PAYROLL_ADMIN',
    'SERVICE_LEAD',
  ]),
  person(133, 'Diego', 'Salazar', 'Financial Controller', 'finance', 'TOR-1', 111),
  person(134, 'Hannah', 'Goldberg', 'Account Manager', 'sales', 'TOR-1', 114),
  person(135, 'Kenji', 'Mori', 'Account Manager', 'sales', 'TYO-1', 114),
  person(136, 'Wanjiku', 'Kamau', 'Account Manager', 'sales', 'NBO-1', 114),
  person(137, 'Elif', 'Şahin', 'Marketing Manager', 'marketing', 'BER-2', 114, ['ANNOUNCER']),
  person(138, 'Noah', 'Fitzgerald', 'Copywriter', 'marketing', 'TOR', 137),
  person(139, 'João', 'Batista', 'Carpenter', 'workshop', 'LIS-0', 122),
  person(140, 'Inês', 'Moreira', 'Upholsterer', 'workshop', 'LIS-0', 122),
  person(141, 'Pavel', 'Novotný', 'Finisher', 'workshop', 'LIS-0', 122),
  person(142, 'Aisha', 'Bello', 'Logistics Planner', 'operations', 'LIS-1', 113, [
    'ONBOARD_SCHEDULER',
  ]),
  {
    ...person(143, 'Matti', 'Virtanen', 'Facilities Manager', 'operations', 'BER-1', 113, [
      'SITE_MANAGER',
      'SERVICE_LEAD',
    ]),
    // He celebrates ten years.
    daysHere: 3655,
  },
  person(144, 'Xiadani', 'Cruz', 'Buyer', 'purchasing', 'LIS-1', 104, ['SERVICE_LEAD']),
  person(145, 'Oksana', 'Melnyk', 'Buyer', 'purchasing', 'BER-1', 104, ['SERVICE_AGENT']),
  { ...person(148, 'Tariq', 'Aziz', 'Product Designer', 'design', 'BER-2', 102), daysHere: 4 },
  {
    ...person(149, 'Linnea', 'Ek', 'Software Engineer', 'engineering', 'BER-2', 115),
    daysHere: 11,
  },
  { ...person(150, 'Marcus', 'Boateng', 'Carpenter', 'workshop', 'LIS-0', 122), daysHere: -6 },
  { ...person(151, 'Sana', 'Qureshi', 'Photographer', 'marketing', 'BER-2', 137), daysHere: -10 },
];

export const everybody: readonly Person[] = [...Object.values(people), ...colleagues];

function person(
  id: number,
  firstName: string,
  lastName: string,
  title: string,
  department: string,
  place: string,
  manager: number | null,
  groups: readonly string[] = [],
): Person {
  return {
    id,
    eid: `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`,
    firstName,
    lastName,
    email: getCompanyAddress(`${firstName} ${lastName}`.trim()),
    title,
    department,
    place,
    manager,
    groups,
    account: 'open',
    daysHere: 90 + ((id * 97) % 2400),
  };
}

/** "Łukasz Świątek" signs in as "lukasz.swiatek". */
export function getCompanyAddress(name: string): string {
  return `${toLatin(name)}@aldermoor.example`;
}

function toLatin(name: string): string {
  const letters: Record<string, string> = { ł: 'l', þ: 'th', ı: 'i', ð: 'd', ø: 'o', ß: 'ss' };
  return name
    .toLowerCase()
    .replace(/[łþıðøß]/g, (letter) => letters[letter] ?? letter)
    .normalize('NFD')
    .replace(/[^a-z ]/g, '')
    .replaceAll(' ', '.');
}
