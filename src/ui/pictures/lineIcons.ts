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

const useAnnouncements = lateModule(() => import('./drawings/announcementDrawings'));
const useCards = lateModule(() => import('./drawings/cardDrawings'));

/** Icons by group and name. The drawings of a group load when its first icon is shown. */
export const LINE_ICONS = {
  AnnouncementIcons: createIcons(
    ANNOUNCEMENT_ICONS,
    () => useAnnouncements(true)?.ANNOUNCEMENT_DRAWINGS,
  ),
  CardIcons: createIcons(CARD_ICONS, () => useCards(true)?.CARD_DRAWINGS),
} as const;

function createIcons<Name extends string>(
  names: readonly Name[],
  useDrawings: () => Readonly<Record<Name, LineDrawing>> | undefined,
) {
  const icons = names.map((name) => [name, createLineIcon(name, useDrawings)] as const);
  return Object.fromEntries(icons) as Readonly<Record<Name, LineIcon>>;
}
