import { formatMessage } from '#/i18n/formatMessage';
import { SURVEY_BUTTON_KINDS } from '../../../announcementTables';

const IDS = Object.values(SURVEY_BUTTON_KINDS).flatMap(({ buttons }) =>
  buttons.map(({ button_text: id }) => id),
);

/** Older announcements hold ids of texts. Anything else is somebody's own words. */
export function showAnswerText(answer = ''): string {
  const id = IDS.find((known) => known === answer);
  return id ? formatMessage({ id }) : answer;
}
