import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { createKeys } from '#/lumeno/createKeys';
import { Section } from '#/lumeno/Section';
import styles from './EmailPolicySettings.module.css';
import { getSelectedEmailDomain } from './emailPolicySelectors';
import { writeSampleAddress } from './emailRules';

/** What the saved rules make of somebody's name. */
export function EmailAddressPreview() {
  const { formatMessage } = useIntl();
  const rules = useAppSelector(({ emailPolicies }) => emailPolicies.addressPolicies.rules);
  const domain = useAppSelector(getSelectedEmailDomain)?.domain;
  const [randomNumber] = useState(() => 1 + Math.floor(Math.random() * 100));
  const keys = createKeys(rules ?? []);
  return (
    <Section className={styles.preview} title={formatMessage({ id: 'console.common.preview' })}>
      {rules && domain !== undefined && (
        <ol>
          {rules.map((rule, index) => (
            <li key={keys[index]}>{writeSampleAddress(rule, domain, randomNumber)}</li>
          ))}
        </ol>
      )}
    </Section>
  );
}
