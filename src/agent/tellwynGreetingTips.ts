import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

export interface GreetingTip {
  /** Only a company's own tips have one; their text stands as it was written. */
  readonly id?: number | string;
  readonly text: string;
}

/** What the agent says before anybody has asked, by occasion. Each entry is a text of the catalogue. */
export const GREETING_TIP_SETS = {
  chat: ['message.messages_section_active_conversations', 'message.new_conversation_go_profile'],
  default: ['message.need_help', 'message.tell_me_question_issue'],
  default2: ['message.always_here_to_help'],
  directory: [
    'message.need_find_someone',
    'message.corporate_directory',
    'message.search_based_on_name',
  ],
  email: [
    'message.tired_old_emails',
    'message.make_things_better',
    'message.get_future_announcements',
  ],
  my_equipment: [
    'message.my_equipment',
    'message.view_track_pending_orders',
    'message.ask_me_for_help',
  ],
  profile: [
    'message.profile_contact_information',
    'message.profile_always_up_date',
    'message.hr_immediately_notified',
  ],
  store: [
    'message.new_hardware_software',
    'message.state_of_the_art',
    'message.find_number_products',
  ],
} as const satisfies Readonly<Record<string, readonly MessageId[]>>;

export type GreetingOccasion = keyof typeof GREETING_TIP_SETS;

const ORDER: readonly GreetingOccasion[] = [
  'default',
  'default2',
  'store',
  'my_equipment',
  'email',
  'profile',
  'directory',
  'chat',
];

const FIRST_SWITCHES = { default: true, default2: true };

/**
 * The tips of one occasion, chosen by chance among those that are switched on and the company's own. In a given record
 * of switches, an occasion that it lacks is off.
 */
export function pickGreetingTips(
  switches: Readonly<Partial<Record<GreetingOccasion, boolean>>> = FIRST_SWITCHES,
  customSets: readonly (readonly GreetingTip[])[] = [],
): readonly GreetingTip[] {
  const sets = ORDER.filter((occasion) => switches[occasion]).map((occasion) =>
    GREETING_TIP_SETS[occasion].map((id) => ({ text: formatMessage({ id }) })),
  );
  const candidates = [...customSets, ...sets];
  return candidates[Math.floor(Math.random() * candidates.length)] ?? [];
}
