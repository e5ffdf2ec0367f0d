import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { NewestLoad } from '#/core/store/NewestLoad';
import { useIntl } from '#/i18n/useIntl';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { useBusinessObjects } from '../useBusinessObjects';
import { readCsvFile } from './csvList';
import { NO_CHOICES } from './mapping';
import { useMapping } from './MappingContext';
import { MappingStep } from './MappingStep';

/** Which list it is, and what the server makes of it. */
export function CsvChooseFileStep() {
  const { formatMessage } = useIntl();
  const { draft, change } = useMapping();
  const objects = useBusinessObjects();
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
      <Fields layout="equal">
        <Field label={formatMessage({ id: 'console.csv.select_object' })}>
          <Dropdown
            {...objects}
            placeholder={formatMessage({ id: 'console.csv.select_type' })}
            value={draft.businessObject}
            onChange={(businessObject) => change({ businessObject })}
          />
        </Field>
        <FileUploadField
          label={formatMessage({ id: 'console.csv.select_file' })}
          accept=".csv,.txt,.tsv,text/csv"
          displayFullName
          isForm={false}
          isSubmitAvailable={false}
          onFileChange={(file) => void choose(file)}
        />
      </Fields>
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
