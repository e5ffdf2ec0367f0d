/*
 * Offers the same list of options in two looks and leaves the choice itself to RadioChoice. In the
 * plain look a marked option is merely shown as chosen until somebody presses it, while the tiles
 * store it right away.
 */
import type { BlockProps } from '../createBlock';
import type { radioDefinition } from './inputDefinitions';
import { RadioChoice } from './RadioChoice';

type Props = BlockProps<typeof radioDefinition>;

export function RadioBlock({ id, labelText, options, inputRequired }: Props) {
  return (
    <RadioChoice
      id={id}
      label={labelText}
      options={options.map(toOption)}
      required={inputRequired}
    />
  );
}

/** The same choice with more room for fingers. What the author has marked counts as chosen. */
export function RadioTilesBlock({ id, labelText, options, inputRequired }: Props) {
  return (
    <RadioChoice
      id={id}
      label={labelText}
      options={options.map(toOption)}
      required={inputRequired}
      look="centered"
      storesMarked
    />
  );
}

/**
 * The option's id becomes the key and thus the stored answer.
 */
function toOption({ id, checked, label }: Props['options'][number]) {
  return { key: id, checked, label };
}
