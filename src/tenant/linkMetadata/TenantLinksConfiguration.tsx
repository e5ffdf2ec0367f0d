import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { SeparateForms } from '../saving/SeparateForms';
import { useFreshTenant } from '../saving/useFreshTenant';
import { LinkDescriptionForm } from './LinkDescriptionForm';
import { LinkImage } from './LinkImage';
import { LinkImagePreview } from './LinkImagePreview';
import styles from './linkMetadata.module.css';

/** What others see where somebody shares a link to the company's application. */
export function TenantLinksConfiguration() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_global_settings' }));
  const company = useFreshTenant();
  if (company.isEmpty) return <LoadFrame {...company} />;
  return (
    <div className={styles.columns}>
      <div>
        <SeparateForms>
          <Section title={formatMessage({ id: 'console.link_metadata.details' })}>
            <LinkDescriptionForm />
          </Section>
        </SeparateForms>
        <Section title={formatMessage({ id: 'console.link_metadata.image' })}>
          <LinkImage />
        </Section>
      </div>
      <Section title={formatMessage({ id: 'console.link_metadata.preview' })}>
        <LinkImagePreview />
      </Section>
    </div>
  );
}
