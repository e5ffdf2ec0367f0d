/*
 * Works out which users an announcement is meant for, keeps its cards in people's feeds up to
 * date, and guards the order of statuses. findAudience only selects users; the callers pick the
 * active ones and hand them to Delivery. Delivery finds an announcement's cards again by their
 * object_id, and each change of a card passes through #push, which stores it and tells its
 * recipient. Delivery itself looks at no status, so that is left to checkNextStatus and the
 * callers.
 */
import { Refusal } from '../engine/call';
import type { Clock } from '../engine/clock';
import { Table, type Fields } from '../engine/records';
import type { Sockets } from '../engine/sockets';
import type { World } from '../world';
import type { Announcement, AudienceGroup } from './announcementHistory';
import type { Card } from './cards';
import { createCard } from './createCard';
import { parseGroupExpression } from '../people/groupExpression';
import type { User } from '../people/users';

type Dimensions = Pick<AudienceGroup, 'location' | 'department' | 'job_role' | 'include_remote'>;

/** Whom a group means, those included who can't be reached any more. Where nothing was chosen, that is nobody. */
export function findAudience(
  group: Omit<AudienceGroup, 'id' | 'url' | 'notification'>,
  world: World,
) {
  const { userGroups, users } = world;
  // An adhoc group decides alone; location, department, role and remote work are then ignored.
  if (!group.adhoc_group) return users.all().filter((user) => isMeant(user, group, world));
  const filter = userGroups.get(group.adhoc_group)?.filter ?? '';
  return users.all().filter(parseGroupExpression(filter, world));
}

function isMeant(user: User, group: Dimensions, { departments, locations }: World): boolean {
  const { location, department, job_role: role, include_remote: withRemote } = group;
  // null fits everybody, undefined nobody, and an id fits if the list has it: 3 fits [1, 3, 9]. An
  // unknown place or department leaves the list empty, so that only null fits.
  const fits = (wanted: number | null | undefined, ids: readonly number[] = []) =>
    wanted === null || (wanted !== undefined && ids.includes(wanted));
  // Every text ends with an empty one, so a location without a url would match everybody and is
  // passed over.
  const place = locations.all().find(({ url }) => url && user.location.endsWith(url));
  const team = departments.all().find(({ name }) => name === user.department);
  // The role's id is the part before the last slash: '/roles/12/' gives 12. A chosen location
  // leaves remote workers out unless include_remote is set; with null they count like the rest.
  return (
    !user.hidden_user &&
    fits(location, place?.ancestry.ancestry_id_list) &&
    fits(department, team?.ancestry.ancestry_id_list) &&
    fits(role, [Number(user.job_role?.split('/').at(-2))]) &&
    (location === null || !user.remote_worker || withRemote)
  );
}

interface DeliveryTools {
  readonly cards: Table<Card>;
  readonly clock: Clock;
  readonly sockets: Sockets;
}

/** Brings announcements to people's feeds, and takes them back. */
export class Delivery {
  readonly #tools: DeliveryTools;

  constructor(tools: DeliveryTools) {
    this.#tools = tools;
  }

  /** Everybody gets it once, however many groups they belong to. */
  send(announcement: Announcement, recipients: readonly User[], isTest = false): void {
    for (const { id: recipient } of recipients) {
      const fields = { recipient, type: 'ANNOUNCEMENT', object_id: announcement.id, priority: 5 };
      this.#push(createCard(this.#tools, { ...fields, ...describe(announcement, isTest) }));
    }
  }

  /** Shows another text to everybody who still has it. */
  correct(announcement: Announcement): void {
    for (const card of this.#cardsOf(announcement)) {
      this.#push({ ...card, ...describe(announcement), sys_date_updated: this.#tools.clock.now() });
    }
  }

  resolve(announcement: Announcement): void {
    for (const card of this.#cardsOf(announcement)) {
      this.#push({ ...card, operation_state: 'RESOLVED' });
    }
  }

  /**
   * The cards stay in the table as DELETED and are still pushed to their recipients. A second call
   * finds none left and pushes nothing.
   */
  takeBack(announcement: Announcement): void {
    for (const card of this.#cardsOf(announcement)) this.#push({ ...card, state: 'DELETED' });
  }

  /**
   * The type is compared too, as an object_id means something different on other kinds of card.
   */
  #cardsOf({ id }: Announcement): Card[] {
    return this.#tools.cards
      .all()
      .filter(
        ({ type, object_id: objectId, state }) =>
          type === 'ANNOUNCEMENT' && objectId === id && state !== 'DELETED',
      );
  }

  #push(card: Card): void {
    const { cards, sockets } = this.#tools;
    sockets.push('cardfeed.QvrCard', cards.put(card), [card.recipient]);
  }
}

/** An announcement as its card says it. */
function describe(announcement: Announcement, isTest = false) {
  const { action, body, category, eta, has_eta: hasEta, subject, type } = announcement;
  const isSurvey = type === 'SURVEY';
  // correct spreads this over an existing card, so it must hold only what the announcement
  // decides, and neither recipient nor state.
  return {
    header: { text: isTest ? `Test: ${subject}` : subject },
    content: [{ text: body }],
    card_meta: { announcement_category: category ?? 'Generic Announcement' },
    ...(isSurvey && { behavior_type: 'ANNOUNCEMENT_SURVEY' }),
    cta_button: (action ?? []).map((button): Fields => ({
      button_text: button.button_text,
      button_type: button.button_type,
      is_button_positive: button.is_button_positive,
      ...(button.type === 'URL' && { target_url: button.action_url }),
      ...(button.type === 'INTENT' && { intent_eid: button.intent_eid }),
      ...(isSurvey && { survey_identifier: announcement.survey_identifier }),
    })),
    as_eta: hasEta === true,
    ...(eta && { eta }),
  };
}

/** What may follow on a status. Nothing is published twice. */
const NEXT: Readonly<Record<string, readonly string[]>> = {
  DRAFT: ['DRAFT', 'PUBLISHED'],
  PUBLISHED: ['RESOLVED', 'ARCHIVED'],
  UPDATED: ['RESOLVED', 'ARCHIVED'],
  RESOLVED: ['ARCHIVED'],
};

export function checkNextStatus({ status }: Announcement, next: string): void {
  // A status without an entry, such as ARCHIVED, allows nothing more. No list holds UPDATED, so
  // change_status can't set it.
  if (NEXT[status]?.includes(next)) return;
  const isLive = status === 'PUBLISHED' || status === 'UPDATED';
  const reason = isLive ? 'has been published already' : 'is over';
  throw new Refusal(400, `This announcement ${reason}. Please open it again.`);
}
