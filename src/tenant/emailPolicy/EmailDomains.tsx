import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Divider } from '#/ui/kit/Divider';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { AddEmailDomainDialog } from './AddEmailDomainDialog';
import { emailPolicyThunks } from './emailPolicyCommands';
import { getEmailDomainValues, getSelectedEmailDomain } from './emailPolicySelectors';

const NO_DOMAINS: readonly never[] = [];

/** What stands after the "@". */
export function EmailDomains() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const domains = useAppSelector(getEmailDomainValues) ?? NO_DOMAINS;
  const selectedID = useAppSelector(getSelectedEmailDomain)?.id;
  const hasFailed = useAppSelector(({ emailPolicies }) => emailPolicies.emailDomains.failed);
  const isBusy = useAppSelector(
    ({ emailPolicies: { emailDomains, selectEmailDomain } }) =>
      emailDomains.isLoading || selectEmailDomain.isLoading,
  );
  const [isAdding, setAdding] = useState(false);
  return (
    <Section title={formatMessage({ id: 'console.email_policy.domain' })}>
      {hasFailed ? (
        <LoadFailure
          header={formatMessage({ id: 'console.email_policy.domains_failed' })}
          onTry={() => void dispatch(emailPolicyThunks.getDomains())}
        />
      ) : (
        <Field label={formatMessage({ id: 'console.email_policy.company_domains' })}>
          <Dropdown
            placeholder={formatMessage({ id: 'console.email_policy.choose_domain' })}
            options={domains.map(({ id, domain }) => ({ value: id, text: domain }))}
            value={selectedID}
            disabled={isBusy}
            loading={isBusy}
            onChange={(id) => {
              if (id !== selectedID) void dispatch(emailPolicyThunks.selectDomain(id));
            }}
          />
        </Field>
      )}
      <Divider>{formatMessage({ id: 'console.email_policy.or' })}</Divider>
      <Button basic icon="add" disabled={isBusy || hasFailed} onClick={() => setAdding(true)}>
        {formatMessage({ id: 'console.email_policy.add_domain' })}
      </Button>
      {isAdding && <AddEmailDomainDialog domains={domains} onClose={() => setAdding(false)} />}
    </Section>
  );
}
