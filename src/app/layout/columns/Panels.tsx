import { PageBoundary } from '#/app/start/PageBoundary';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { findRow } from '#/core/routes/pageTable';
import { useLocation } from '#/core/routes/useLocation';
import { useIntl } from '#/i18n/useIntl';
import { CsvCasesReportButton } from '#/reports/cases/CsvCasesReportButton';
import { classNames } from '#/ui/kit/classNames';
import { DETAIL_PAGES } from './detailPages';
import { LIST_PAGES } from './listPages';
import styles from './Panels.module.css';
import { UnknownPage } from './UnknownPage';
import { useColumnFocus } from './useColumnFocus';

/** A list and what is chosen in it, both from one address: side by side, or on a phone one in place of the other. */
export function Panels({ title }: { readonly title: string }) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  // A column starts anew when these change, and else only hears of the new address.
  const [, , section = '', item = ''] = pathname.split('/');
  const listRow = findRow(LIST_PAGES, pathname);
  const detailRow = findRow(DETAIL_PAGES, pathname);
  const shows = detailRow?.isItem ? 'detail' : 'list';
  const panels = useColumnFocus(pathname, shows);
  if (!listRow && !detailRow) return <UnknownPage />;

  return (
    <div ref={panels} className={classNames('qvr-panels', styles.panels)} data-shows={shows}>
      {title && <h1 className={classNames('qvr-section-title', styles.title)}>{title}</h1>}
      {listRow?.key === 'app.casesFeed' && <CsvCasesReportButton className={styles.titleButton} />}
      <section
        key={section}
        tabIndex={-1}
        className={classNames('qvr-secondary', styles.list)}
        aria-label={title || undefined}
      >
        <PageBoundary resetKey={pathname}>
          {listRow ? <PageSwitch pages={LIST_PAGES} /> : <p>Loading secondary...</p>}
        </PageBoundary>
      </section>
      <section
        key={`${section}.${item}`}
        tabIndex={-1}
        className={classNames('qvr-main', styles.detail)}
        aria-label={formatMessage({ id: 'ui.frame.detail' })}
      >
        <PageBoundary resetKey={pathname}>
          {detailRow ? <PageSwitch pages={DETAIL_PAGES} /> : <UnknownPage />}
        </PageBoundary>
      </section>
    </div>
  );
}
