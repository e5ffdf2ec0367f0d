import { useEffect } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { selectIsTenantMultiLanguageSupported, selectLocale } from '#/i18n/intlSelectors';
import { LanguageSelectField } from '#/ui/fields/LanguageSelectField';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { languageDefinition } from './selectionDefinitions';

/** In a company with one language there is nothing to choose: the answer is the one that people read. */
export function LanguageBlock({
  id,
  inputRequired,
  labelText,
  placeholder,
}: BlockProps<typeof languageDefinition>) {
  const isOffered = useAppSelector(selectIsTenantMultiLanguageSupported);
  // As the server writes it: "en" where the application says "en-us".
  const own = useAppSelector(
    (state) => getCurrentUser(state)?.preferred_language_id || selectLocale(state),
  );
  const { value, onChange } = useStoreField(id).input;
  const isMissing = inputRequired && !isOffered && !value;
  useEffect(() => {
    if (isMissing) onChange(own);
  }, [isMissing, own, onChange]);
  return (
    <BlockFrame>
      <LanguageSelectField
        name={id}
        labelText={labelText}
        placeholder={placeholder}
        required={inputRequired}
      />
    </BlockFrame>
  );
}
