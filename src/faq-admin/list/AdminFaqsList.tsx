import { tellwynActions } from '#/agent/tellwynActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Dropdown } from '#/ui/kit/Dropdown';
import { ReadOnlyNotice } from '../frame/ReadOnlyNotice';
import { useMyDepartments } from '../frame/useMyDepartments';
import { FaqList } from './FaqList';
import styles from './FaqList.module.css';

/** The questions of a department that somebody works for. */
export function AdminFaqsList({
  params,
  location: { search },
  history,
}: RouteViewProps<'admin.faqsV2.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { departments, state, reload } = useMyDepartments(true);
  const named = departments.find(({ id }) => String(id) === params.departmentID);
  const department = named ?? departments[0];
  const genPath = (page: number | string, departmentID = department?.id) =>
    appRoutes.genPath('admin.faqsV2.list', { page, departmentID });

  // Somebody else's link may name a department that this person doesn't work for.
  if (state === 'ready' && params.departmentID && !named) {
    return <Redirect to={genPath(params.page) + search} />;
  }
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={state !== 'ready'}>
      <ReadOnlyNotice />
      <FaqList
        departmentID={department?.id}
        pathPage={params.page}
        genPath={genPath}
        filters={
          department && (
            <Dropdown
              className={styles.department}
              aria-label={formatMessage({ id: 'label.admin_title_service_department' })}
              options={departments.map(({ id, service_department: kind = '' }) => ({
                value: id,
                text: kind,
              }))}
              value={department.id}
              onChange={(id) => {
                dispatch(tellwynActions.faqSelectDepartment(id));
                history.push(genPath(1, id) + search);
              }}
            />
          )
        }
      />
    </LoadFrame>
  );
}
