import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { EntryButtons } from '#/ui/actions/EntryButtons';
import { listOffered } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import detail from '../frame/detail.module.css';
import { Fact, Facts } from '../frame/Facts';
import { TaskFrame } from '../frame/TaskFrame';
import { TaskUnavailable } from '../frame/TaskUnavailable';
import type { Task } from '../records';
import { REQUEST_MENU } from './requestMenu';
import { formatApprovalType, formatStatus } from './requestTexts';
import { RequestWelcome } from './RequestWelcome';
import { useApprovalPolls } from './useApprovalPolls';
import { useRequest } from './useRequest';

interface RequestDetailProps {
  readonly params: { readonly requestID?: number | string };
}

/** Beside the person's requests: how the chosen one is doing. */
export function RequestDetail({ params: { requestID } }: RequestDetailProps) {
  if (requestID === undefined) return <RequestWelcome />;
  return <ShownRequest key={requestID} requestId={Number(requestID)} />;
}

function ShownRequest({ requestId }: { readonly requestId: number }) {
  const { request, title, ...reading } = useRequest(requestId);
  useApprovalPolls(requestId, request !== undefined);
  return (
    <TaskFrame title={title} isActive>
      {request ? <RequestState request={request} /> : <TaskUnavailable {...reading} />}
    </TaskFrame>
  );
}

function RequestState({ request }: { readonly request: Task }) {
  const { formatMessage } = useIntl();
  const { approvalInfo = {}, card = null } = useAppSelector(({ requests }) => requests);
  const isBusy = useAppSelector(({ cases }) =>
    Boolean(cases.cardsState[request.id]?.isDoingAction),
  );
  const subject = { request, card };
  const { channel: channelID } = request;
  return (
    <div className={detail.page}>
      <Facts>
        <Fact label={formatMessage({ id: 'label.approval_type' })}>
          {formatApprovalType(approvalInfo)}
        </Fact>
        <Fact label={formatMessage({ id: 'label.status' })}>{formatStatus(approvalInfo)}</Fact>
      </Facts>
      <div className={detail.actions}>
        <EntryButtons
          entries={listOffered(REQUEST_MENU, subject)}
          subject={subject}
          isBusy={isBusy}
          look={{ basic: true }}
        />
        {channelID && (
          <Button
            basic
            icon="chat"
            render={<Link to={appRoutes.genPath('app.messages.scoped.channel', { channelID })} />}
          >
            {formatMessage({ id: 'label.conversation' })}
          </Button>
        )}
      </div>
    </div>
  );
}
