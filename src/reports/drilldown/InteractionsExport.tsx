import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { OPERATOR_TEXTS } from '#/lumeno/admin/filter/filterOperators';
import { filterParamsToConditions } from '#/lumeno/admin/filter/filterParams';
import type { AttributeFilterOption } from '#/lumeno/admin/filter/filterRecords';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Button } from '#/ui/kit/Button';
import { QvrModal } from '#/ui/modals/QvrModal';
import { BOOLEAN_FILTER_OPTIONS } from '../dashboard/filterOptions';
import { translateOptions } from '../translateOptions';
import { buildInteractionQuery } from './buildInteractionQuery';
import { writeDrillDownView, type DrillDownView } from './drillDownAddress';
import { downloadInteractions } from './exportInteractions';
import { INTERACTION_TABLE_COLUMNS } from './interactionColumns';
import styles from './InteractionsTable.module.css';
import { useInteractionsCsvExport } from './useInteractionsCsvExport';

interface InteractionsExportProps {
  readonly view: DrillDownView;
  readonly columns: readonly DataDisplayEntry[];
  readonly attributes: readonly AttributeFilterOption[];
}

/** The button for a file of the table, and what people see on the way to it. */
export function InteractionsExport({ view, columns, attributes }: InteractionsExportProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isAsking, setAsking] = useState(false);
  const filter = useAppSelector(({ dashboard }) => dashboard.interactions.qvrFilters);
  const names = columns.map(({ attribute }) => attribute).join();
  const { isRunning, file, start, cancel } = useInteractionsCsvExport(
    writeDrillDownView(view) + names,
  );

  const confirm = () => {
    setAsking(false);
    const keys = columns.flatMap(
      (column) =>
        INTERACTION_TABLE_COLUMNS.find(({ attribute }) => attribute === column.attribute)?.csvKey ??
        [],
    );
    // What the table asks for beside its filter counts here, too.
    const { qvr_filters: _filter, ...plain } = buildInteractionQuery(view.conditions);
    void start({
      ...plain,
      ...view.dates,
      header: keys.join(),
      ...(view.keyword ? { query: view.keyword } : filter && { qvr_filters: filter }),
    });
  };
  return (
    <>
      {isRunning && (
        <Button basic id="cancel_csv_button" onClick={cancel}>
          {formatMessage({ id: 'console.drill_down.cancel_export' })}
        </Button>
      )}
      {file ? (
        <Button
          positive
          id="download_csv_button"
          onClick={() => void dispatch(downloadInteractions(file))}
        >
          {formatMessage({ id: 'console.drill_down.download_csv' })}
        </Button>
      ) : (
        <Button
          basic
          id="open_modal_button"
          loading={isRunning}
          disabled={isRunning}
          onClick={() => setAsking(true)}
        >
          {formatMessage({
            id: isRunning ? 'console.drill_down.exporting' : 'console.drill_down.export',
          })}
        </Button>
      )}
      <QvrModal
        open={isAsking}
        size="large"
        header={formatMessage({ id: 'console.drill_down.export_title' })}
        onClose={() => setAsking(false)}
        actions={
          <Button positive onClick={confirm}>
            {formatMessage({ id: 'console.drill_down.confirm_export' })}
          </Button>
        }
        content={<ExportedContent view={view} columns={columns} attributes={attributes} />}
      />
    </>
  );
}

/** What the file will hold. */
function ExportedContent({ view, columns, attributes }: InteractionsExportProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { conditions, dates, keyword } = view;
  const shown = filterParamsToConditions(conditions, attributes);
  const truths = translateOptions(BOOLEAN_FILTER_OPTIONS, intl);
  const line = (key: string, name: string, operator: string, value: string) => (
    <li key={key}>
      <b>{name.trim()}</b> {operator} <b>{value}</b>
    </li>
  );
  return (
    <div className={styles.exported}>
      <p>{formatMessage({ id: 'console.drill_down.export_hint' })}</p>
      <p>
        {formatMessage({ id: 'label.start_date' })} <b>{dates.start_date}</b>{' '}
        {formatMessage({ id: 'console.drill_down.to' })} {formatMessage({ id: 'label.end_date' })}{' '}
        <b>{dates.end_date}</b>
      </p>
      {(keyword || shown.length > 0) && (
        <>
          <h3>{formatMessage({ id: 'label.filters' })}</h3>
          <ul>
            {keyword &&
              line(
                'keyword',
                formatMessage({ id: 'console.filter.keyword_search' }),
                formatMessage({ id: OPERATOR_TEXTS.equalTo }),
                keyword,
              )}
            {shown.map(({ id, attribute, operator, value, choicesOptions: choices = [] }) =>
              line(
                id,
                attributes.find(({ key }) => key === attribute)?.text ?? attribute,
                operator && formatMessage({ id: OPERATOR_TEXTS[operator] }),
                joinNames(
                  [value]
                    .flat()
                    .map(
                      (one) =>
                        [...choices, ...truths].find((choice) => choice.value === one)?.text ?? one,
                    ),
                ),
              ),
            )}
          </ul>
        </>
      )}
      <h3>{formatMessage({ id: 'console.drill_down.data_exported' })}</h3>
      <p>{joinNames(columns.map(({ label = '' }) => label))}</p>
    </div>
  );
}
