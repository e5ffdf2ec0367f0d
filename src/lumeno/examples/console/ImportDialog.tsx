import { useState } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { TextArea } from '#/ui/kit/TextArea';
import { StepsDialog } from '../../admin/page/StepsDialog';
import { wait } from './locations';
import { useWords } from './words';

interface ImportDialogProps {
  readonly open: boolean;
  readonly onClose: () => void;
}

const SAMPLE = 'Birkenhof, Leipzig\nRibeira, Porto';

export function ImportDialog({ open, onClose }: ImportDialogProps) {
  const words = useWords();
  const [text, setText] = useState(SAMPLE);
  const [nameColumn, setNameColumn] = useState(0);
  const rows = text.split('\n').map((line) => line.split(',').map((part) => part.trim()));
  const columnOptions = [0, 1].map((value) => ({ value, text: rows[0]?.[value] ?? '' }));
  return (
    <StepsDialog
      open={open}
      title={words.import}
      submitLabel={words.importAll}
      isDirty={text !== SAMPLE}
      onSubmit={wait}
      onClose={() => {
        setText(SAMPLE);
        onClose();
      }}
      steps={[
        {
          title: words.file,
          isComplete: text.trim() !== '',
          content: (
            <Field label={words.fileLabel} hint={words.fileHint}>
              <TextArea rows={6} value={text} onChange={(event) => setText(event.target.value)} />
            </Field>
          ),
        },
        {
          title: words.columns,
          content: (
            <Fields label={words.columnsHint} layout="equal">
              <Field label={words.name}>
                <Dropdown options={columnOptions} value={nameColumn} onChange={setNameColumn} />
              </Field>
              <Field label={words.city}>
                <Dropdown
                  options={columnOptions}
                  value={1 - nameColumn}
                  onChange={(column) => setNameColumn(1 - column)}
                />
              </Field>
            </Fields>
          ),
        },
        {
          title: words.review,
          content: (
            <Table aria-label={words.locations} headers={[words.name, words.city]}>
              {rows.map((row) => (
                <TableRow key={row.join()}>
                  <td>{row[nameColumn]}</td>
                  <td>{row[1 - nameColumn]}</td>
                </TableRow>
              ))}
            </Table>
          ),
        },
      ]}
    />
  );
}
