import { useIntl } from '#/i18n/useIntl';
import type { ChartEntry } from './chartSeries';
import styles from './ReportChart.module.css';

interface ChartTooltipBoxProps {
  readonly title: string;
  readonly entries: readonly ChartEntry[];
}

/** What a chart says of one of its rows. */
export function ChartTooltipBox({ title, entries }: ChartTooltipBoxProps) {
  const { locale } = useIntl();
  const write = new Intl.NumberFormat(locale);
  return (
    <>
      <strong>{title}</strong>
      <dl className={styles.entries}>
        {entries.map(({ dataKey, name, value, colour }) => (
          <div key={dataKey} style={{ '--series': colour } as object}>
            <dt>{name}</dt>
            <dd>{write.format(value)}</dd>
          </div>
        ))}
      </dl>
    </>
  );
}
