/*
 * Picks the approval to show, reads it and draws it under three tabs. ApprovalDetail settles which
 * approval that is and has the address name it when useShownApproval reports a move; ShownApproval
 * then loads the task and lets the path decide which tab is open. No tab is kept in state, so
 * changing tabs means going to another address.
 */
import { appRoutes } from '#/core/routes/appRoutes';
import { useLocation } from '#/core/routes/useLocation';
import { formatMessage } from '#/i18n/formatMessage';
import { NameInAddress } from '#/ui/panels/NameInAddress';
import { TaskFrame } from '../frame/TaskFrame';
import { TaskUnavailable } from '../frame/TaskUnavailable';
import { useKeptTask } from '../frame/useKeptTask';
import { keepTeam } from '../taskPath';
import { ApprovalConversation } from './ApprovalConversation';
import { ApprovalQuestionsEditor } from './ApprovalQuestionsEditor';
import { ApprovalRequestInfo } from './ApprovalRequestInfo';
import { loadApproval } from './loadApproval';
import { useShownApproval } from './useShownApproval';

interface ApprovalDetailProps {
  readonly params: { readonly caseID?: number | string };
}

/** Beside the approvals: the one that the address names, or the first. */
export function ApprovalDetail({ params: { caseID } }: ApprovalDetailProps) {
  // Whatever joins the list or leaves it: nothing slides under the button that is pressed next.
  const { shown, isMoved } = useShownApproval(caseID);
  // Without a caseID an approval may be on show, but it isn't active. The key remounts everything
  // below for another approval, so state such as a refusal message doesn't pass from one to the
  // next.
  return (
    <>
      {isMoved && <NameInAddress id={shown} />}
      {shown !== undefined && (
        <ShownApproval key={shown} approvalId={shown} isActive={caseID !== undefined} />
      )}
    </>
  );
}

/**
 * The tabs appear in this order, and each key is both a route and the mark of the open tab.
 */
const TABS = [
  { key: 'app.approvalsFeed.detail.conversation', text: 'label.conversation' },
  { key: 'app.approvalsFeed.detail.request', text: 'label.case_info' },
  { key: 'app.approvalsFeed.detail.questions', text: 'label.questions' },
] as const;

type TabKey = (typeof TABS)[number]['key'];

interface ShownApprovalProps {
  readonly approvalId: number;
  readonly isActive: boolean;
}

function ShownApproval({ approvalId, isActive }: ShownApprovalProps) {
  const { pathname, query } = useLocation();
  // The task may be undefined; the rest of the answer tells TaskUnavailable and the questions tab
  // how the reading stands.
  const { task, ...reading } = useKeptTask(approvalId, loadApproval);
  const genPath = (key: TabKey) => appRoutes.genPath(key, { caseID: approvalId });
  // A tab is open when the path begins with its address, so deeper paths count as well. For
  // approval 12, a path that begins with none of the three addresses opens the request.
  const open: TabKey =
    TABS.find(({ key }) => pathname.startsWith(genPath(key)))?.key ??
    'app.approvalsFeed.detail.request';
  return (
    <TaskFrame
      title={task?.title}
      isActive={isActive}
      isConversation={open === 'app.approvalsFeed.detail.conversation'}
      tabs={TABS.map(({ key, text }) => ({
        text: formatMessage({ id: text }),
        to: keepTeam(genPath(key), query),
        isOpen: key === open,
      }))}
    >
      {!task && <TaskUnavailable {...reading} />}
      {task && open === 'app.approvalsFeed.detail.conversation' && (
        <ApprovalConversation task={task} isActive={isActive} />
      )}
      {task && open === 'app.approvalsFeed.detail.request' && <ApprovalRequestInfo task={task} />}
      {task && open === 'app.approvalsFeed.detail.questions' && (
        <ApprovalQuestionsEditor task={task} {...reading} />
      )}
    </TaskFrame>
  );
}
