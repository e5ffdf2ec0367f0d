import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { SupportForm } from './SupportForm';
import styles from './SupportFormPage.module.css';

/** The letter to the support team, beside the page about the application. */
export function SupportFormPage() {
  const { formatMessage } = useIntl();
  const title = formatMessage({ id: 'label.feedback_help' });
  usePageTitle(title);
  return (
    <MainPanel>
      <BackTitleMenu title={title} />
      <div className={styles.letter}>
        <SupportForm />
      </div>
    </MainPanel>
  );
}
