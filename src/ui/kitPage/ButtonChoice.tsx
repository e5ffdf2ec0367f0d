import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';

interface ButtonChoiceProps<Key extends string> {
  readonly 'aria-label': string;
  /** What the buttons read, by what each stands for. */
  readonly options: Readonly<Record<Key, string>>;
  readonly value: Key;
  readonly onChange: (value: Key) => void;
}

/** One of a few, in the head of an example page. */
export function ButtonChoice<Key extends string>({
  options,
  value,
  onChange,
  ...rest
}: ButtonChoiceProps<Key>) {
  return (
    <Buttons {...rest}>
      {(Object.keys(options) as Key[]).map((key) => (
        <Button
          key={key}
          basic
          size="small"
          active={key === value}
          aria-pressed={key === value}
          onClick={() => onChange(key)}
        >
          {options[key]}
        </Button>
      ))}
    </Buttons>
  );
}
