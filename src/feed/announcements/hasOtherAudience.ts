import { toAnnouncementForm, type AnnouncementFormValues } from './announcementForm';
import type { Announcement, AnnouncementGroup } from './records';

/** Whether somebody else has changed who gets an announcement since its form was filled. */
export function hasOtherAudience(
  stored: Announcement,
  before: AnnouncementFormValues,
  values: AnnouncementFormValues,
): boolean {
  const { groups = [], slack_channels: channels } = toAnnouncementForm(stored);
  const seen = [...(before.groups ?? []), ...(values.groups ?? [])].map(describeAudience);
  const isGone = ({ id }: AnnouncementGroup) => groups.every((group) => group.id !== id);
  return (
    groups.some((group) => !seen.includes(describeAudience(group))) ||
    channels.some((id) => !values.slack_channels.includes(id)) ||
    // Those that this form has taken out may be gone already.
    (before.groups ?? []).some(
      (group) => isGone(group) && values.groups?.some(({ id }) => id === group.id),
    )
  );
}

/** Absent and null stay apart: nobody, and everybody. */
function describeAudience(group: AnnouncementGroup): string {
  const { adhoc_group: saved, location, department, job_role: role, include_remote } = group;
  return saved
    ? `saved group ${saved}`
    : [location, department, role, Boolean(include_remote)].map(String).join();
}
