import { useLayoutEffect, useMemo, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { readField } from './fieldPath';
import { formActions } from './formActions';
import { formThunks, type FieldOptions } from './formCommands';
import { useFormContext } from './FormContext';
import { findFormRecord } from './formSelectors';
import { toFieldKey } from './reduceForm';

/** What a field component gets of its value. It hands back a value, or the event of its control. */
export interface FieldInput {
  readonly name: string;
  readonly value: unknown;
  readonly onChange: (valueOrEvent: unknown) => void;
  /** The focus left the field; a value given with it is stored. */
  readonly onBlur: (valueOrEvent?: unknown) => void;
  /** The focus left the field, which doesn't count as touched for it. */
  readonly onLeave?: () => void;
  readonly onFocus: (event?: unknown) => void;
}

export interface FieldMeta {
  /** The focus is in the field. */
  readonly active?: boolean;
  readonly error?: unknown;
  readonly submitFailed?: boolean;
  readonly touched?: boolean;
  /** It says what is wrong as soon as it is touched. */
  readonly tellsWhenLeft?: boolean;
}

/** Binds a field to the form around it. Only a change of this field draws it again, and its handlers stay the same. */
export function useStoreField(name: string, options: FieldOptions = {}) {
  const context = useFormContext();
  const { form, initialValues, tellsWhenLeft } = context;
  const dispatch = useAppDispatch();
  const find = (state: RootState) => findFormRecord(state, context);
  const value = useAppSelector((state) => readField(find(state)?.values ?? initialValues, name));
  const error = useAppSelector((state) => {
    const record = find(state);
    return readField(record?.syncErrors, name) ?? readField(record?.submitErrors, name);
  });
  const submitFailed = useAppSelector((state) => find(state)?.submit === 'failed');
  const active = useAppSelector((state) => find(state)?.activeField === toFieldKey(name));
  const touched = useAppSelector(
    (state) => find(state)?.fields[toFieldKey(name)]?.isTouched === true,
  );

  const latestOptions = useRef(options);
  useLayoutEffect(() => {
    latestOptions.current = options;
  });
  const handlers = useMemo(() => {
    const store = (valueOrEvent: unknown, isLeaving = false) => {
      const options = { ...latestOptions.current, isLeaving };
      dispatch(formThunks.changeField(form, name, readEvent(valueOrEvent), options));
    };
    return {
      onChange: (valueOrEvent: unknown) => store(valueOrEvent),
      onBlur: (valueOrEvent?: unknown) => {
        if (valueOrEvent !== undefined) store(valueOrEvent, true);
        dispatch(formActions.blur(form, name));
      },
      onLeave: () => void dispatch(formActions.blur(form, name, false)),
      onFocus: () => void dispatch(formActions.focus(form, name)),
    };
  }, [dispatch, form, name]);

  const input = useMemo<FieldInput>(() => ({ name, value, ...handlers }), [name, value, handlers]);
  const meta = useMemo<FieldMeta>(
    () => ({ active, error, submitFailed, touched, tellsWhenLeft }),
    [active, error, submitFailed, touched, tellsWhenLeft],
  );
  return { input, meta };
}

function readEvent(valueOrEvent: unknown): unknown {
  if (typeof valueOrEvent !== 'object' || valueOrEvent === null) return valueOrEvent;
  const target = 'target' in valueOrEvent ? valueOrEvent.target : undefined;
  if (target instanceof HTMLInputElement && target.type === 'checkbox') return target.checked;
  if (target instanceof HTMLInputElement && target.type === 'file') return target.files;
  const isControl =
    target instanceof HTMLInputElement ||
    target instanceof HTMLTextAreaElement ||
    target instanceof HTMLSelectElement;
  return isControl ? target.value : valueOrEvent;
}
