import { useCallback, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Header } from '#/ui/kit/Header';
import { Message } from '#/ui/kit/Message';
import { authThunks } from '../authCommands';
import { sortMethods } from '../sortMethods';
import { AuthenticationMethodItem } from './AuthenticationMethodItem';
import styles from './AuthenticationMethodsPage.module.css';

/** In which ways the company's people can sign in, and which is tried first. */
export function AuthenticationMethodsPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const methods = useAppSelector(({ integration }) => integration.authBackends);
  const { state, reload } = useLoad(
    useCallback(() => dispatch(authThunks.getAuthBackends()), [dispatch]),
  );
  const [changing, setChanging] = useState<number>();
  const enabled = sortMethods(methods.filter((method) => method.enabled));
  const disabled = sortMethods(methods.filter((method) => !method.enabled));

  const change = async (id: number, command: Command<Promise<unknown>>) => {
    setChanging(id);
    // People hear of a failure from the client.
    await dispatch(command).catch(passOver);
    setChanging(undefined);
  };
  return (
    <ConsolePage title={formatMessage({ id: 'console.frame.authentication' })}>
      <Message>{formatMessage({ id: 'console.methods.about' })}</Message>
      <LoadFrame
        state={state === 'failed' && methods.length > 0 ? 'outdated' : state}
        onRetry={reload}
        isEmpty={methods.length === 0 && state !== 'ready'}
      >
        <Header as="h2" size="small">
          {formatMessage({ id: 'console.methods.count' }, { count: methods.length })}
        </Header>
        <ol className={styles.methods}>
          {[...enabled, ...disabled].map((method, index) => (
            <AuthenticationMethodItem
              key={method.id}
              method={method}
              place={index + 1}
              enabledCount={enabled.length}
              // Two that are switched off at once could be the last two; and an old list doesn't know which is the last.
              isWaiting={changing !== undefined || state !== 'ready'}
              isChanging={changing === method.id}
              onChange={(command) => void change(method.id, command)}
            />
          ))}
        </ol>
      </LoadFrame>
    </ConsolePage>
  );
}
