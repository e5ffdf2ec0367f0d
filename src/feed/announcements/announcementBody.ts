import { getUtcRecurrenceDays } from '#/core/dates/recurrenceDays';
import { readMoment, type AnnouncementFormValues } from './announcementForm';
import {
  ANNOUNCEMENT_BUTTON_TYPES,
  ANNOUNCEMENT_TYPES,
  GROUP_DIMENSIONS,
  type AnnouncementActionButton,
  type AnnouncementGroup,
  type SlackWorkspace,
} from './records';

type Body = Readonly<Record<string, unknown>>;

const UTC_SECONDS = 'YYYY-MM-DDTHH:mm:ss[Z]';

/** All that the form says, as the server reads it. What is empty is said too, so that it goes. */
function writeAnnouncementBody(
  values: AnnouncementFormValues,
  workspaces: readonly SlackWorkspace[],
): Body {
  const { type, subject, body, category, groups, slack_channels: channels } = values;
  const isSurvey = type === ANNOUNCEMENT_TYPES.SURVEY.value;
  // A survey has none, and nobody would see there what was entered before.
  const eta = isSurvey ? null : readMoment(values.eta_date, values.eta_time);
  const buttons = isSurvey
    ? values.actions
    : values.action.slice(0, 1).filter((button) => button.type);
  return {
    type,
    subject,
    body,
    category,
    action: buttons.map(pickActionButtonFields),
    eta: eta?.toISOString() ?? null,
    has_eta: eta !== null,
    schedule: writeSchedule(values.schedule),
    bot_channels_list: { bot_channels_dict: groupChannels(channels, workspaces) },
    ...(groups && { groups }),
  };
}

/** For a new announcement: the fields that say something. */
export function writeNewAnnouncement(
  values: AnnouncementFormValues,
  workspaces: readonly SlackWorkspace[],
): Body {
  const { action, eta, has_eta, schedule, bot_channels_list, ...rest } = writeAnnouncementBody(
    values,
    workspaces,
  );
  return {
    name: values.subject,
    ...rest,
    ...((action as readonly unknown[]).length > 0 && { action }),
    ...(eta !== null && { eta, has_eta }),
    ...(Object.keys(schedule as object).length > 0 && { schedule }),
    ...(values.slack_channels.length > 0 && { bot_channels_list }),
  };
}

/** For a stored one: only what was changed, so that a colleague's work stays. */
export function writeAnnouncementChanges(
  values: AnnouncementFormValues,
  initialValues: AnnouncementFormValues,
  workspaces: readonly SlackWorkspace[],
): Body {
  const before = writeAnnouncementBody(initialValues, workspaces);
  const now = Object.entries(writeAnnouncementBody(values, workspaces));
  return Object.fromEntries(now.filter(([field, value]) => !isSameText(value, before[field])));
}

/** For a group, null (all) and absent (not chosen) must stay apart, as they do in JSON. */
export function isSameText(one: unknown, other: unknown): boolean {
  return JSON.stringify(one) === JSON.stringify(other);
}

/**
 * The groups that can be sent. One in which something is still to be chosen stays behind: the server could take what is
 * missing for "all". Groups that nobody has touched are sent as they came.
 */
export function listReadyGroups(
  groups: readonly AnnouncementGroup[] | undefined,
  before: readonly AnnouncementGroup[] = [],
): readonly AnnouncementGroup[] | undefined {
  return groups?.filter(
    (group) => isGroupReady(group) || before.some((known) => isSameText(known, group)),
  );
}

/** "All" counts as chosen. */
export function isGroupReady(group: AnnouncementGroup): boolean {
  return Boolean(group.adhoc_group) || GROUP_DIMENSIONS.every((key) => group[key] !== undefined);
}

/** A button as the server knows it, without what only the form needs. */
export function pickActionButtonFields(
  button: AnnouncementActionButton & { readonly text?: string },
): AnnouncementActionButton {
  const { type, button_type, is_button_positive } = button;
  return {
    button_text: button.button_text || button.text,
    button_type,
    is_button_positive,
    type,
    ...(type === ANNOUNCEMENT_BUTTON_TYPES.URL && { action_url: button.action_url }),
    ...(type === ANNOUNCEMENT_BUTTON_TYPES.INTENT && { intent_eid: button.intent_eid }),
  };
}

function writeSchedule(schedule: AnnouncementFormValues['schedule']): object {
  const start = readMoment(schedule.start_date, schedule.start_time);
  if (!start) return {};
  const end = readMoment(schedule.end_date, schedule.end_time);
  return {
    recurrence: getUtcRecurrenceDays(schedule.recurrence, start),
    auto_expire_days: schedule.auto_expire_days,
    start_date: start.utc().format(UTC_SECONDS),
    ...(end && { end_date: end.utc().format(UTC_SECONDS) }),
  };
}

/** The chosen channels below their workspaces, in the order in which they were chosen. */
function groupChannels(
  ids: readonly string[],
  workspaces: readonly SlackWorkspace[],
): readonly SlackWorkspace[] {
  const chosen = new Map<string, SlackWorkspace>();
  for (const channelId of ids) {
    for (const { id, name, channels } of workspaces) {
      const found = channels.filter((channel) => channel.id === channelId);
      if (found.length === 0) continue;
      const known = chosen.get(id)?.channels ?? [];
      chosen.set(id, { channels: [...known, ...found], id, name });
    }
  }
  return [...chosen.values()];
}
