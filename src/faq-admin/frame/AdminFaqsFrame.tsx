import { useEffect } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { getMyServiceDepartments } from '../faqSelectors';

const TABS = [
  ['admin.faqsV2.list', 'label.admin_faqs_v2'],
  ['admin.faqsV2.topics', 'console.faqs.topics'],
] as const;

const FIRST_LIST = appRoutes.genPath('admin.faqsV2.list', { page: 1 });

/** All questions that the agent answers, and their topics. Whoever works for a department begins with its questions. */
export function AdminFaqsFrame({ location, history, children }: RouteViewProps<'admin.faqsV2'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const firstDepartment = useAppSelector((state) => getMyServiceDepartments(state)[0]?.id);
  const isUnknown = firstDepartment === undefined;
  useEffect(() => {
    if (!isUnknown) return;
    const which = { internal: true, external: true, preventShowError: true };
    const load = teamContextThunks.getMyServiceTeams(which);
    // Each tab asks for them as well, and people hear there of a failure.
    dispatch(load).catch(passOver);
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- once, when the frame appears
  }, []);
  useEffect(() => {
    if (isUnknown || location.pathname !== FIRST_LIST) return;
    const params = { page: 1, departmentID: firstDepartment };
    history.replace(appRoutes.genPath('admin.faqsV2.list', params));
  }, [isUnknown, firstDepartment, location.pathname, history]);

  const [page = '1', departmentID = firstDepartment, applicationEID] = location.pathname
    .split('/')
    .slice(4)
    .map((part) => part || undefined);
  const params = { page, departmentID, applicationEID };
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.admin_faqs_v2' })}
      tabs={TABS.map(([key, text]) => ({
        label: formatMessage({ id: text }),
        to: appRoutes.genPath(key, params as never) + location.search,
        area: `${appRoutes.genPath('admin.faqsV2')}/${key.split('.').at(-1)}`,
      }))}
    >
      {children}
    </ConsolePage>
  );
}
