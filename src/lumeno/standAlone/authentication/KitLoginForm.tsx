import { useRef, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import { ChangeTenantButton } from './ChangeTenantButton';
import { KitPageFrame } from './KitPageFrame';
import { useTenant } from './TenantContext';

interface KitLoginFormProps {
  /** Why the last attempt has failed. */
  readonly message?: string;
  readonly onSubmit: (username: string, password: string) => Promise<void>;
}

const NOTHING = { username: '', password: '' };

export function KitLoginForm({ message, onSubmit }: KitLoginFormProps) {
  const { formatMessage } = useIntl();
  const [{ username, password }, setTyped] = useState(NOTHING);
  const [isLoading, setLoading] = useState(false);
  const first = useRef<HTMLInputElement>(null);
  const isTyping = useRef(false);

  const type = (next: Partial<typeof NOTHING>) => {
    isTyping.current = true;
    setTyped((typed) => ({ ...typed, ...next }));
  };
  const handleSubmit = async () => {
    if (!username || !password || isLoading) return;
    setLoading(true);
    setTyped(NOTHING);
    isTyping.current = false;
    await onSubmit(username, password);
    setLoading(false);
    // Whoever is at the password again would write the rest of it where everybody can read it.
    if (!isTyping.current) first.current?.focus();
  };
  return (
    <KitPageFrame tenant={useTenant()}>
      <Form onSubmit={() => void handleSubmit()}>
        {message && (
          <Message kind="error" header={formatMessage({ id: 'console.kit.error' })}>
            {message}
          </Message>
        )}
        <Field label={formatMessage({ id: 'label.user_name' })}>
          <Input
            ref={first}
            autoComplete="username"
            autoCapitalize="none"
            placeholder={formatMessage({ id: 'console.kit.username_hint' })}
            value={username}
            onChange={(event) => type({ username: event.target.value })}
          />
        </Field>
        <Field label={formatMessage({ id: 'label.password' })}>
          <Input
            type="password"
            autoComplete="current-password"
            placeholder={formatMessage({ id: 'console.kit.password_hint' })}
            value={password}
            onChange={(event) => type({ password: event.target.value })}
          />
        </Field>
        <Button
          type="submit"
          primary
          fluid
          size="large"
          loading={isLoading}
          disabled={!isLoading && (!username || !password)}
        >
          {formatMessage({ id: 'label.Login' })}
        </Button>
      </Form>
      <ChangeTenantButton />
    </KitPageFrame>
  );
}
