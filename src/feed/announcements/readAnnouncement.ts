import { fitShape } from '#/core/utilities/fitShape';
import type { Announcement } from './records';

const FIELDS = {
  action: [{ button_text: 'text' }],
  body: 'text',
  bot_channels_list: { bot_channels_dict: [{ name: 'text', channels: [{ name: 'text' }] }] },
  category: 'text',
  groups: [{}],
  schedule: { recurrence: ['text'] },
  status: 'text',
  subject: 'text',
  type: 'text',
} as const;

/** An announcement without what is malformed: the list of all and its own page stand on it. */
export function readAnnouncement(announcement: Announcement): Announcement {
  return fitShape(announcement, FIELDS) ?? announcement;
}
