import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { readAnswer } from '../readAnswer';
import type { AnswerLine, EditedText } from '../records';
import { isSameAnswer, writeAnswer } from '../writeAnswer';
import { FaqRichTextEditor } from './FaqRichTextEditor';

interface FaqResponseEditorProps {
  /** The answer as it is stored. Taken once, when the editor appears. */
  readonly lines?: readonly AnswerLine[];
  /** What somebody had made of it when they were interrupted. */
  readonly edited?: EditedText;
  /**
   * Gets the text after each change; its `value` is for `answerLinesFromEditor`. Nothing when it says again what is
   * stored: then there is nothing to save.
   */
  readonly getEditorState: (edited: EditedText | undefined) => void;
  /** Tells that a file is on its way into the text, and that it has arrived: saved before, the text would lack it. */
  readonly onReadFile?: (isOnItsWay: boolean) => void;
}

/** Edits the lines of one answer. Lines that are switched off stay out of sight. */
export function FaqResponseEditor({
  lines = [],
  edited,
  getEditorState,
  onReadFile,
}: FaqResponseEditorProps) {
  const { formatMessage } = useIntl();
  const [document] = useState(() => readAnswer(lines.filter(({ active }) => active !== false)));
  const [stored] = useState(() => writeAnswer(document));
  return (
    <FaqRichTextEditor
      label={formatMessage({ id: 'label.response' })}
      takesFocus
      onReadFile={onReadFile}
      initialData={edited?.document ?? document}
      getState={(changed) => {
        const value = writeAnswer(changed);
        getEditorState(isSameAnswer(value, stored) ? undefined : { value, document: changed });
      }}
    />
  );
}
