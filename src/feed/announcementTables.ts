import type { MessageId } from '#/i18n/messageIds';
import type { LineIcon } from '#/ui/pictures/createLineIcon';
import { LINE_ICONS } from '#/ui/pictures/lineIcons';

export interface AnnouncementCategory {
  readonly id: number;
  /** As the server names it; shown through "category." and the prepared name. */
  readonly name: string;
  readonly element: LineIcon;
}

const icons = LINE_ICONS.AnnouncementIcons;

/** In the order in which people choose from them. */
const CATEGORIES: readonly AnnouncementCategory[] = [
  { name: 'Building or Facility', id: 15, element: icons.Facilities },
  { name: 'Company News or Announcement', id: 7, element: icons.News },
  { name: 'Expenses', id: 20, element: icons.Expenses },
  { name: 'Food or Cafeteria', id: 14, element: icons.Food },
  { name: 'Generic Announcement', id: 13, element: icons.Alert },
  { name: 'Gym Announcement', id: 12, element: icons.Gym },
  { name: 'Hazardous Issue', id: 11, element: icons.Hazard },
  { name: 'Health Related', id: 10, element: icons.Healthwellness },
  { name: 'Leader Board Announcements', id: 19, element: icons.Lederboard },
  { name: 'Parking Lot Issue', id: 6, element: icons.Parking },
  { name: 'People or HR Related', id: 9, element: icons.Hr },
  { name: 'Printer Issue or Outage', id: 5, element: icons.PrinterOutage },
  { name: 'Recognition', id: 16, element: icons.Recognition },
  { name: 'Referral Programs', id: 18, element: icons.ReferralPrograms },
  { name: 'Repair or Maintenance', id: 3, element: icons.FacilitiyOutage },
  { name: 'Sales Wins', id: 17, element: icons.SalesWins },
  { name: 'Security Announcement', id: 4, element: icons.Security },
  { name: 'Service Issue or Outage', id: 2, element: icons.ServiceOutage },
  { name: 'System Issue or Outage', id: 8, element: icons.NoCloud },
  { name: 'Wifi Issue or Outage', id: 1, element: icons.Wifi },
];

export const ANNOUNCEMENT_CATEGORIES: Readonly<Record<string, AnnouncementCategory>> =
  Object.fromEntries(CATEGORIES.map((category) => [category.name, category]));

/** The mood of a face, or a thumb. */
export type AnswerIcon =
  | 'feedback-0'
  | 'feedback-1'
  | 'feedback-2'
  | 'thumbs up outline'
  | 'thumbs down outline';

interface SurveyButtonKind {
  readonly value: string;
  readonly dropdownOption: string;
  /** The positive answer comes first. */
  readonly buttons: readonly {
    readonly button_text: MessageId;
    readonly icon: AnswerIcon | '';
    readonly is_button_positive: boolean;
    readonly isTextModifiable?: boolean;
  }[];
}

/** The pairs of answers that an announcement may ask for. */
export const SURVEY_BUTTON_KINDS: Readonly<Record<string, SurveyButtonKind>> = {
  APPROVE_DISAPPROVE: {
    value: 'APPROVE_DISAPPROVE',
    dropdownOption: 'Approve/Disapprove',
    buttons: [
      { button_text: 'label.approve', icon: 'thumbs up outline', is_button_positive: true },
      { button_text: 'label.disapprove', icon: 'thumbs down outline', is_button_positive: false },
    ],
  },
  GOOD_BAD: {
    value: 'GOOD_BAD',
    dropdownOption: 'Good/Bad',
    buttons: [
      {
        button_text: 'label.good',
        icon: 'feedback-2',
        is_button_positive: true,
        isTextModifiable: true,
      },
      {
        button_text: 'label.bad',
        icon: 'feedback-0',
        is_button_positive: false,
        isTextModifiable: true,
      },
    ],
  },
  TEXT_ONLY: {
    value: 'TEXT_ONLY',
    dropdownOption: 'Text Only',
    buttons: [
      { button_text: 'label.preview', icon: '', is_button_positive: true },
      { button_text: 'label.preview', icon: '', is_button_positive: false },
    ],
  },
};
