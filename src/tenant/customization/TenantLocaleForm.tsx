import { useCallback } from 'react';
import { dayjs } from '#/core/dates/dateLibrary';
import { getShortDatePattern, loadDateLocale } from '#/core/dates/dateLocales';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { CountryFlag } from '#/people/fields/CountryFlag';
import { DropdownField } from '#/ui/fields/DropdownField';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Dimmer } from '#/ui/kit/Dimmer';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Input } from '#/ui/kit/Input';
import { Loader } from '#/ui/kit/Loader';
import { SaveButton } from '../saving/SaveButton';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import styles from './customization.module.css';

const FORM = 'TenantLocale';

/** What a company may choose; the flag is named by its country's two letters. */
const LOCALE_COUNTRIES = [
  { locale: 'en', country: 'console.customization.united_states', flag: 'us' },
  { locale: 'es', country: 'console.customization.mexico', flag: 'mx' },
  { locale: 'fr', country: 'console.customization.france', flag: 'fr' },
] as const;

/** The language and the dates of everybody who has chosen none. */
export function TenantLocaleForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const saved = useAppSelector((state) => getTenantUiConfig(state).locale || 'en');
  const isSaving = useAppSelector(({ tenant }) => tenant.updateTenant.isLoading);
  return (
    <ErrorForm
      form={FORM}
      initialValues={{ locale: saved }}
      enableReinitialize="merge"
      onSubmit={({ locale }) =>
        dispatch(saveOnFreshTenant(tenantThunks.saveTenantLocale(String(locale))))
      }
    >
      <Dimmer active={isSaving} inverted veil={<Loader />} className={styles.locale}>
        <Fields layout="equal">
          <FormField
            name="locale"
            component={DropdownField}
            label={formatMessage({ id: 'label.country' })}
            options={LOCALE_COUNTRIES.map(({ locale, country, flag }) => ({
              value: locale,
              text: formatMessage({ id: country }),
              image: <CountryFlag code={flag} />,
            }))}
          />
          <Today />
        </Fields>
      </Dimmer>
      <SaveButton form={FORM} isSaving={isSaving} />
    </ErrorForm>
  );
}

/** The date as people write it with the chosen locale. */
function Today() {
  const { formatMessage } = useIntl();
  const today = useToday(String(useStoreField('locale').input.value));
  return (
    <Field label={formatMessage({ id: 'label.preview' })}>
      <Input transparent readOnly value={today} />
    </Field>
  );
}

/** As people write it there: empty until that is known. */
function useToday(locale: string): string {
  const { answer: pattern } = useLoad(
    useCallback(async () => {
      await loadDateLocale(locale);
      return getShortDatePattern(locale);
    }, [locale]),
  );
  return pattern ? dayjs().format(pattern) : '';
}
