import { useLocation } from '#/core/routes/useLocation';
import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Icon } from '#/ui/kit/Icon';
import { caseFeedThunks } from '../caseFeedCommands';
import { TaskFrame } from '../frame/TaskFrame';
import { useKeptTask } from '../frame/useKeptTask';
import type { Task } from '../records';
import { getTaskIcon, hasTaskIcon } from '../taskIcons';
import { genCasePath, keepTeam } from '../taskPath';
import { CaseConversation } from './CaseConversation';
import { CaseFailure } from './CaseFailure';
import { CaseInfo } from './CaseInfo';
import styles from './CaseDetail.module.css';
import { useCaseSwitches } from './useCaseSwitches';

interface CaseDetailProps {
  readonly caseID: number;
  /** The address names the case; else it is the first that a search has found. */
  readonly active?: boolean;
  readonly isFromSearch?: boolean;
}

/** A case in full: what is known of it, and the conversation with the person who asked. */
export function CaseDetail({ caseID, active = false, isFromSearch = false }: CaseDetailProps) {
  const { formatMessage } = useIntl();
  const { pathname, query } = useLocation();
  const record = useKeptTask(caseID, loadCase);
  const { task } = record;
  const path = appRoutes.genPath('app.casesFeed.detail', { caseID });
  const isConversation = pathname === path;
  return (
    <TaskFrame
      title={<CaseTitle task={task} />}
      isActive={active}
      isConversation={isConversation}
      tabs={[
        {
          text: formatMessage({ id: 'label.conversation' }),
          to: task?.title ? keepTeam(path, query) : undefined,
          isOpen: isConversation,
        },
        {
          text: formatMessage({ id: 'label.case_info' }),
          to: genCasePath(caseID, query),
          isOpen: !isConversation,
        },
      ]}
    >
      <CaseFailure record={record} isFromSearch={isFromSearch} />
      {isConversation ? <CaseConversation task={task} /> : <CaseInfo record={record} />}
    </TaskFrame>
  );
}

/** The page says itself why it has nothing to show. */
const loadCase = (caseID: number) => caseFeedThunks.loadCaseTask(caseID, 'quietly');

/** A case is known by its number, and by its kind where the company has several. */
function CaseTitle({ task }: { readonly task: Task | undefined }) {
  const { hasServiceRequests } = useCaseSwitches();
  if (!hasServiceRequests || !hasTaskIcon(task?.type)) {
    return <h2 className={styles.title}>{task?.title}</h2>;
  }
  const icon = getTaskIcon(task?.type);
  return (
    <h2 className={styles.title}>
      {icon && <Icon name={icon} />} {task?.ref_num && withLabel(task.ref_num)}
      {task?.title}
    </h2>
  );
}
