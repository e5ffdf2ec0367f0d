import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { FormField } from '#/ui/fields/FormField';
import type { TenantDomain } from '../records';
import { emailPolicyThunks } from './emailPolicyCommands';
import { findDomainProblem } from './emailRules';

interface AddEmailDomainDialogProps {
  /** Those that are there. */
  readonly domains: readonly TenantDomain[];
  readonly onClose: () => void;
}

const NOTHING = { domain: '' };

/** A new domain is used for e-mail at once. */
export function AddEmailDomainDialog({ domains, onClose }: AddEmailDomainDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <StoreFormDialog
      form="AddEmailDomainForm"
      size="small"
      initialValues={NOTHING}
      validate={({ domain }) => {
        const id = findDomainProblem(domain, domains);
        return id ? { domain: formatMessage({ id }) } : {};
      }}
      title={formatMessage({ id: 'console.email_policy.add_domain' })}
      submitLabel={formatMessage({ id: 'label.Submit' })}
      onSubmit={async ({ domain }) => {
        const { id } = await dispatch(emailPolicyThunks.addDomain(String(domain).trim()));
        void dispatch(choose(id));
      }}
      onClose={onClose}
    >
      <FormField
        name="domain"
        required
        autoCapitalize="none"
        label={formatMessage({ id: 'console.email_policy.domain' })}
      />
    </StoreFormDialog>
  );
}

function choose(domainID: number): Command<Promise<void>> {
  return async (dispatch, getState) => {
    await dispatch(emailPolicyThunks.selectDomain(domainID));
    // It is there all the same, and the list doesn't know it yet.
    if (getState().emailPolicies.selectEmailDomain.failed) {
      await dispatch(emailPolicyThunks.getDomains());
    }
  };
}
