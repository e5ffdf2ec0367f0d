import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import styles from './TaskList.module.css';

interface TeamDropdownProps<Team> {
  readonly options: readonly DropdownOption<Team>[];
  readonly value: Team | null;
  /** Stands there while none of the options is chosen. */
  readonly placeholder?: string;
  readonly onChange: (team: Team) => void;
  /** One of the others has something new. */
  readonly hasNews?: boolean;
}

/** Whose cases or approvals the list below shows. */
export function TeamDropdown<Team extends string | number>({
  hasNews = false,
  ...choice
}: TeamDropdownProps<Team>) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.team}>
      <Dropdown fluid aria-label={formatMessage({ id: 'label.team' })} {...choice} />
      {hasNews && (
        <span className={styles.news}>
          <span className="only-heard">{formatMessage({ id: 'ui.list.unread' })}</span>
        </span>
      )}
    </div>
  );
}
