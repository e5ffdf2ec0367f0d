import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { Command } from '#/core/store/command';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Toggle } from '#/ui/kit/Toggle';
import { AUTH_BACKEND_TYPES } from '../../records';
import { authThunks } from '../authCommands';
import type { AuthBackend } from '../records';
import styles from './AuthenticationMethodItem.module.css';

interface AuthenticationMethodItemProps {
  readonly method: AuthBackend;
  /** Counted from 1, those that are switched on first. */
  readonly place: number;
  readonly enabledCount: number;
  /** Nothing can be changed yet. */
  readonly isWaiting: boolean;
  /** It is this one's change that the others wait for. */
  readonly isChanging: boolean;
  readonly onChange: (command: Command<Promise<unknown>>) => void;
}

const SETTINGS = {
  [AUTH_BACKEND_TYPES.AZURE]: 'admin.integrations.azure',
  [AUTH_BACKEND_TYPES.OKTA]: 'admin.integrations.okta',
} as const;

const MOVES = [
  { direction: 'UP', icon: 'arrow up', text: 'console.methods.move_up' },
  { direction: 'DOWN', icon: 'arrow down', text: 'console.methods.move_down' },
] as const;

export function AuthenticationMethodItem({
  method,
  place,
  enabledCount,
  isWaiting,
  isChanging,
  onChange,
}: AuthenticationMethodItemProps) {
  const { formatMessage } = useIntl();
  const { name, auth_backend: kind } = method;
  // The switch shows the press at once, and keeps to it until the record is a new one.
  const [pressed, setPressed] = useState<{
    readonly method: AuthBackend;
    readonly isOn: boolean;
  }>();
  const isOn = pressed?.method === method ? pressed.isOn : method.enabled;
  const isOnly = method.enabled && enabledCount === 1;
  const canMove = { UP: place > 1, DOWN: place < enabledCount };
  const settings = kind in SETTINGS ? SETTINGS[kind as keyof typeof SETTINGS] : undefined;
  return (
    <Section as="li" className={styles.method}>
      <Header
        as="h3"
        sub={formatMessage({ id: 'console.methods.authentication' }, { name })}
        className={styles.title}
      >
        {formatMessage({ id: 'console.methods.method' }, { place })}
      </Header>
      {settings && (
        <Button
          basic
          size="small"
          className={styles.settings}
          render={<Link to={appRoutes.genPath(settings)} />}
        >
          {formatMessage({ id: 'console.methods.settings' })}
        </Button>
      )}
      <div className={styles.arrows}>
        {MOVES.map(
          ({ direction, icon, text }) =>
            isOn &&
            method.enabled &&
            canMove[direction] && (
              <Button
                key={direction}
                transparent
                size="small"
                icon={icon}
                className={styles[direction]}
                aria-label={formatMessage({ id: text }, { name })}
                aria-disabled={isWaiting}
                onClick={() => {
                  if (!isWaiting) onChange(authThunks.moveAuthLayer(direction, method.id));
                }}
              />
            ),
        )}
      </div>
      <Toggle
        aria-label={formatMessage({ id: 'console.methods.switch' }, { name })}
        checked={isOn}
        // The one that was pressed keeps the focus.
        disabled={isOnly || (isWaiting && !isChanging)}
        onChange={({ target }) => {
          if (isWaiting) return;
          setPressed({ method, isOn: target.checked });
          onChange(
            target.checked
              ? authThunks.enableAuthLayer(true, method)
              : authThunks.disableAuthLayer(method),
          );
        }}
      />

      {isOnly && <p className={styles.hint}>{formatMessage({ id: 'console.methods.last' })}</p>}
    </Section>
  );
}
