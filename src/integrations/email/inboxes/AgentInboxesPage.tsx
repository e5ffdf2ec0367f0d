/*
 * Lists the agent's inboxes and decides which dialog is open above them. The rows come from the
 * store, while useLoad supplies the state of the request and a way to repeat it. `open` holds ids
 * instead of a record, so the form receives the inbox as the store has it after each reload.
 * Coming back from Gmail's consent, the page takes the account from the query and opens its inbox.
 */
import { useCallback, useMemo, useState } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { departmentThunks } from '#/service-desk/departmentCommands';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { credentialThunks } from '../credentialCommands';
import { inboxThunks } from '../inboxCommands';
import { AgentInboxForm } from './AgentInboxForm';
import { AgentInboxTable, type ListedInbox } from './AgentInboxTable';
import { DeleteInboxQuestion } from './DeleteInboxQuestion';
import { InboxTestDialog } from './InboxTestDialog';
import { ANY_DEPARTMENT } from './inboxValues';
import { useInboxTest } from './useInboxTest';

/** What the dialog shows: an inbox, that of an account, or a new one. */
interface OpenForm {
  /**
   * With neither id set the form is a new one, so an empty object stands for a blank form and
   * undefined for none.
   */
  readonly inboxID?: number;
  /**
   * Used on the way back from Gmail, where the query names the account and not the inbox.
   */
  readonly credentialID?: number;
  readonly accountType?: string;
}

/** The mailboxes that the agent reads for one department or for all. */
export function AgentInboxesPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const all = useAppSelector(({ inboxes }) => inboxes.tellwynInboxes);
  // Drops inboxes without a credential, which is what lets the type be narrowed to ListedInbox for
  // the table.
  const inboxes = useMemo(
    () => all.filter((inbox): inbox is ListedInbox => inbox.credential !== undefined),
    [all],
  );
  // The owner of a Gmail account has agreed, or hasn't, and comes back to it.
  const [open, setOpen] = useState<OpenForm | undefined>(() =>
    location.query.success ? { credentialID: Number(location.query.credentialId) } : undefined,
  );
  const [deleted, setDeleted] = useState<ListedInbox>();
  const test = useInboxTest();

  const { state, answer, reload } = useLoad(
    useCallback(async () => {
      // Not awaited, so the list neither waits for the primary credential nor takes its state from
      // it.
      void dispatch(credentialThunks.fetchPrimaryCredential());
      return dispatch(inboxThunks.fetchBoxes());
    }, [dispatch]),
  );
  const { answer: departments } = useLoad(
    useCallback(() => dispatch(departmentThunks.loadQvrServiceDepartmentList()), [dispatch]),
  );
  const isNew = open && open.inboxID === undefined && open.credentialID === undefined;
  // Looked up on each render. After a return with credentialId=7, no form shows until the list has
  // an inbox on account 7; if two inboxes read that account, the first is opened.
  const opened = inboxes.find(
    ({ id, email_account }) => id === open?.inboxID || email_account === open?.credentialID,
  );
  const options = [
    { value: ANY_DEPARTMENT, text: formatMessage({ id: 'console.inboxes.any_department' }) },
    ...listDepartments(departments?.results, opened).map(({ id, name }) => ({
      value: id,
      text: name,
    })),
  ];

  // Takes the query away, or mounting the page again at this address would open the same form.
  // Replacing the entry instead of adding one keeps Back from leading to it.
  const forgetConsent = () => {
    if (location.search) history.replace(location.pathname);
  };
  const close = () => {
    setOpen(undefined);
    forgetConsent();
  };
  const add = () => setOpen({});
  // The count stays undefined until the load has answered, so a list that is still empty by then
  // isn't counted as zero.
  return (
    <>
      <RecordList
        state={state}
        onRetry={reload}
        count={answer && inboxes.length}
        actions={
          <Button primary icon="add" onClick={add}>
            {formatMessage({ id: 'console.inboxes.add' })}
          </Button>
        }
        empty={
          <>
            <Header as="h3" sub={formatMessage({ id: 'console.inboxes.none_hint' })}>
              {formatMessage({ id: 'console.inboxes.none' })}
            </Header>
            <Button basic onClick={add}>
              {formatMessage({ id: 'console.inboxes.first' })}
            </Button>
          </>
        }
      >
        <AgentInboxTable
          inboxes={inboxes}
          onTest={test.start}
          onEdit={({ id }) => setOpen({ inboxID: id })}
          onDelete={setDeleted}
        />
      </RecordList>
      {(isNew || opened) && (
        <AgentInboxForm
          inbox={opened}
          inboxAccountType={open?.accountType}
          serviceDepartmentOptions={options}
          onSaved={(created) => {
            // Goes from the blank form to the inbox just made, which a Gmail account needs for its
            // consent. An edit passes nothing and leaves `open` as it is.
            if (created) setOpen({ inboxID: created.id });
            reload();
          }}
          onAccountRemoved={() => {
            forgetConsent();
            // Has no id, so it counts as new: the form starts again, with Gmail already chosen.
            setOpen({ accountType: 'GMAIL' });
            reload();
          }}
          onClose={close}
        />
      )}
      <InboxTestDialog test={test} />
      {deleted && (
        <DeleteInboxQuestion
          inbox={deleted}
          onFailed={reload}
          onClose={() => setDeleted(undefined)}
        />
      )}
    </>
  );
}

interface Department {
  readonly id: number;
  readonly name: string;
}

/** The inbox's own one is there also while the others are on their way. */
function listDepartments(
  known: readonly Department[] = [],
  inbox?: ListedInbox,
): readonly Department[] {
  // Added just when the list lacks it, so it is never offered twice: with nothing loaded and
  // department 4 on the inbox the result is [4], and once the list includes 4 it is returned
  // unchanged.
  const own = inbox?.qvr_service_department;
  return own && !known.some(({ id }) => id === own.id) ? [...known, own] : known;
}
