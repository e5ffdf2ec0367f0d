import { DATE_FORMATS } from '#/core/dates/dateFormats';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';
import { getLocalRecurrenceDays } from '#/core/dates/recurrenceDays';
import { SURVEY_BUTTON_KINDS } from '../announcementTables';
import {
  ANNOUNCEMENT_BUTTON_TYPES,
  ANNOUNCEMENT_TYPES,
  type Announcement,
  type AnnouncementActionButton,
  type AnnouncementGroup,
  type AnnouncementId,
} from './records';
import { showAnswerText } from './showAnswerText';

/** What the form of an announcement holds. Dates and times are those of the person's clock. */
export interface AnnouncementFormValues {
  readonly type: string;
  readonly subject: string;
  readonly body: string;
  readonly category: string;
  readonly eta_date: string;
  readonly eta_time: string;
  /** The one button of a general announcement. */
  readonly action: readonly AnnouncementActionButton[];
  /** The answers of a survey. */
  readonly actions: readonly AnnouncementActionButton[];
  /** Absent until the server has told them. */
  readonly groups?: readonly AnnouncementGroup[];
  readonly schedule: {
    readonly start_date: string;
    readonly start_time: string;
    readonly end_date: string;
    readonly end_time: string;
    readonly recurrence: readonly string[];
    readonly auto_expire_days: number;
  };
  /** Ids of the channels. */
  readonly slack_channels: readonly string[];
}

export const DEFAULT_CATEGORY = 'Generic Announcement';

export function genAnnouncementFormName(id: AnnouncementId): string {
  return `AnnouncementManageForm_${id}`;
}

/** Fills the form. `writeAnnouncementBody` is the way back. */
export function toAnnouncementForm(announcement: Partial<Announcement>): AnnouncementFormValues {
  const { action, schedule, groups, bot_channels_list: channels } = announcement;
  const isSurvey = announcement.type === ANNOUNCEMENT_TYPES.SURVEY.value;
  const eta = isSurvey ? null : readUtc(announcement.eta);
  const start = readUtc(schedule?.start_date);
  const end = readUtc(schedule?.end_date);
  const days = schedule?.recurrence ?? [];
  return {
    type: isSurvey ? ANNOUNCEMENT_TYPES.SURVEY.value : ANNOUNCEMENT_TYPES.GENERAL.value,
    subject: announcement.subject ?? '',
    body: announcement.body ?? '',
    category: announcement.category || DEFAULT_CATEGORY,
    eta_date: printDay(eta),
    eta_time: printTime(eta),
    action: !isSurvey && action?.length ? action : [{}],
    actions: isSurvey && action ? action : createSurveyButtons('GOOD_BAD'),
    groups,
    schedule: {
      start_date: printDay(start),
      start_time: printTime(start),
      end_date: printDay(end),
      end_time: printTime(end),
      recurrence: start ? getLocalRecurrenceDays(days, start) : days,
      auto_expire_days: schedule?.auto_expire_days ?? 0,
    },
    slack_channels: (channels?.bot_channels_dict ?? []).flatMap((workspace) =>
      workspace.channels.map(({ id }) => id),
    ),
  };
}

/** Both answers of a kind of survey, the positive one first. */
export function createSurveyButtons(kind: string): readonly AnnouncementActionButton[] {
  return (SURVEY_BUTTON_KINDS[kind]?.buttons ?? []).map((button) => ({
    button_text: showAnswerText(button.button_text),
    button_type: kind,
    is_button_positive: button.is_button_positive,
    type: ANNOUNCEMENT_BUTTON_TYPES.REPORT_RESPONSE_ONLY,
  }));
}

/** A day and a time of the person's clock; nothing while one of them is missing. */
export function readMoment(date: string, time: string): Dayjs | null {
  const moment = readDate(date && time ? `${date} ${time}` : null);
  return moment.isValid() ? moment : null;
}

function readUtc(text: string | null | undefined): Dayjs | null {
  const moment = readDate(text, { isUTC: true });
  return moment.isValid() ? moment.local() : null;
}

function printDay(moment: Dayjs | null): string {
  return moment?.format(DATE_FORMATS.DATE_FORMAT) ?? '';
}

function printTime(moment: Dayjs | null): string {
  return moment?.format(DATE_FORMATS.TIME_FORMAT) ?? '';
}
