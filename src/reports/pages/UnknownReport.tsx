import { useIntl } from '#/i18n/useIntl';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { ReportsBreadcrumb } from './ReportsBreadcrumb';

/** For an address that names no report. */
export function UnknownReport() {
  const { formatMessage } = useIntl();
  const text = formatMessage({ id: 'console.reports.unknown' });
  return (
    <ReportsBreadcrumb title={formatMessage({ id: 'label.admin_title_reports' })}>
      <NoticeMessage content={text} />
    </ReportsBreadcrumb>
  );
}
