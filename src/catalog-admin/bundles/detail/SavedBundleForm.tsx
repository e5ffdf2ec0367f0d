import { useEffectEvent, useLayoutEffect, useState } from 'react';
import type { Bundle } from '#/catalog/records';
import { getFormValues, isFormValid } from '#/core/forms/formSelectors';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { bundleThunks, type BundleValues } from '../../bundleCommands';
import type { BundleKind } from '../../records';
import type { useTurns } from '../../useTurns';
import { BUNDLE_FORM, BundleDescriptionForm } from '../editor/BundleDescriptionForm';

interface SavedBundleFormProps {
  readonly kind: BundleKind;
  readonly bundle: Bundle;
  /** Whatever changes the bundle goes this way. */
  readonly takeTurn: ReturnType<typeof useTurns>;
}

/** The words of a bundle that is there already. They are saved when somebody leaves a field, or the page. */
export function SavedBundleForm({ kind, bundle, takeTurn }: SavedBundleFormProps) {
  const dispatch = useAppDispatch();
  const { id, name = '', description, selects } = bundle;
  // While something is being saved, the form begins with that: what was typed since then differs from it, and stays.
  const [sent, setSent] = useState<BundleValues>();
  const known = sent ?? { name, description: description ?? '', selects };

  const save = async () => {
    // Read now: when the page is left, the store forgets them.
    const { isValid, values } = dispatch(readForm());
    const changes = pickChanges(values, known);
    if (!isValid || Object.keys(changes).length === 0) return;
    setSent(values);
    await takeTurn(() => dispatch(bundleThunks.updateBundle(id, changes))).catch(passOver);
    setSent((last) => (last === values ? undefined : last));
  };

  const saveLast = useEffectEvent(() => void save());
  useLayoutEffect(() => () => saveLast(), []);

  return (
    <BundleDescriptionForm
      kind={kind}
      bundleID={id}
      initialValues={known}
      onLeave={() => void save()}
      onSubmit={save}
    />
  );
}

function readForm(): Command<{ readonly isValid: boolean; readonly values: BundleValues }> {
  return (_dispatch, getState) => ({
    isValid: isFormValid(getState(), BUNDLE_FORM),
    values: getFormValues(getState(), BUNDLE_FORM),
  });
}
