import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { NewestLoad } from '#/core/store/NewestLoad';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { CsvFields } from '../CsvFields';
import { readCsvFile } from './csvList';
import { NO_CHOICES } from './mapping';
import { useMapping } from './MappingContext';
import { MappingStep } from './MappingStep';

/** Which list it is, and what the server makes of it. */
export function CsvChooseFileStep() {
  const { formatMessage } = useIntl();
  const { draft, change } = useMapping();
  const [reading] = useState(() => new NewestLoad());
  const [isReading, setReading] = useState(false);
  const [problem, setProblem] = useState('');

  const choose = async (file: File | undefined) => {
    setProblem('');
    // Another list has other columns.
    change({ file, list: undefined, choices: NO_CHOICES });
    reading.drop();
    setReading(file !== undefined);
    if (!file) return;
    try {
      const list = await reading.begin(readCsvFile(file));
      if (list === 'dropped') return;
      change({ list });
    } catch (error) {
      setProblem(describeFailure(error));
    }
    setReading(false);
  };
  return (
    <MappingStep title={formatMessage({ id: 'console.csv.step_file_hint' })}>
      <CsvFields
        kind={draft.businessObject}
        onKindChange={(businessObject) => change({ businessObject })}
        accept=".csv,.txt,.tsv,text/csv"
        onFileChange={(file) => void choose(file)}
      />
      {isReading && <Loader>{formatMessage({ id: 'console.csv.reading' })}</Loader>}
      {problem && <Message kind="error">{problem}</Message>}
      <output>
        {draft.file && draft.list && (
          <Message kind="success">
            {formatMessage(
              { id: 'console.csv.list_read' },
              {
                name: draft.file.name,
                rows: draft.list.rows.length,
                columns: draft.list.headers.length,
              },
            )}
          </Message>
        )}
      </output>
    </MappingStep>
  );
}
