/*
 * Makes the departments that each place runs for itself and a long list of house-repair
 * categories, as fixed data built when the module loads. Places are crossed with services and
 * numbered in one run, then createDepartment turns each row into a department. The categories have
 * the same shape as those in CATEGORIES and use findClassification in the same way.
 */
import { findClassification, type Category } from './kinds';
import { createDepartment, toEid, type ServiceDepartment } from './teams';

/** What people in one place see to for themselves. They have no teams yet. */
const LOCAL_SERVICES = [
  ['Front Desk', 'FACILITIES', 'Visitors, parcels and keys'],
  ['Payroll', 'PAYROLL', 'Payslips and taxes of the country'],
  ['Contracts', 'LEGAL', 'Leases, suppliers and what has to be signed'],
  ['Safety', 'SECURITY', 'Alarms, first aid and the fire drill'],
] as const;

const PLACES = [
  ['Berlin', 105],
  ['Lisbon', 113],
  ['Toronto', 114],
  ['Tokyo', 117],
  ['Nairobi', 110],
] as const;

/**
 * Five places times four services take the ids 606 to 625, and the nameless department gets 626.
 * The remainders keep month and day valid: index 12 gives 2022-04-12.
 */
export const LOCAL_DEPARTMENTS: readonly ServiceDepartment[] = [
  ...PLACES.flatMap(([place, contact]) =>
    LOCAL_SERVICES.map(([name, kind, description]) => ({
      name: `${name} ${place}`,
      kind,
      description,
      contact,
    })),
  ),
  // Came from another system, which had no name for it.
  { name: '', kind: 'OTHER', description: 'Brought over from the old desk', contact: 105 },
].map((department, index) =>
  createDepartment({
    ...department,
    id: 606 + index,
    preference: 'none',
    types: ['case', 'action_item'],
    updated: `2022-0${1 + (index % 9)}-1${index % 10}T09:00:00.000000Z`,
  }),
);

/** A house has many parts, and each of them breaks one day. */
const PARTS_OF_A_HOUSE = [
  'Lifts',
  'Windows',
  'Blinds',
  'Roof',
  'Drains',
  'Water',
  'Floors',
  'Painting',
  'Signs',
  'Bicycle stands',
  'Car park',
  'Garden',
  'Kitchens',
  'Washrooms',
  'Cleaning',
  'Waste and recycling',
  'Dust extraction',
  'Compressed air',
  'Loading bay',
  'Fire doors',
  'Smoke detectors',
  'Alarm system',
  'Showers',
  'Lockers',
];

/**
 * Ids of the one department and the one team that all categories below belong to.
 */
const BUILDINGS = 603;
const REPAIRS = 704;

/**
 * The ids run from 671 to 694. Of these names only Cleaning is a classification itself; the rest
 * fall back to Building fabric.
 */
export const MORE_CATEGORIES: readonly Category[] = PARTS_OF_A_HOUSE.map((name, index) => ({
  id: 671 + index,
  eid: toEid(671 + index),
  name,
  service_department: BUILDINGS,
  teams: [REPAIRS],
  classification: findClassification(name, 'FACILITIES'),
  classification_name: name.toLowerCase().replaceAll(' ', '_'),
  response_sla: 24 * 60,
  resolve_sla: 240 * 60,
  keywords: [],
  sys_date_created: '2021-06-01T08:00:00.000000Z',
  sys_date_updated: '2021-06-01T08:00:00.000000Z',
}));
