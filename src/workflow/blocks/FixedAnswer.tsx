import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';

interface FixedAnswerProps {
  readonly label?: string;
  readonly text: string;
}

/** What a block shows of an answer that can't be changed here. */
export function FixedAnswer({ label, text }: FixedAnswerProps) {
  return (
    <Field label={label}>
      <Input readOnly transparent fluid value={text} />
    </Field>
  );
}
