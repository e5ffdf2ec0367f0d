import { omit, pick } from 'es-toolkit/object';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { findFormRecord } from '#/core/forms/formSelectors';
import { interruptedForms } from '#/core/forms/interruptedForms';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { useTurns } from './useTurns';

interface SelfSavingOptions<Values extends FormValues, Changes extends FormValues> {
  /** The form's name in the store. */
  readonly form: string;
  /** The record's id, as the form has it. */
  readonly subject: number;
  /** What the server holds, as the form shows it. Keep it in a `useMemo`. */
  readonly stored: Partial<Values>;
  /** Fields in which people type. Those wait for `typingPause`; what is chosen is saved at once. */
  readonly typedFields: readonly string[];
  /** In milliseconds. "until left": what is typed waits for the page to call what this hook gives back. */
  readonly typingPause: number | 'until left';
  readonly isValid: (values: Values) => boolean;
  /** What the server has to be told, by field, after `before` has become `values`. */
  readonly describe: (values: Values, before: Values) => Changes;
  /** Sends that, and gives what the server holds then. People are told of a failure. */
  readonly send: (changes: Changes) => Promise<Partial<Values>>;
  /** Whatever changes the record goes this way. */
  readonly takeTurn: ReturnType<typeof useTurns>;
}

/**
 * Has a form of the store save itself: when somebody pauses in typing, chooses something, or leaves the page. The form
 * begins with what was last sent or received. So only what differs from that is sent, and what is typed meanwhile stays,
 * as does what could not be saved. Gives back how to save at once.
 */
export function useSelfSaving<Values extends FormValues, Changes extends FormValues>(
  options: SelfSavingOptions<Values, Changes>,
): () => void {
  const { form, subject, takeTurn, typedFields, typingPause } = options;
  const stored: FormValues = options.stored;
  const dispatch = useAppDispatch();
  const values = useAppSelector((state) => findFormRecord(state, { form, subject })?.values);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const seen = useRef<FormValues>(undefined);
  const known = useRef(stored);
  /** Names of what is on its way. */
  const sending = useRef<readonly string[]>([]);
  const hasLeft = useRef(false);

  /** What the form holds, and what of that the server has to be told. Nothing while something is wrong. */
  const readChanges = () => {
    const record = dispatch(readForm(form, subject));
    if (!record) return undefined;
    const [sent, before] = [record.values as Values, record.initialValues as Values];
    return options.isValid(sent)
      ? { sent, before, changes: options.describe(sent, before) }
      : undefined;
  };
  /** The form counts as saved by now, or is gone. Whoever has to sign in again meanwhile gets back what was typed all the same. */
  const send = async ({ sent, before, changes }: NonNullable<ReturnType<typeof readChanges>>) => {
    const initialValues = { ...before, ...known.current };
    const stopWatching = interruptedForms.watch({
      form,
      subject,
      initialValues,
      get values() {
        // Also what waits for its turn since the page was left.
        return { ...initialValues, ...pickChanges(seen.current ?? sent, before) };
      },
    });
    try {
      return await options.send(changes);
    } finally {
      stopWatching();
    }
  };
  const save = async () => {
    const read = hasLeft.current ? undefined : readChanges();
    if (!read) return;
    const { sent, before, changes } = read;
    dispatch(formActions.initialize(form, sent, 'merge'));
    const names = Object.keys(changes);
    if (names.length === 0) return;
    sending.current = names;
    try {
      const answer: FormValues = await send(read);
      known.current = { ...known.current, ...pick(answer, names) };
    } catch (error) {
      passOver(error);
      const unsaved = Object.keys(pickChanges(sent, before));
      if (!hasLeft.current)
        dispatch(markUnsaved(form, subject, pick<FormValues, string>(before, unsaved)));
    } finally {
      sending.current = [];
    }
  };

  const follow = useEffectEvent((next: FormValues) => {
    // What somebody had typed before they had to sign in again is there from the start.
    const before = seen.current ?? dispatch(readForm(form, subject))?.initialValues ?? next;
    const changed = Object.keys(pickChanges(next, before));
    seen.current = next;
    if (changed.length === 0) return;
    const isTyping = changed.every((name) => typedFields.includes(name));
    if (isTyping && typingPause === 'until left') return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void takeTurn(save), isTyping ? Number(typingPause) : 0);
  });
  useEffect(() => {
    if (values) follow(values);
  }, [values]);

  useEffect(() => {
    // What others have changed. What was sent from here stays as it was typed.
    const news = omit(pickChanges(stored, known.current), [...sending.current]);
    known.current = { ...known.current, ...news };
    const record = dispatch(readForm(form, subject));
    if (!record || Object.keys(news).length === 0) return;
    dispatch(formActions.initialize(form, { ...record.initialValues, ...news }, 'merge'));
  }, [dispatch, form, stored, subject]);

  const saveLast = useEffectEvent(() => {
    clearTimeout(timer.current);
    hasLeft.current = true;
    // Read now: the store is about to forget them.
    const read = readChanges();
    if (!read || Object.keys(read.changes).length === 0) return;
    takeTurn(() => send(read)).catch(passOver);
  });
  useLayoutEffect(() => () => saveLast(), []);
  return () => void takeTurn(save);
}

function readForm(form: string, subject: number): Command<ReturnType<typeof findFormRecord>> {
  return (_dispatch, getState) => findFormRecord(getState(), { form, subject });
}

/** What stood there before it was sent counts again as what the server holds. The fields keep what was typed. */
function markUnsaved(form: string, subject: number, before: FormValues): Command {
  return (dispatch, getState) => {
    const record = findFormRecord(getState(), { form, subject });
    if (!record) return;
    const { initialValues, values } = record;
    dispatch(formActions.initialize(form, { ...initialValues, ...before }, 'merge'));
    for (const [name, old] of Object.entries(before)) {
      if (!areValuesEqual(values[name], old)) {
        dispatch(formActions.change(form, name, values[name]));
      }
    }
  };
}
