import { useState } from 'react';
import { deploymentSettings } from '#/core/deploymentSettings';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import { KitPageFrame } from './KitPageFrame';
import styles from './KitTenantForm.module.css';

interface KitTenantFormProps {
  readonly kind: 'info' | 'error';
  readonly message: string;
  readonly initialValue?: string;
  readonly onSubmit: (name: string) => void;
}

/** Asks which company people work for, where no address says it. */
export function KitTenantForm({ kind, message, initialValue = '', onSubmit }: KitTenantFormProps) {
  const { formatMessage } = useIntl();
  const [name, setName] = useState(initialValue);
  const { tenantLookupDomain } = deploymentSettings;
  const header = kind === 'error' ? 'console.kit.error' : 'console.kit.welcome';
  return (
    <KitPageFrame>
      <Form onSubmit={() => name && onSubmit(name)}>
        {message && (
          <Message kind={kind} header={formatMessage({ id: header })}>
            {message}
          </Message>
        )}
        <Field label={formatMessage({ id: 'label.tenant_name' })}>
          <Input
            placeholder={formatMessage({ id: 'console.kit.your_company' })}
            autoComplete="off"
            autoCapitalize="none"
            spellCheck={false}
            value={name}
            onChange={(event) => setName(event.target.value)}
            action={
              tenantLookupDomain && <span className={styles.domain}>.{tenantLookupDomain}</span>
            }
          />
        </Field>
        <Button type="submit" primary fluid size="large" disabled={!name}>
          {formatMessage({ id: 'console.common.next' })}
        </Button>
      </Form>
    </KitPageFrame>
  );
}
