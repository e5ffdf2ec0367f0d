import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { SeparateForms } from '../saving/SeparateForms';
import { useFreshTenant } from '../saving/useFreshTenant';
import { NotificationSoundsForm } from './NotificationSoundsForm';
import { PrivacyStatementLinksForm } from './PrivacyStatementLinksForm';
import { TenantLabelConfiguration } from './TenantLabelConfiguration';
import { TenantLocaleForm } from './TenantLocaleForm';
import { TenantMenuConfiguration } from './TenantMenuConfiguration';

/** How the application is arranged for everybody in the company. Each part is saved by itself. */
export function GlobalSettingsMenuPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_global_settings' }));
  const company = useFreshTenant();
  if (company.isEmpty) return <LoadFrame {...company} />;
  return (
    <SeparateForms>
      <Section title={formatMessage({ id: 'console.customization.menu' })}>
        <TenantMenuConfiguration info={formatMessage({ id: 'message.settings_menu_info' })} />
      </Section>
      <Section title={formatMessage({ id: 'console.customization.labels' })}>
        <TenantLabelConfiguration />
      </Section>
      <Section title={formatMessage({ id: 'console.customization.locale' })}>
        <TenantLocaleForm />
      </Section>
      <Section title={formatMessage({ id: 'console.customization.privacy' })}>
        <PrivacyStatementLinksForm />
      </Section>
      <Section title={formatMessage({ id: 'console.customization.sounds' })}>
        <NotificationSoundsForm info={formatMessage({ id: 'console.customization.sounds_info' })} />
      </Section>
    </SeparateForms>
  );
}
