import { useEffect } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { EmailAddressPreview } from './EmailAddressPreview';
import { EmailAddressRules } from './EmailAddressRules';
import { EmailDomains } from './EmailDomains';
import { emailPolicyThunks } from './emailPolicyCommands';
import styles from './EmailPolicySettings.module.css';
import { TestEmailAddressSettings } from './TestEmailAddressSettings';

/** How the company's e-mail addresses are made, and where mail goes while somebody tries it out. */
export function EmailPolicySettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  usePageTitle(formatMessage({ id: 'label.admin_title_global_settings' }));
  useEffect(() => {
    void dispatch(emailPolicyThunks.getDomains());
    void dispatch(emailPolicyThunks.getPolicy());
    void dispatch(emailPolicyThunks.getTestEmail());
    void dispatch(emailPolicyThunks.getTestEmailEnabled());
  }, [dispatch]);
  return (
    <div className={styles.page}>
      <div className={styles.settings}>
        <EmailAddressRules />
        <EmailDomains />
        <TestEmailAddressSettings />
      </div>
      <EmailAddressPreview />
    </div>
  );
}
