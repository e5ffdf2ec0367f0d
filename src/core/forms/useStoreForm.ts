import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { FieldChecks } from './FieldChecks';
import { formActions } from './formActions';
import { formThunks, type FormOptions } from './formCommands';

export interface StoreFormOptions extends FormOptions {
  /**
   * False: the values stay in the store when the form is no longer drawn. "unless changed": they stay only where somebody
   * has typed something, who then finds it again.
   */
  readonly destroyOnUnmount?: boolean | 'unless changed';
}

/**
 * Keeps a form in the store for as long as it is drawn. Gives back how to submit it, which resolves when that has
 * worked or failed, and what the contexts around its fields need. `ErrorForm` does this for screens.
 */
export function useStoreForm({ destroyOnUnmount = true, ...owner }: StoreFormOptions) {
  const { form } = owner;
  const [fieldChecks] = useState(() => new FieldChecks());
  const options: FormOptions = {
    ...owner,
    validate: (values) => fieldChecks.addErrors(owner.validate?.(values) ?? {}, values),
  };
  const dispatch = useAppDispatch();
  // Draws anew with each change, so that the check below runs; the fields themselves don't.
  useAppSelector((state) => state.form[form]?.values);
  const submitRequests = useAppSelector((state) => state.form[form]?.submitRequests ?? 0);
  const answeredRequests = useRef(submitRequests);

  useLayoutEffect(() => {
    return () => {
      if (destroyOnUnmount === 'unless changed') dispatch(formThunks.forgetUnchanged(form));
      else if (destroyOnUnmount) dispatch(formActions.destroy(form));
    };
  }, [dispatch, form, destroyOnUnmount]);

  // Owners write their options anew at every drawing, so both compare what they hold.
  useLayoutEffect(() => {
    dispatch(formThunks.prepare(options));
  });
  useLayoutEffect(() => fieldChecks.connect(() => void dispatch(formThunks.check(options))));

  const element = useRef<HTMLFormElement>(null);
  const submit = async () => {
    const focused = document.activeElement;
    await dispatch(formThunks.submit(options));
    // Whoever has gone elsewhere meanwhile isn't called back.
    const isWaiting = [focused, document.body].includes(document.activeElement);
    if (isWaiting) dispatch(formThunks.leadToProblem(form, element.current));
  };
  const answerRequest = useEffectEvent(() => void submit());
  useEffect(() => {
    if (submitRequests > answeredRequests.current) answerRequest();
    answeredRequests.current = submitRequests;
  }, [submitRequests]);

  return { submit, fieldChecks, element };
}
