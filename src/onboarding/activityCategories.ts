import type { LineIcon } from '#/ui/pictures/createLineIcon';
import { LINE_ICONS } from '#/ui/pictures/lineIcons';

export interface ActivityCategory {
  readonly id: number;
  /** As templates and cards name it. */
  readonly name: string;
  readonly image: LineIcon;
}

const icons = LINE_ICONS.OnboardActivityIcons;

/** In the order in which people choose from them. */
const CATEGORIES: readonly ActivityCategory[] = [
  { name: 'Banking or Corporate Card', id: 12, image: icons.CorporateCreditCard },
  { name: 'Benefit Deadline', id: 6, image: icons.BenefitDeadline },
  { name: 'Checklist', id: 20, image: icons.Checklist },
  { name: 'Compliance Task', id: 3, image: icons.ComplianceTask },
  { name: 'Enrollment Deadline', id: 5, image: icons.EnrollmentDeadline },
  { name: 'Generic Activity', id: 8, image: icons.GenericActivity },
  // The server's records have the invisible space at its end, too.
  { name: 'Important Reading\u200B', id: 9, image: icons.ImportantReading },
  { name: 'Invite to Meeting', id: 7, image: icons.MeetingInvite },
  { name: 'Large Event or Kickoff', id: 10, image: icons.KickoffEvent },
  { name: 'Mailing list or Collaboration', id: 15, image: icons.MailingListOrCollaboration },
  { name: 'Online Training', id: 2, image: icons.OnlineTraining },
  { name: 'Orientation', id: 17, image: icons.Orientation },
  { name: 'Performance Reviews', id: 18, image: icons.PerformanceReviews },
  { name: 'Pick up Something', id: 16, image: icons.PickUp },
  { name: 'Reach Out or Chat With', id: 13, image: icons.ChatWith },
  { name: 'Set up Your Account', id: 11, image: icons.AccountProfile },
  { name: 'Shop in Catalog', id: 14, image: icons.ShopInCatalog },
  { name: 'Travel Related', id: 19, image: icons.Travel },
  { name: 'Turn in Documents', id: 4, image: icons.TurnInDocuments },
  { name: 'Watch a Video', id: 1, image: icons.WatchVideo },
];

export const ONBOARD_ACTIVITY_CATEGORIES: Readonly<Record<string, ActivityCategory>> =
  Object.fromEntries(CATEGORIES.map((category) => [category.name, category]));
