import { useState } from 'react';
import { useInterruptedForm } from './useInterruptedForm';

interface TypedText {
  /** The name and the subject of the form that it makes up by itself. */
  readonly form: string;
  readonly subject?: number | string;
  readonly initialText?: string;
}

/**
 * `useState` for a single text that somebody types: it comes back after a session that ended in the middle of it.
 *
 * `const [name, setName] = useInterruptedText({ form: 'FaqName', subject: faq.eid, initialText: faq.name });`
 */
export function useInterruptedText({ form, subject, initialText = '' }: TypedText) {
  const [text, setText] = useState(initialText);
  useInterruptedForm({
    form,
    subject,
    initialValues: { text: initialText },
    values: { text },
    setValues: (values) => setText(values.text),
  });
  return [text, setText] as const;
}
