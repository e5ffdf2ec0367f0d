import { memo } from 'react';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { SmallPicture } from '#/people/directory/SmallPicture';
import { formatUserName } from '#/people/names/formatUserName';
import { ListItem } from '#/ui/lists/ListItem';
import { OnboardProgressBar } from './OnboardProgressBar';
import { OverallState } from './OverallState';
import styles from './progress.module.css';
import type { NewHireProgress } from './progressSelectors';

interface NewHireItemProps {
  readonly person: NewHireProgress;
  readonly isOpen: boolean;
  /** The address names whose activities are open; else these only stand beside the list. */
  readonly isNamed: boolean;
}

/** A new colleague. Leads to what they have to do. */
export const NewHireItem = memo(function NewHireItem({
  person,
  isOpen,
  isNamed,
}: NewHireItemProps) {
  const { formatMessage, locale } = useIntl();
  const { overall_state: state, progress, user, user_start_date_time: start } = person;
  const name = formatUserName(user);
  // The summary gives the day's first moment in Greenwich: in America that is the day before.
  const day = formatLocalizedDate(user.start_date ?? start, false, locale);
  return (
    <ListItem
      to={appRoutes.genPath('app.newHireProgress.detail', { userID: String(user.id) })}
      active={isOpen && isNamed}
      activeEmpty={isOpen && !isNamed}
      className={styles.person}
      image={<SmallPicture user={user} />}
      name={name}
      headerAction={
        <div className={styles.bar}>
          <OnboardProgressBar aria-label={name} progress={progress} overallState={state} />
        </div>
      }
      content={day && formatMessage({ id: 'ui.progress.start' }, { day })}
      description={<OverallState state={state} />}
    />
  );
});
