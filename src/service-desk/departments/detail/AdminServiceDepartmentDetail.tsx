import { useCallback } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { isFeatureEnabled } from '#/core/flags/featureFlags';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { departmentThunks } from '../../departmentCommands';
import { genDepartmentPath } from '../genDepartmentPath';
import { OpenDepartmentContext } from './openDepartment';

type DepartmentProps = RouteViewProps<'admin.serviceDepartment.detail'>;

const TABS = [
  ['admin.serviceDepartment.detail.teams', 'label.admin_title_service_teams'],
  ['admin.serviceDepartment.detail.categories', 'console.common.categories'],
  ['admin.serviceDepartment.detail.caseManagement', 'console.desk.case_management'],
] as const;

/** Everything about one department, a tab for each subject. Nothing of one stays when another is opened. */
export function AdminServiceDepartmentDetail(props: DepartmentProps) {
  return <DepartmentFrame key={props.params.departmentID} {...props} />;
}

function DepartmentFrame({ params: { departmentID }, match, children }: DepartmentProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const hasCaseManagement = useAppSelector((state) =>
    Boolean(isFeatureEnabled('serviceDepartmentCaseManagement', state)),
  );
  const load = useCallback(async () => {
    try {
      return await dispatch(departmentThunks.loadOneServiceDepartment(Number(departmentID)));
    } catch (error) {
      if (isHttpFailure(error) && error.status === 404) return undefined;
      throw error;
    }
  }, [dispatch, departmentID]);
  const { state, answer: department, reload } = useLoad(load);

  const isGone = state === 'ready' && !department;
  const tabs = TABS.filter(
    ([key]) => hasCaseManagement || key !== 'admin.serviceDepartment.detail.caseManagement',
  );
  const { display_name: name, service_department: kind } = department ?? {};
  const label = formatMessage({ id: 'label.admin_title_service_department' });
  return (
    <ConsolePage
      title={kind ?? (isGone ? label : '')}
      sub={name ? formatMessage({ id: 'console.desk.sub' }, { name }) : kind && label}
      backTo={appRoutes.genPath('admin.serviceDepartment.list')}
      tabs={(isGone ? [] : tabs).map(([key, text]) => ({
        label: formatMessage({ id: text }),
        to: appRoutes.genPath(key, { departmentID }),
      }))}
    >
      <LoadFrame
        state={department ? 'ready' : state}
        onRetry={reload}
        isEmpty={!department}
        empty={formatMessage({ id: 'console.desk.department_gone' })}
      >
        <OpenDepartmentContext value={department}>
          {match.isExact ? <Redirect to={genDepartmentPath(Number(departmentID))} /> : children}
        </OpenDepartmentContext>
      </LoadFrame>
    </ConsolePage>
  );
}
