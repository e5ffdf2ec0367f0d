import { lateModule } from '#/ui/kit/lateModule';
import { createLineIcon, type LineIcon } from './createLineIcon';
import type { LineDrawing } from './drawings/shapes';

const ANNOUNCEMENT_ICONS = [
  'Wifi',
  'ServiceOutage',
  'FacilitiyOutage',
  'Security',
  'PrinterOutage',
  'Parking',
  'News',
  'NoCloud',
  'Hr',
  'Healthwellness',
  'Hazard',
  'Gym',
  'Alert',
  'Food',
  'Facilities',
  'Recognition',
  'SalesWins',
  'ReferralPrograms',
  'Lederboard',
  'Expenses',
] as const;

const CARD_ICONS = [
  'AddedEmail',
  'BenefitsEnrollment',
  'Birthday',
  'CalendarEvent',
  'CatalogLink',
  'EtaNormal',
  'EtaUrgent',
  'ItIncident',
  'LeftArrow',
  'Mentor',
  'NewEmployee',
  'NewFeature',
  'Onboarding',
  'OnboardingComplete',
  'Overdue',
  'PasswordReset',
  'PurchaseOrder',
  'PurchaseOrderComplete',
  'Ratings',
  'RightArrow',
  'ShoppingCart',
  'Survey',
  'Todo',
  'TodoEta',
  'Tutorial',
  'UrlLink',
] as const;

const ACTIVITY_ICONS = [
  'WatchVideo',
  'OnlineTraining',
  'ComplianceTask',
  'TurnInDocuments',
  'EnrollmentDeadline',
  'BenefitDeadline',
  'MeetingInvite',
  'GenericActivity',
  'ImportantReading',
  'KickoffEvent',
  'AccountProfile',
  'CorporateCreditCard',
  'ChatWith',
  'ShopInCatalog',
  'MailingListOrCollaboration',
  'PickUp',
  'Orientation',
  'PerformanceReviews',
  'Travel',
  'Checklist',
] as const;

const useAnnouncements = lateModule(() => import('./drawings/announcementDrawings'));
const useCards = lateModule(() => import('./drawings/cardDrawings'));
const useActivities = lateModule(() => import('./drawings/activityDrawings'));
const useCatalog = lateModule(() => import('./drawings/catalogDrawings'));

/** Icons by group and name. The drawings of a group load when its first icon is shown. */
export const LINE_ICONS = {
  AnnouncementIcons: createIcons(
    ANNOUNCEMENT_ICONS,
    () => useAnnouncements(true)?.ANNOUNCEMENT_DRAWINGS,
  ),
  CardIcons: createIcons(CARD_ICONS, () => useCards(true)?.CARD_DRAWINGS),
  OnboardActivityIcons: createIcons(ACTIVITY_ICONS, () => useActivities(true)?.ACTIVITY_DRAWINGS),
} as const;

function createIcons<Name extends string>(
  names: readonly Name[],
  useDrawings: () => Readonly<Record<Name, LineDrawing>> | undefined,
) {
  const icons = names.map((name) => [name, createLineIcon(() => useDrawings()?.[name])] as const);
  return Object.fromEntries(icons) as Readonly<Record<Name, LineIcon>>;
}

const catalogIcons = new Map<string, LineIcon>();

/**
 * The icon of a shelf of the shop, such as "HardwareLaptop". There are a hundred, so their names load with the drawings.
 * A name that isn't among them gets the picture at the address, or that of things that fit on no other shelf.
 */
export function getCatalogIcon(name: string, address?: string): LineIcon {
  const key = `${name} ${address}`;
  const icon =
    catalogIcons.get(key) ??
    createLineIcon(
      () => {
        const drawings = useCatalogDrawings();
        return drawings?.[name] ?? drawings?.Other;
      },
      () => {
        const drawings = useCatalogDrawings();
        return drawings && !drawings[name] ? address : undefined;
      },
    );
  catalogIcons.set(key, icon);
  return icon;
}

function useCatalogDrawings(): Readonly<Record<string, LineDrawing>> | undefined {
  return useCatalog(true)?.CATALOG_DRAWINGS;
}
