import { useMemo } from 'react';
import type { Bundle } from '#/catalog/records';
import { isFormValid } from '#/core/forms/formSelectors';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { bundleThunks, type BundleValues } from '../../bundleCommands';
import type { BundleKind } from '../../records';
import { useSelfSaving } from '../../useSelfSaving';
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
  const { id } = bundle;
  const stored = useMemo(() => readValues(bundle), [bundle]);
  const save = useSelfSaving({
    form: BUNDLE_FORM,
    subject: id,
    stored,
    typedFields: ['name', 'description'],
    typingPause: 'until left',
    isValid: () => dispatch(isComplete()),
    describe: pickChanges<BundleValues>,
    send: async (changes) => readValues(await dispatch(bundleThunks.updateBundle(id, changes))),
    takeTurn,
  });
  return (
    <BundleDescriptionForm
      kind={kind}
      bundleID={id}
      initialValues={stored}
      onLeave={save}
      onSubmit={save}
    />
  );
}

function readValues({ name = '', description, selects }: Bundle): BundleValues {
  return { name, description: description ?? '', selects };
}

function isComplete(): Command<boolean> {
  return (_dispatch, getState) => isFormValid(getState(), BUNDLE_FORM);
}
