import { debounce } from 'es-toolkit/function';
import { useEffect, useState } from 'react';
import { webStorage } from '#/backend/storage/webStorage';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { TextArea } from '#/ui/kit/TextArea';
import { isAnswerDocument } from '../editor/createAnswerEditor';
import { editorCommands } from '../editor/editorCommands';
import { FaqRichTextEditor } from '../editor/FaqRichTextEditor';
import { readAnswer } from '../readAnswer';
import type { LineElement } from '../records';
import styles from './EditorDemoPage.module.css';

const STORAGE_KEY = 'content';
const SAMPLE_PICTURE = '/images/support.svg';

/** A page for trying the editor of answers. What is written stays on this device. */
export function EditorDemoPage() {
  const { formatMessage } = useIntl();
  const title = formatMessage({ id: 'console.answer.new_editor' });
  const plainTitle = formatMessage({ id: 'console.answer.text_area' });
  usePageTitle(title);
  const [start] = useState(readStored);
  // A document can hold whole files: it is written down when the typing pauses, not at each key.
  const [store] = useState(() => debounce(storeDocument, 500));
  useEffect(() => () => store.flush(), [store]);

  return (
    <main className={styles.page}>
      <h1>{plainTitle}</h1>
      <TextArea
        rows={2}
        aria-label={plainTitle}
        defaultValue={formatMessage({ id: 'console.answer.text_area_start' })}
      />
      <h2>{title}</h2>
      <FaqRichTextEditor
        label={title}
        initialData={
          start ?? readAnswer([{ phrase: formatMessage({ id: 'console.answer.start' }) }])
        }
        getState={store}
        keys={KEYS}
      />
    </main>
  );
}

const KEYS = {
  '.': (editor) => editorCommands.toggleMark(editor, 'tag'),
  ',': (editor) => editorCommands.insertImage(editor, SAMPLE_PICTURE),
} satisfies Parameters<typeof FaqRichTextEditor>[0]['keys'];

function readStored(): readonly LineElement[] | undefined {
  try {
    const stored: unknown = JSON.parse(webStorage.getItem(STORAGE_KEY) ?? '');
    return isAnswerDocument(stored) ? stored : undefined;
  } catch {
    return undefined;
  }
}

function storeDocument(document: readonly LineElement[]): void {
  webStorage.setItem(STORAGE_KEY, JSON.stringify(document));
}
