import { useEffect, useEffectEvent, useState } from 'react';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import type { DropdownOption } from './dropdownTypes';

type Options<Value> = readonly DropdownOption<Value>[];

export interface ChosenOptionsSource<Value> {
  /** The entries of chosen values, where the owner has them. */
  readonly chosenOptions?: Options<Value>;
  /**
   * Asks for the entries of chosen values that nobody knows yet. Written as a method, so that forms, whose values have
   * no type, take it too.
   */
  onLookUp?(this: void, values: readonly Value[]): Promise<Options<Value>>;
}

/** An option for each chosen value, also for those that no search has found. */
export function useChosenOptions<Value>(
  chosenValues: readonly Value[],
  seen: Options<Value>,
  { chosenOptions = [], onLookUp }: ChosenOptionsSource<Value>,
) {
  const { formatMessage } = useIntl();
  const [lookedUp, setLookedUp] = useState<Options<Value>>([]);
  const [asked, setAsked] = useState<readonly Value[]>([]);

  const known = [...chosenOptions, ...seen, ...lookedUp];
  const find = (value: Value) => known.find((option) => Object.is(option.value, value));
  // An empty text is how forms hold nothing, unless an option has it.
  const values = chosenValues.filter((value) => value !== '' || find(value));
  const unknown = onLookUp ? values.filter((value) => !find(value) && !asked.includes(value)) : [];
  const lookUp = useEffectEvent(async () => ({
    values: unknown,
    found: (await onLookUp?.(unknown).catch(passOver)) ?? [],
  }));
  const question = unknown.join();
  useEffect(() => {
    if (!question) return;
    void lookUp().then((answer) => {
      setLookedUp((old) => [...old, ...answer.found]);
      setAsked((old) => [...old, ...answer.values]);
    });
  }, [question]);

  return {
    isLoading: unknown.length > 0,
    /** What had no answer is asked for once more. */
    lookUpAgain: () => setAsked([]),
    chosen: values.map(
      (value): DropdownOption<Value> =>
        find(value) ?? {
          value,
          text: unknown.includes(value) ? '' : formatMessage({ id: 'ui.dropdown.nameless' }),
        },
    ),
  };
}
