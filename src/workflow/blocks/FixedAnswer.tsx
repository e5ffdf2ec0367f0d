import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';

interface FixedAnswerProps {
  readonly label?: string;
  readonly text: string;
  /** "password" for what others may not read over a shoulder. */
  readonly type?: string;
}

/** What a block shows of an answer that can't be changed here. */
export function FixedAnswer({ label, text, type }: FixedAnswerProps) {
  return (
    <Field label={label}>
      <Input readOnly transparent fluid type={type} value={text} />
    </Field>
  );
}
