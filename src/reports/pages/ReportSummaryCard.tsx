import { useIntl } from '#/i18n/useIntl';
import { FigureTiles, type Figure } from '#/lumeno/admin/page/FigureTiles';
import type { ReportDefinition } from '../reportRecords';
import styles from './ReportSummaryCard.module.css';

interface ReportSummaryCardProps {
  readonly header: ReportDefinition['header'];
  /** Stands behind the label: what a call costs. */
  readonly coefficient?: number | null;
  /** The last period and the current one, made with `periodStatCell`. Without them only the description is shown. */
  readonly figures?: readonly Figure[];
  /** The part of the report that is shown. */
  readonly subject?: string;
}

/** What a report is about, and what it comes to. */
export function ReportSummaryCard({
  header,
  coefficient,
  figures,
  subject,
}: ReportSummaryCardProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.summary}>
      <p>{formatMessage({ id: header.description })}</p>
      {subject && <h3>{subject}</h3>}
      {figures && (
        <>
          {header.label && (
            <h3>
              {formatMessage({ id: header.label })}
              {coefficient != null && ` ${header.format === 'currency' ? '$' : ''}${coefficient}`}
            </h3>
          )}
          <FigureTiles figures={figures} />
        </>
      )}
    </div>
  );
}
