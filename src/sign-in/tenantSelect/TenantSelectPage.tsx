import { useEffect, useState } from 'react';
import { deploymentSettings } from '#/core/deploymentSettings';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { tenantThunks } from '#/tenant/tenantCommands';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import { fetchAllVersions } from '../fetchAllVersions';
import { SignInFrame } from '../SignInFrame';
import { VersionInfoPopup } from '../VersionInfoPopup';
import { QuarvelLogo } from '../QuarvelLogo';
import { tenantSelectThunks } from './tenantSelectCommands';
import styles from './TenantSelectPage.module.css';

/** Asks which company to work with, where no address says it. */
export function TenantSelectPage() {
  const dispatch = useAppDispatch();
  usePageTitle('Select a tenant');
  useEffect(() => {
    void dispatch(tenantThunks.clearTenant());
    dispatch(tenantSelectThunks.takeOverSignIn()).catch(passOver);
    dispatch(fetchAllVersions());
    return () => void dispatch(tenantSelectThunks.keepTenant());
  }, [dispatch]);
  return (
    <div className={styles.colours}>
      <SignInFrame logo={<QuarvelLogo />} foot={<VersionInfoPopup />}>
        <TenantForm />
      </SignInFrame>
    </div>
  );
}

function TenantForm() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const isUnknown = useAppSelector(({ tenant }) => Boolean(tenant.formErrorMsg));
  const isLoading = useAppSelector(({ tenant }) => tenant.entity.isLoading);
  const [name, setName] = useState('');
  const [isTouched, setTouched] = useState(false);
  const isEmpty = name.trim() === '';
  // People type only their company's part of the address.
  const domain = deploymentSettings.tenantLookupDomain;

  const handleSubmit = () => {
    if (!isEmpty && !isLoading) {
      dispatch(tenantSelectThunks.selectTenant(name)).catch(passOver);
    }
  };
  return (
    <Form onSubmit={handleSubmit}>
      <Header as="h1" size="large" icon="user">
        Profile
      </Header>
      <Field
        label={formatMessage({ id: 'label.tenant_name' })}
        isLabelHidden
        error={isTouched && isEmpty && 'This cannot be empty'}
      >
        <Input
          placeholder="my-company"
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
          value={name}
          onChange={(event) => setName(event.target.value)}
          onBlur={() => setTouched(true)}
          action={domain && <span className={styles.domain}>.{domain}</span>}
        />
      </Field>
      <Button type="submit" primary fluid loading={isLoading} disabled={isEmpty}>
        {formatMessage({ id: 'label.select_tenant' })}
      </Button>
      {isUnknown && (
        <Message kind="error" header={formatMessage({ id: 'message.invalid_tenant' })}>
          {formatMessage({ id: 'message.selected_tenant_not_exist' })}
        </Message>
      )}
    </Form>
  );
}
