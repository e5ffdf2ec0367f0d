import { useMemo } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { toTitleWords } from '#/lumeno/admin/filter/attributeFilterOptions';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { useIsShown } from '#/ui/useIsShown';
import { importCsvFile } from '../importCsvFile';
import { writeCsvFile } from './csvList';
import styles from './mapping.module.css';
import { findFields, mapList } from './mapping';
import { useMapping } from './MappingContext';
import { MappingStep } from './MappingStep';

const SHOWN_ROWS = 10;

/** The first rows as the server will get them, and the button that sends them all. */
export function CsvMappingPreviewStep() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const isShown = useIsShown();
  const { draft, fields, change, finish } = useMapping();
  const { file, list, choices, businessObject } = draft;
  const mapped = useMemo(() => {
    if (!list) return undefined;
    const chosen = findFields(list, choices, fields);
    const first = { ...list, rows: list.rows.slice(0, SHOWN_ROWS) };
    return { shown: mapList(first, choices, chosen), all: () => mapList(list, choices, chosen) };
  }, [list, choices, fields]);

  const send = async () => {
    if (!mapped || !list || !file || businessObject === undefined) return;
    change({ sent: list });
    const name = file.name.replace(/(\.\w+)?$/, '.csv');
    const hasArrived = await writeCsvFile(mapped.all(), name).then(
      (mappedFile) => dispatch(importCsvFile(mappedFile, businessObject)),
      (error: unknown) => {
        dispatch(tellFailure('label.error', error));
        return false;
      },
    );
    if (!hasArrived) {
      change({ sent: undefined });
      return;
    }
    // Whoever has gone elsewhere meanwhile stays there.
    const isWaiting = isShown.current;
    finish(list);
    if (isWaiting) history.push(appRoutes.genPath('admin.integrations.csv.history'));
  };
  const count = list?.rows.length ?? 0;
  const headings = mapped?.shown.fields ?? [];
  return (
    <MappingStep
      title={formatMessage({ id: 'console.csv.step_preview_hint' })}
      hint={formatMessage(
        { id: count > SHOWN_ROWS ? 'console.csv.preview_first' : 'console.csv.preview_all' },
        { count },
      )}
      action={
        <Button
          primary
          icon="upload"
          loading={list !== undefined && list === draft.sent}
          disabled={headings.length === 0}
          onClick={() => void send()}
        >
          {formatMessage({ id: 'console.csv.import' })}
        </Button>
      }
    >
      {headings.length === 0 ? (
        <Message kind="warning">{formatMessage({ id: 'console.csv.nothing_mapped' })}</Message>
      ) : (
        <Table
          aria-label={formatMessage({ id: 'console.csv.step_preview_hint' })}
          headers={headings.map(toTitleWords)}
        >
          {mapped?.shown.rows.map((row, index) => (
            // oxlint-disable-next-line react/no-array-index-key -- rows of a file have nothing else
            <TableRow key={index}>
              {row.map((value, column) => (
                // oxlint-disable-next-line react/no-array-index-key -- a column is its place
                <td key={column} className={styles.example}>
                  {value}
                </td>
              ))}
            </TableRow>
          ))}
        </Table>
      )}
    </MappingStep>
  );
}
