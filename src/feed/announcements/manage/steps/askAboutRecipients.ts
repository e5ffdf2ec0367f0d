import type { MessageId } from '#/i18n/messageIds';
import { countRecipients } from '../../announcementSelectors';
import type { Announcement, AnnouncementGroup } from '../../records';

/** Below this many seconds nobody has to be warned that it takes long. */
const NOTICEABLE = 61;

type Ending = '' | '_x_time';

const QUESTIONS = {
  publish: {
    all: { '': 'announcement_send_x_users', _x_time: 'announcement_send_active_users_x_time' },
    some: {
      '': 'announcement_send_active_inactive_users',
      _x_time: 'announcement_send_active_inactive_users_x_time',
    },
  },
  resolve: {
    all: {
      '': 'announcement_resolve_send_x_users',
      _x_time: 'announcement_resolve_send_active_users_x_time',
    },
    some: {
      '': 'announcement_resolve_send_active_inactive_users',
      _x_time: 'announcement_resolve_send_active_inactive_users_x_time',
    },
  },
} as const satisfies Record<string, Record<'all' | 'some', Record<Ending, string>>>;

/** The question before many people hear of something: how many they are, who won't, and how long it takes. */
export function askAboutRecipients(
  step: keyof typeof QUESTIONS,
  groups: readonly AnnouncementGroup[] = [],
  { time_limit: knownTime = 0 }: Partial<Announcement>,
) {
  const number = countRecipients(groups);
  if (number <= 0) return undefined;
  const members = groups.reduce(
    (sum, { real_members: real, user_count: active }) => sum + (real ?? active ?? 0),
    0,
  );
  const time = groups.reduce((sum, { time_limit: limit }) => sum + (limit ?? 0), 0) || knownTime;
  const inactive = members - number;
  const ending = time > NOTICEABLE ? '_x_time' : '';
  const id: MessageId = `message.${QUESTIONS[step][inactive > 0 ? 'some' : 'all'][ending]}`;
  return { id, values: { number, inactive_number: inactive, time: Math.ceil(time / 60) } };
}
