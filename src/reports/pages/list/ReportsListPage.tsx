import { useEffect, useState } from 'react';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUserIsAdmin } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { Button } from '#/ui/kit/Button';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { reportThunks } from '../../reportCommands';
import { REPORT_DEFINITIONS, type ReportKey } from '../../reportDefinitions';
import { findReportPath } from './findReportPath';
import { ReportRangeDialog } from './ReportRangeDialog';
import styles from './ReportsListPage.module.css';

const REPORTS = Object.keys(REPORT_DEFINITIONS) as readonly ReportKey[];

/** All reports, for administrators, and the file of interactions for everybody who may come here. */
export function ReportsListPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isAdmin = useAppSelector(getCurrentUserIsAdmin);
  const [isAsking, setAsking] = useState(false);
  useEffect(() => {
    // Without it the dialog only doesn't know the first day.
    dispatch(reportThunks.loadFirstDeploymentDate()).catch(passOver);
  }, [dispatch]);
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.admin_title_reports' })}
      actions={
        <Button
          primary
          id="interaction_report_trigger"
          icon="download"
          aria-haspopup="dialog"
          onClick={() => setAsking(true)}
        >
          {formatMessage({ id: 'console.reports.download_interactions' })}
        </Button>
      }
    >
      {isAdmin && (
        <Table
          className={styles.reports}
          aria-label={formatMessage({ id: 'label.admin_title_reports' })}
          headers={[
            formatMessage({ id: 'console.common.title' }),
            formatMessage({ id: 'console.common.description' }),
            formatMessage({ id: 'console.reports.actions' }),
          ]}
        >
          {REPORTS.map((report) => {
            const { title, description } = REPORT_DEFINITIONS[report].header;
            const name = formatMessage({ id: title });
            const path = findReportPath(report);
            return (
              <TableRow key={report}>
                <td>{name}</td>
                <td>{formatMessage({ id: description })}</td>
                <td>
                  <Button
                    basic
                    size="small"
                    aria-label={formatMessage(
                      { id: 'console.reports.view_report' },
                      { report: name },
                    )}
                    render={<Link to={path} />}
                  >
                    {formatMessage({ id: 'console.reports.view' })}
                  </Button>
                </td>
              </TableRow>
            );
          })}
        </Table>
      )}
      <ReportRangeDialog open={isAsking} onClose={() => setAsking(false)} />
    </ConsolePage>
  );
}
