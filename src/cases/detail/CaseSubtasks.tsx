/*
 * Draws the section of a case that lists its subtasks, with a menu for starting another. The menu
 * offers the task types that the department allows; picking one either opens the shop dialog in
 * place or leads to the form for a new subtask, with the parent and the type in the address. Each
 * entry works out for itself whether its title becomes a link, from the owner of the case above,
 * the person's teams and a flag on the subtask.
 */
import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage as formatForms } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { filterAllowedTaskTypes } from '#/service-desk/filterAllowedTaskTypes';
import type { ServiceDepartment } from '#/service-desk/records';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import { lateModule } from '#/ui/kit/lateModule';
import { Menu } from '#/ui/kit/Menu';
import { caseActions } from '../caseActions';
import { HIGH_LEVEL_TASK_TYPES, TASK_STATUSES, TASK_TYPES, type Task } from '../records';
import { getTaskIcon } from '../taskIcons';
import { genCasePath, keepTeam } from '../taskPath';
import { writeTaskStatus } from '../taskTexts';
import styles from './CaseSubtasks.module.css';
import { listSubtasks, type Subtask } from './subtasks';

interface CaseSubtasksProps {
  readonly task: Task;
  readonly department: ServiceDepartment | undefined;
}

const useLateShop = lateModule(() => import('./PurchaseDialog'));

/**
 * With one of these statuses the menu button is grey, so a finished case gets no further subtasks
 * from here. The list is typed as unknown so that includes takes a status of whatever type.
 */
const FINISHED: readonly unknown[] = [TASK_STATUSES.RESOLVED, TASK_STATUSES.CLOSED];

/** Into which smaller tasks a case is divided, and how they stand. */
export function CaseSubtasks({ task, department }: CaseSubtasksProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const subtasks = listSubtasks(task);
  // The true asks for the types of a subtask; NewCase passes its isSubtask in the same place. An
  // empty result greys the button too, as there would be nothing to pick.
  const types = filterAllowedTaskTypes(
    department?.allowed_high_level_task_types,
    true,
    formatMessage,
  );
  const [isShopOpen, setShopOpen] = useState(false);
  // The dialog is drawn only when the shop is open and its module has arrived, so a click may come
  // some time before the dialog does.
  const late = useLateShop(isShopOpen);

  const begin = (type: string) => {
    // A catalog request isn't filled in as a form. PurchaseDialog orders the cart for this task,
    // and the subtask comes out of that order, so the return keeps the page where it is.
    if (type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST) {
      setShopOpen(true);
      return;
    }
    // The whole task goes into the store before the address changes, because the address carries
    // no more of it than its id.
    dispatch(caseActions.setParentTask(task));
    const path = appRoutes.genPath('app.casesFeed.detail.info', { caseID: 'newSubtask' });
    // A query holds text, so the id 52 travels as '52' and NewCase turns it back with Number. The
    // type goes along as it is and becomes the type of the new subtask.
    history.push(keepTeam(path, location.query, { parent: String(task.id), type }));
  };
  return (
    <section id="subtasks" className={styles.subtasks}>
      <header className={styles.header}>
        <div>
          <strong>{formatForms({ id: 'label.subtask', value: 2 })}</strong>{' '}
          <span className={styles.soft}>
            {withLabel(formatMessage({ id: 'message.total' }), subtasks.length)}
          </span>
        </div>
        <Menu
          placement="top end"
          trigger={
            <Button
              basic
              size="small"
              icon="chevron down"
              iconAtEnd
              disabled={FINISHED.includes(task.status) || types.length === 0}
            >
              {formatMessage({ id: 'label.add_subtask' })}
            </Button>
          }
          items={types.map(({ text, value }) => ({
            key: value,
            text,
            icon: getTaskIcon(value),
            onSelect: () => begin(value),
          }))}
        />
      </header>
      {subtasks.length > 0 && (
        <ul className={styles.list}>
          {subtasks.map((subtask) => (
            <SubtaskEntry key={subtask.id} subtask={subtask} owner={task.owner} />
          ))}
        </ul>
      )}
      {isShopOpen && late && <late.PurchaseDialog task={task} onClose={() => setShopOpen(false)} />}
    </section>
  );
}

interface SubtaskEntryProps {
  readonly subtask: Subtask;
  /** Who works on the case above it. */
  readonly owner: Task['owner'];
}

/**
 * The title of these types stays plain text, even where mayOpen is true.
 */
const NEVER_OPEN: readonly unknown[] = [
  TASK_TYPES.AUTOMATION,
  TASK_TYPES.APPROVAL_MANAGER,
  TASK_TYPES.APPROVAL_TEAM,
];

function SubtaskEntry({ subtask, owner }: SubtaskEntryProps) {
  const { formatMessage } = useIntl();
  const { query } = useRouter().location;
  const myTeams = useAppSelector(caseMgmtSelectors.selectMyServiceTeams);
  const { id, owner_id: ownerId, owner_name: ownerName, ref_num: number, status, type } = subtask;
  // One of three grounds is enough: the same person works on both tasks, the subtask lies with one
  // of the person's teams, or the subtask itself carries permissions. Boolean(owner) matters when
  // nobody works on either: null === null would be true and would turn the title into a link for
  // everybody.
  const mayOpen =
    (Boolean(owner) && owner === ownerId) ||
    myTeams.some((team) => team.id === subtask.service_team_id) ||
    Boolean(subtask.context_user_perms);
  const title = number ? withLabel(number, subtask.title) : subtask.title;
  const icon = getTaskIcon(type);
  return (
    <li className={styles.subtask}>
      <span className={styles.title}>
        {icon && <Icon name={icon} />}
        {mayOpen && !NEVER_OPEN.includes(type) ? (
          <Link to={genCasePath(id, query)}>{title}</Link>
        ) : (
          title
        )}
      </span>
      <span className={styles.soft}>
        {withLabel(formatMessage({ id: 'label.status' }), writeTaskStatus(status))}
      </span>
      <span className={styles.soft}>
        {withLabel(formatMessage({ id: 'label.assigned' }))}
        {ownerId ? (
          <Link to={appRoutes.genPath('app.directory.detail', { userID: ownerId })}>
            {ownerName}
          </Link>
        ) : (
          formatMessage({ id: 'label.unassigned' })
        )}
      </span>
    </li>
  );
}
