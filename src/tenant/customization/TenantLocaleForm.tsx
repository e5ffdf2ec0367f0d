import { useCallback } from 'react';
import { dayjs } from '#/core/dates/dateLibrary';
import { getShortDatePattern, loadDateLocale } from '#/core/dates/dateLocales';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { CountryFlag } from '#/people/fields/CountryFlag';
import { withFormSetup, type SetupFormProps } from '#/ui/fields/withFormSetup';
import { Dimmer } from '#/ui/kit/Dimmer';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Loader } from '#/ui/kit/Loader';
import { saveOnFreshTenant } from '../saving/saveOnFreshTenant';
import { tenantThunks } from '../tenantCommands';
import { SaveButton } from '../saving/SaveButton';
import styles from './customization.module.css';

interface LocaleFormProps {
  /** The one that is saved. */
  readonly locale: string;
  readonly isLoading: boolean;
  readonly onSave: (locale: string) => Promise<void>;
}

type LocaleValues = { readonly locale: string };

/** What a company may choose; the flag is named by its country's two letters. */
const LOCALE_COUNTRIES = [
  { locale: 'en', country: 'console.customization.united_states', flag: 'us' },
  { locale: 'es', country: 'console.customization.mexico', flag: 'mx' },
  { locale: 'fr', country: 'console.customization.france', flag: 'fr' },
] as const;

/** The language and the dates of everybody who has chosen none. */
export function TenantLocaleForm() {
  const dispatch = useAppDispatch();
  return (
    <LocaleForm
      locale={useAppSelector((state) => getTenantUiConfig(state).locale || 'en')}
      isLoading={useAppSelector(({ tenant }) => tenant.updateTenant.isLoading)}
      onSave={(locale) => dispatch(saveOnFreshTenant(tenantThunks.saveTenantLocale(locale)))}
    />
  );
}

const LocaleForm = withFormSetup({
  mapPropsToValues: ({ locale }: LocaleFormProps): LocaleValues => ({ locale }),
  enableReinitialize: 'merge',
  onSubmit: ({ locale }, { onSave }) => onSave(locale),
})(LocaleFields);

function LocaleFields({
  values,
  dirty,
  isLoading,
  setFieldValue,
  handleSubmit,
}: LocaleFormProps & SetupFormProps<LocaleValues>) {
  const { formatMessage } = useIntl();
  const today = useToday(values.locale);
  return (
    <Form onSubmit={handleSubmit}>
      <Dimmer active={isLoading} inverted veil={<Loader />} className={styles.locale}>
        <Fields layout="equal">
          <Field label={formatMessage({ id: 'label.country' })}>
            <Dropdown
              options={LOCALE_COUNTRIES.map(({ locale, country, flag }) => ({
                value: locale,
                text: formatMessage({ id: country }),
                image: <CountryFlag code={flag} />,
              }))}
              value={values.locale}
              onChange={(locale) => setFieldValue('locale', locale)}
            />
          </Field>
          <Field label={formatMessage({ id: 'label.preview' })}>
            <Input transparent readOnly value={today} />
          </Field>
        </Fields>
      </Dimmer>
      <SaveButton isDirty={dirty} isSaving={isLoading} />
    </Form>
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
