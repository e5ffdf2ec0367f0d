import { formatMessage } from '#/i18n/formatMessage';
import { SURVEY_BUTTON_KINDS } from '../announcementTables';

const IDS = Object.values(SURVEY_BUTTON_KINDS).flatMap(({ buttons }) =>
  buttons.map(({ button_text: id }) => id),
);

/** Many languages have other words for a vote than for what a manager does with a request. */
const VOTES: Readonly<Record<string, 'ui.announcements.agree' | 'ui.announcements.disagree'>> = {
  'label.approve': 'ui.announcements.agree',
  'label.disapprove': 'ui.announcements.disagree',
};

/** The words for an answer of the table. Older announcements hold its id; anything else is somebody's own words. */
export function showAnswerText(answer = ''): string {
  const id = IDS.find((known) => known === answer);
  return id ? formatMessage({ id: VOTES[id] ?? id }) : answer;
}
