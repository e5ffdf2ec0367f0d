import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage, type ConsolePageProps } from '#/lumeno/admin/page/ConsolePage';

/** A page of one report, below the list of them: `<ReportsBreadcrumb title="Top Topics">...</ReportsBreadcrumb>`. */
export function ReportsBreadcrumb(props: Pick<ConsolePageProps, 'title' | 'actions' | 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <ConsolePage
      {...props}
      sub={formatMessage({ id: 'label.admin_title_reports' })}
      backTo={appRoutes.genPath('admin.reports.list', { page: 1 })}
    />
  );
}
