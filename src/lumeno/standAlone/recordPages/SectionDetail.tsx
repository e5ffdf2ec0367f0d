import { mapValues } from 'es-toolkit/object';
import { useMemo } from 'react';
import { createOnce } from '#/backend/http/createOnce';
import { matchPath } from '#/core/routes/matchPath';
import { useRouter } from '#/core/routes/routerContext';
import type { RouteElementProps } from '#/core/routes/SwitchWithProps';
import { useIntl } from '#/i18n/useIntl';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { toText } from '../../data/toText';
import { readAttribute, type LumenoActionEvent } from '../../records';
import { ActionStack, type StackedAction } from '../ActionStack';
import { useBootstrapStart } from '../authentication/AuthContext';
import { useAPIGet } from '../authentication/useAPIGet';
import { useAPISet } from '../authentication/useAPISet';
import { Form, type FormProps } from '../form/Form';
import { coerceFormValues, flattenFields } from './coerceFormValues';
import { findCreated } from './findCreated';
import type { ListPlace } from './listPlace';
import { readEditedJson } from './readEditedJson';
import { SaveFailure } from './SaveFailure';
import styles from './SectionDetail.module.css';

export interface SectionDetailProps
  extends RouteElementProps, Pick<FormProps<object>, 'dataDisplay'> {
  /** The address of the list on the company's server, with a slash at its end. */
  readonly endpointUrl: string;
  /** The field that heads the page. */
  readonly titleParam?: string;
  readonly pageTitleSub?: string;
  /** The page's own, beside its title. */
  readonly actions?: readonly StackedAction[];
  readonly formActions?: FormProps<object>['actions'];
  readonly uniqueIdAttribute?: string;
}

const USUAL_ACTIONS = { modules: [{ module: 'edit' }] } as const;

/**
 * One record of any list of the server's, or a new one where the path names none. It stands inside an `Authentication`.
 *
 * `<SectionDetail path="/groups/:id" endpointUrl="/api/groups/v0.1/group/" titleParam="name" dataDisplay={FIELDS} />`
 */
export function SectionDetail({ path = '/', exact, location, ...rest }: SectionDetailProps) {
  const router = useRouter();
  const { pathname } = location ?? router.location;
  const { id, 0: others } = matchPath(pathname, path, exact)?.params ?? {};
  // Another record begins with a form of its own.
  return <RecordPage key={id} {...rest} id={id} isKnown={Boolean(id ?? others)} />;
}

interface RecordPageProps extends Omit<SectionDetailProps, keyof RouteElementProps> {
  readonly id?: string;
  readonly isKnown: boolean;
}

function RecordPage({
  endpointUrl,
  dataDisplay = [],
  titleParam,
  pageTitleSub,
  actions,
  formActions = USUAL_ACTIONS,
  uniqueIdAttribute = 'eid',
  id,
  isKnown,
}: RecordPageProps) {
  const { formatMessage } = useIntl();
  const { history, location } = useRouter();
  const { pathname } = location;
  const from = location.state as ListPlace | null;
  const stored = useAPIGet<object | null>(
    { url: `${endpointUrl}:id/`, params: { id } },
    // People begin to type at once: an older copy, or a newer one later on, would take that away again.
    { enabled: id !== undefined, gcTime: 0, refetchOnReconnect: false },
  );
  const { requestInstance } = useBootstrapStart();
  const change = useAPISet<object | null>({ url: `${endpointUrl}:id/` });
  const creation = useAPISet<object | null>({ method: 'POST', url: endpointUrl });
  const empty = useMemo(
    () =>
      Object.fromEntries(flattenFields(dataDisplay).map((field) => [field.attribute, undefined])),
    [dataDisplay],
  );
  const record = id === undefined ? empty : stored.data?.data;

  const create = async (data: object) => {
    const created = await createOnce({
      url: endpointUrl,
      // What was left blank has to be blank in the record, too.
      data: mapValues(data, (value) => value ?? null),
      create: async () => (await creation.save({ data })).data,
      find: (isOurs) => findCreated(requestInstance, endpointUrl, data, isOurs),
    });
    const newId = created && readAttribute(created, uniqueIdAttribute);
    if (newId == null) return console.error('something went wrong');
    const listPath = history.location.pathname
      .replace(/\/new\/?$/, '')
      .replace('/control-center', '');
    history.replace(`/${`${listPath}/${encodeURIComponent(toText(newId))}`.replace(/^\/+/, '')}`);
  };
  const handleAction = ({ name }: LumenoActionEvent, edited: object) => {
    if (name !== 'edit.save') {
      change.reset();
      creation.reset();
      return undefined;
    }
    const data = readEditedJson(coerceFormValues(edited, dataDisplay), record ?? undefined);
    if (id === undefined) return create(data);
    return change.save({ params: { id }, data }).then(() => stored.refetch());
  };
  const title = isKnown
    ? toText(record && titleParam && readAttribute(record, titleParam))
    : formatMessage({ id: 'console.record_pages.new' });
  return (
    <ConsolePage
      title={title}
      sub={pageTitleSub}
      backTo={from?.listPath ?? (pathname.replace(/\/[^/]*\/?$/, '') || '/')}
      actions={actions && <ActionStack actions={actions} />}
    >
      <SaveFailure error={change.error ?? creation.error} />
      {stored.isError && (
        <LoadFailure
          header={formatMessage({ id: 'ui.load.failed' })}
          onTry={() => void stored.refetch()}
        />
      )}
      {!(stored.isError && !record) && (
        <div className={styles.record}>
          <Form
            data={record}
            dataDisplay={dataDisplay}
            actions={formActions}
            isInitialEditing
            hasLeaveQuestion
            onAction={handleAction}
          />
        </div>
      )}
    </ConsolePage>
  );
}
