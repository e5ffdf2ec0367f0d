import { useEffect, useEffectEvent } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage } from '#/i18n/formatMessage';
import { intlThunks } from '#/i18n/intlCommands';
import {
  selectIsTenantMultiLanguageSupported,
  selectSupportedLanguages,
} from '#/i18n/intlSelectors';
import { DropdownField } from './DropdownField';
import { FormField } from './FormField';

export interface LanguageSelectFieldProps {
  readonly name: string;
  readonly label?: string;
  /** The label of the drop-down itself. */
  readonly labelText?: string;
  readonly placeholder?: string;
  readonly required?: boolean;
  /** The field and the form that get the company's first language while they have none. */
  readonly fieldName?: string;
  readonly formName?: string;
  readonly initialValues?: FormValues;
}

/** A choice among the languages that the company offers, inside a form. Draws nothing where there is only one. */
export function LanguageSelectField({
  name,
  label,
  labelText = '',
  placeholder = '',
  required,
  ...preset
}: LanguageSelectFieldProps) {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(selectIsTenantMultiLanguageSupported);
  const isLoading = useAppSelector((state) => state.intl.isLoadingSupportedLanguages);
  const languages = useAppSelector(selectSupportedLanguages);

  const loadOnce = useEffectEvent(() => {
    if (isOffered && languages.length === 0) void dispatch(loadSupportedLanguages(preset));
  });
  useEffect(() => loadOnce(), []);

  if (!isOffered) return null;
  const options = languages.map(({ language, beCode }, index) => ({
    key: index,
    text: `${language} (${beCode})`,
    value: beCode,
  }));
  return (
    <>
      {label && <label htmlFor={name}>{label}</label>}
      <FormField
        name={name}
        component={DropdownField}
        label={labelText}
        loading={isLoading}
        options={options}
        placeholder={placeholder}
        required={required}
      />
    </>
  );
}

type Preset = Pick<LanguageSelectFieldProps, 'fieldName' | 'formName' | 'initialValues'>;

function loadSupportedLanguages({
  fieldName,
  formName,
  initialValues = {},
}: Preset): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      const languages = await dispatch(intlThunks.loadSupportedLanguages());
      if (languages === 'dropped') return;
      const [first] = languages;
      if (!first) {
        const message = formatMessage({ id: 'ui.languages.none' });
        dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
      } else if (formName && !initialValues.preferred_language_id) {
        dispatch(formActions.change(formName, fieldName ?? 'preferred_language_id', first.beCode));
      }
    } catch (error) {
      dispatch(tellFailure('label.error', error));
    }
  };
}
