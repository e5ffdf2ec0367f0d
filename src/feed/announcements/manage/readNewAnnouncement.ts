/*
 * Turns the query of a link into the beginnings of an announcement record, with a button only if
 * the link mentions one.
 */
import type { RouteQuery } from '#/core/routes/routeLocation';
import { ANNOUNCEMENT_BUTTON_TYPES, ANNOUNCEMENT_TYPES, type Announcement } from '../records';

/** A link can begin an announcement: "?subject=Lunch&buttonText=Menu&buttonUrl=https://...". */
export function readNewAnnouncement(query: RouteQuery): Partial<Announcement> {
  // A parameter given more than once arrives as a list, and the first value counts.
  const read = (name: string) => [query[name]].flat()[0];
  const given = read('type')?.toUpperCase();
  const record = { subject: read('subject'), body: read('body'), eta: read('eta') };
  const [text, url] = [read('buttonText'), read('buttonUrl')];
  // Any one of the three parameters is enough for a button; the value of buttonType is not used
  // further.
  if (!text && !url && !read('buttonType')) return { ...record, type: given };

  const type = given ?? ANNOUNCEMENT_TYPES.GENERAL.value;
  const isSurvey = type === ANNOUNCEMENT_TYPES.SURVEY.value;
  const button = {
    action_url: url,
    button_text: text,
    button_type: isSurvey ? 'GOOD_BAD' : ANNOUNCEMENT_BUTTON_TYPES.URL,
    type: isSurvey ? undefined : ANNOUNCEMENT_BUTTON_TYPES.URL,
    // The good answer comes first, and this is the only one.
    ...(isSurvey && { is_button_positive: true }),
  };
  return { ...record, type, action: [button] };
}
