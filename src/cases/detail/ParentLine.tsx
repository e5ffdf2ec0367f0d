/*
 * Draws a line that names the task above a case, as a link or as plain text. It reads the person's
 * teams from the store and keeps the current query in the link.
 */
import { Link } from '#/core/routes/Link';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import type { Task } from '../records';
import { genCasePath } from '../taskPath';
import styles from './CaseDetail.module.css';

type Parent = NonNullable<Task['parent_info']>;

interface ParentLineProps {
  readonly parent: Parent;
  /** Who works on the case below it. */
  readonly owner: number | null | undefined;
}

/** Leads to the task above, where the person may see that. */
export function ParentLine({ parent, owner }: ParentLineProps) {
  const { formatMessage } = useIntl();
  const { query } = useLocation();
  const myTeams = useAppSelector(caseMgmtSelectors.selectMyServiceTeams);
  const { id, owner_id: ownerId, ref_num: number, service_team_id: teamId, title = '' } = parent;
  const text = number ? withLabel(number, title) : title;
  // Any one ground is enough. NewCase sets context_user_perms to true, so its parent is always a
  // link. Boolean(owner) keeps two tasks without an owner from counting as the same person's.
  const isOpen =
    (Boolean(owner) && owner === ownerId) ||
    Boolean(parent.context_user_perms) ||
    myTeams.some((team) => team.id === teamId);
  // Stands below the hooks, which must run on every render, also for a parent without an id.
  if (!id) return null;
  return (
    <p className={styles.parent}>
      {withLabel(formatMessage({ id: 'label.parent_incident' }))}
      {isOpen ? <Link to={genCasePath(id, query)}>{text}</Link> : text}
    </p>
  );
}
