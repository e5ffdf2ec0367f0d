import type { FieldPath } from '#/core/forms/fieldPath';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { selectSupportedLanguages } from '#/i18n/intlSelectors';
import { useIntl } from '#/i18n/useIntl';
import { Field } from '#/ui/kit/Field';
import { takeFocus } from '#/ui/takeFocus';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { TextArea } from '#/ui/kit/TextArea';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { wfIntlActions } from './wfIntlActions';
import { wfIntlThunks } from './wfIntlCommands';
import { selectEnglishCode, selectHasBeenTranslated } from './wfIntlSelectors';

const NOWHERE: FieldPath = [];

/** One field for each language; for a text without a key only the English one, from which it gets one. */
export function IntlTranslationField() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const languages = useAppSelector(selectSupportedLanguages);
  const hasBeenTranslated = useAppSelector(selectHasBeenTranslated);
  const english = useAppSelector(selectEnglishCode);
  const {
    editorActiveBlobPathKey: path,
    editorActiveFormTranslations: typed,
    editorActiveKey: key,
    editorActiveKeyIntlResults: texts,
    editorActiveProposedKey: proposedKey,
    editorIntlKeyIsLoading: isLoading,
    editorIsSavigTranslations: isSaving,
  } = useAppSelector(({ wfIntl }) => wfIntl);

  if (!key) return null;
  if (isLoading) return <Loader size="large" />;
  const first = hasBeenTranslated ? languages[0]?.beCode : english;
  const drawField = (language: string, text: string, placeholder?: string) => (
    <Field key={language} label={language}>
      <TextArea
        // The texts come after the dialog, which has put the focus on its button by then.
        ref={language === first ? takeFocus : undefined}
        growing
        rows={1}
        disabled={isSaving}
        placeholder={placeholder}
        value={typed[language] ?? text}
        onChange={(event) =>
          dispatch(wfIntlActions.changeTranslation(language, event.target.value))
        }
      />
    </Field>
  );
  if (hasBeenTranslated) {
    return (
      <>
        <Message icon={null} header={key} />
        {languages.map(({ beCode }) => {
          const text = texts.find(({ language }) => language === beCode)?.text ?? '';
          // An emptied field keeps its text, and shows that.
          return drawField(beCode, text, text);
        })}
      </>
    );
  }
  if (proposedKey === null) {
    return (
      <LoadFailure
        header={formatMessage({ id: 'ui.load.failed' })}
        onTry={() => void dispatch(wfIntlThunks.openKey(key, path ?? NOWHERE))}
      />
    );
  }
  return (
    <>
      <Message
        icon="keyboard"
        header={formatMessage({ id: 'console.intl.untranslated' }, { text: key })}
      >
        {formatMessage({ id: 'console.intl.english_first' }, { text: key, key: proposedKey })}
      </Message>
      {drawField(english, key, formatMessage({ id: 'console.intl.english' }))}
    </>
  );
}
