import { useState } from 'react';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AbandonQuestion } from '#/lumeno/actions/AbandonQuestion';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { IntlTranslationField } from './IntlTranslationField';
import { wfIntlActions } from './wfIntlActions';
import { wfIntlThunks } from './wfIntlCommands';
import { selectHasBeenTranslated, selectIsTextUnsaved } from './wfIntlSelectors';

const NOTHING = {};

/** Translates one text of a task. It stays open after a save: the next language may follow. */
export function IntlKeyEditorModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const wfIntl = useAppSelector((state) => state.wfIntl);
  const hasBeenTranslated = useAppSelector(selectHasBeenTranslated);
  const isUnsaved = useAppSelector(selectIsTextUnsaved);
  const [isSaving, setSaving] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const { editorActiveKey: key, editorActiveFormTranslations: typed } = wfIntl;
  useInterruptedForm({
    form: 'Translations',
    subject: key ?? undefined,
    initialValues: NOTHING,
    values: typed,
    setValues: (texts: Readonly<Record<string, string>>) => {
      for (const [language, text] of Object.entries(texts)) {
        dispatch(wfIntlActions.changeTranslation(language, text));
      }
    },
  });

  const save = async () => {
    setSaving(true);
    const { saveEnglishText, saveExistingTranslations } = wfIntlThunks;
    // People hear of a failure from the client, and all that they have typed is still there.
    await dispatch(hasBeenTranslated ? saveExistingTranslations() : saveEnglishText()).catch(
      passOver,
    );
    setSaving(false);
  };
  const close = () => {
    setAsking(false);
    dispatch(wfIntlActions.closeIntlKeyEditor());
  };
  const isBusy = isSaving || wfIntl.editorIntlKeyIsLoading || wfIntl.editorIsSavigTranslations;
  const canSave = Boolean(key) && (hasBeenTranslated || wfIntl.editorActiveProposedKey !== null);
  return (
    <>
      <Dialog
        open={wfIntl.editorIsKeyEditorOpen}
        header={formatMessage({ id: 'console.intl.edit_key' })}
        closeOnDimmerClick={false}
        onClose={() => {
          if (isSaving) return;
          if (isUnsaved) setAsking(true);
          else close();
        }}
        onSubmit={() => {
          if (canSave && !isBusy) void save();
        }}
        actions={
          <Button type="submit" primary loading={isBusy} disabled={!canSave && !isBusy}>
            {formatMessage({ id: 'label.save' })}
          </Button>
        }
      >
        <div data-unsaved={isUnsaved || undefined}>
          <IntlTranslationField />
        </div>
      </Dialog>
      <AbandonQuestion open={isAsking} onCancel={() => setAsking(false)} onConfirm={close} />
    </>
  );
}
