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
}

/** Edits the lines of one answer. Lines that are switched off stay out of sight. */
export function FaqResponseEditor({ lines = [], edited, getEditorState }: FaqResponseEditorProps) {
  const { formatMessage } = useIntl();
  const [document] = useState(() => readAnswer(lines.filter(({ active }) => active !== false)));
  const [stored] = useState(() => writeAnswer(document));
  return (
    <FaqRichTextEditor
      label={formatMessage({ id: 'console.answer.text' })}
      takesFocus
      initialData={edited?.document ?? document}
      getState={(changed) => {
        const value = writeAnswer(changed);
        getEditorState(isSameAnswer(value, stored) ? undefined : { value, document: changed });
      }}
    />
  );
}
