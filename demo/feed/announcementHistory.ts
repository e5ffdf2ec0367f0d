/*
 * Builds the announcements that the demo starts with, from three sources: drafts, finished ones
 * written out here, and published ones derived from the cards of the feed. Each source gives only
 * what is special about an announcement. The last step lays that over common defaults and adds
 * writers and dates by position. Audiences are made on the way by a helper that numbers them from
 * one shared counter.
 */
import type { Announcement as KnownAnnouncement } from '../../src/feed/announcements/records';
import type { Clock } from '../engine/clock';
import { isRecord, Table, toText } from '../engine/records';
import { findByCode } from '../people/places';
import { JOB_ROLES } from '../shop/jobRoles';
import { ANNOUNCEMENTS as NEWS } from './cardHistory';
import type { Places } from '../people/users';

/** Who gets it: a dimension is an id, null for all, or missing where nothing was chosen. */
export type AudienceGroup = {
  readonly id: number;
  readonly url: string;
  /**
   * The id of the announcement that this audience belongs to.
   */
  readonly notification: number;
  readonly location?: number | null;
  readonly department?: number | null;
  readonly job_role?: number | null;
  readonly adhoc_group?: number | null;
  readonly include_remote: boolean;
};

/**
 * The application's own type with its `groups` swapped for the shape used here, and with the
 * fields that the demo stores besides.
 */
export type Announcement = Omit<KnownAnnouncement, 'groups'> & {
  readonly subject: string;
  readonly body: string;
  readonly status: string;
  readonly groups: readonly AudienceGroup[];
  readonly sys_date_updated: string;
};

/**
 * The least an announcement needs; what is left out gets its default when the table is built.
 */
type Draft = Partial<Announcement> & Pick<Announcement, 'id' | 'subject' | 'body'>;

/**
 * Null in each dimension means no limit. Spread it first and set one dimension after it to narrow
 * the audience, as the drafts do with `location`.
 */
const EVERYBODY = { location: null, department: null, job_role: null, include_remote: true };
const LEILANI = 'Leilani Kahale';
const ELIF = 'Elif Şahin';

/** The designers, see `userGroups.ts`. */
const DESIGNERS = 2;

export const WORKSPACES = [
  {
    id: 'T-ALDERMOOR',
    name: 'Aldermoor',
    channels: [
      { id: 'C-WORKSHOP', name: 'workshop' },
      { id: 'C-EVERYBODY', name: 'everybody' },
      { id: 'C-LUNCH', name: 'lunch' },
    ],
  },
  {
    id: 'T-FRIENDS',
    name: 'Friends of wood',
    channels: [{ id: 'C-SWAPS', name: 'swaps' }],
  },
];

/**
 * The order of the spread is the rule here: `include_remote` is a default that the audience may
 * override, while id, address and announcement come last and can't be overridden.
 */
export function createAudienceGroup(
  id: number,
  notification: number,
  audience: Partial<AudienceGroup>,
): AudienceGroup {
  const url = `/api/notification/v0.1/announcement_groups/${id}/`;
  return { include_remote: false, ...audience, id, url, notification };
}

/** What everybody's feed shows was published by somebody; besides, there is what is being written and what is over. */
export function createAnnouncements(clock: Clock, places: Places): Table<Announcement> {
  const place = (code: string) => findByCode(places.locations, code).id;
  const department = (code: string) => findByCode(places.departments, code).id;
  // A name that isn't in the list gives undefined, which reads as a dimension where nothing was
  // chosen.
  const role = (name: string) => JOB_ROLES.find((known) => known.name === name)?.id;
  // Raised before use, so the first audience is 901. The drafts take 901 to 905, the finished ones
  // 906 to 909, and the published ones follow from 910. An audience added early on shifts the ids
  // after it.
  let groupId = 900;
  // Returns an object with just `groups`, to be spread into a draft. Several audiences give
  // several groups, and a draft that leaves it out ends up with none.
  const address = (notification: number, ...audiences: Partial<AudienceGroup>[]) => ({
    groups: audiences.map((audience) => createAudienceGroup(++groupId, notification, audience)),
  });

  // No status is given here, so these get 'DRAFT' from the defaults. The schedule runs from day 7
  // to day 63 of the clock, which is eight weeks.
  const drafts: readonly Draft[] = [
    {
      id: 801,
      subject: 'Studio floor closed for painting',
      body: 'Monday and Tuesday. Take your plants with you, they dislike the smell.',
      category: 'Building or Facility',
      ...address(801, { adhoc_group: DESIGNERS }),
    },
    {
      id: 802,
      subject: 'Try the new drawing tablets',
      body: 'Two of each kind lie in the material library. Tell us which one you fight over.',
      category: 'Company News or Announcement',
      action: [
        { type: 'URL', button_text: 'Book one', action_url: 'https://aldermoor.example/tablets' },
      ],
      ...address(802, { adhoc_group: DESIGNERS }),
    },
    {
      id: 803,
      subject: 'Winter gloves are here',
      body: 'All sizes, in the box beside the band saw.',
      category: 'Health Related',
      ...address(803, { ...EVERYBODY, location: place('LIS-W'), job_role: role('Carpenter') }),
    },
    {
      id: 804,
      subject: 'Coffee with Amara',
      body: 'She brings the cake, you bring the questions.',
      category: 'Company News or Announcement',
      schedule: {
        start_date: `${clock.day(7)}T13:00:00Z`,
        end_date: `${clock.day(63)}T13:00:00Z`,
        recurrence: ['wed'],
        auto_expire_days: 1,
      },
      ...address(804, { ...EVERYBODY, location: place('BER') }),
    },
    {
      id: 805,
      type: 'SURVEY',
      subject: 'Should the workshop radio stay?',
      body: 'It plays one station. We have measured opinions by volume so far.',
      survey_identifier: 'radio',
      action: ['Good', 'Bad'].map((text, index) => ({
        button_text: text,
        button_type: 'GOOD_BAD',
        is_button_positive: index === 0,
        type: 'RESPONSE_ONLY',
      })),
      ...address(805, { ...EVERYBODY, department: department('workshop') }),
    },
    {
      id: 806,
      subject: 'Offcuts to give away',
      body: 'Oak, ash and a little walnut. First come, first carve.',
      bot_channels_list: {
        bot_channels_dict: WORKSPACES.slice(0, 1).map((workspace) => ({
          ...workspace,
          channels: workspace.channels.slice(0, 1),
        })),
      },
    },
  ];
  // Evaluated before the published ones, which matters for the numbers of the audiences, though
  // these go to the end of the table.
  const finished: readonly Draft[] = [
    {
      id: 38,
      subject: 'The network in Nairobi is back',
      body: 'A goat was involved. Nobody was hurt.',
      category: 'Wifi Issue or Outage',
      status: 'RESOLVED',
      ...address(38, { ...EVERYBODY, location: place('NBO') }),
    },
    {
      id: 37,
      subject: 'No parking while the crane is here',
      body: 'It has left again, with our old sign.',
      category: 'Parking Lot Issue',
      status: 'RESOLVED',
      ...address(37, { ...EVERYBODY, location: place('BER') }, { adhoc_group: 1 }),
    },
    {
      id: 36,
      subject: 'Lost: one very small screwdriver',
      body: 'Found: one very small screwdriver.',
      status: 'ARCHIVED',
      ...address(36, EVERYBODY),
    },
  ];
  // Derived from the feed's cards, so that an announcement and its card agree in id, title and
  // text.
  const published = NEWS.map((card): Draft => {
    const id = card.object_id;
    const isSurvey = card.behavior_type === 'ANNOUNCEMENT_SURVEY';
    // A card with `as_eta` becomes 'UPDATED' with a time three hours ahead, as minus three hours
    // ago lies in the future. A button with a target is a 'URL', one with only an intent an
    // 'INTENT', and any other just a response; `action_url` is added only where a target exists.
    return {
      id,
      type: isSurvey ? 'SURVEY' : 'GENERAL',
      subject: card.title,
      body: card.text,
      category: toText(card.card_meta?.announcement_category),
      status: card.as_eta ? 'UPDATED' : 'PUBLISHED',
      has_eta: card.as_eta ?? false,
      eta: card.as_eta ? clock.ago({ hours: -3 }) : null,
      survey_identifier: isSurvey ? 'lunch' : null,
      action: (card.cta_button ?? []).filter(isRecord).map((button) => ({
        ...button,
        type: button.target_url ? 'URL' : button.intent_eid ? 'INTENT' : 'RESPONSE_ONLY',
        ...(button.target_url !== undefined && { action_url: toText(button.target_url) }),
      })),
      ...address(id, EVERYBODY),
    };
  });

  return new Table(
    [...drafts, ...published, ...finished].map((draft, index) => {
      // The second of each three in a row goes to the other writer: positions 1, 4, 7 and so on,
      // counted from 0.
      const writer = index % 3 === 1 ? ELIF : LEILANI;
      // Defaults come first, the draft replaces them, and writer and dates are set last. Each
      // position is 11 hours older than the one before: position 0 was created 8 hours ago and
      // position 2 was created 30 hours ago. The update lies 6 hours after the creation
      // throughout.
      return {
        name: draft.subject,
        type: 'GENERAL',
        status: 'DRAFT',
        category: 'Generic Announcement',
        eta: null,
        has_eta: false,
        action: [],
        survey_identifier: null,
        schedule: {},
        bot_channels_list: { bot_channels_dict: [] },
        groups: [],
        ...draft,
        sys_created_by: writer,
        sys_date_created: clock.ago({ hours: 8 + index * 11 }),
        sys_updated_by: writer,
        sys_date_updated: clock.ago({ hours: 2 + index * 11 }),
      };
    }),
  );
}
