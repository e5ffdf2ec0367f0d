import { useCallback, useEffect, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { Dimmer } from '#/ui/kit/Dimmer';
import { Loader } from '#/ui/kit/Loader';
import { LoadFailure } from '#/ui/text/LoadFailure';
import type { ConnectionAnswer } from '../contentSync/records';
import styles from './ContentSourceFrame.module.css';
import { IntegrationFrame } from './IntegrationFrame';

interface ContentSourceFrameProps {
  readonly source: 'confluence' | 'sharepoint';
  readonly title: string;
  readonly testConnection: () => Command<Promise<ConnectionAnswer>>;
  /** A test that couldn't be made leads to the connection, too. */
  readonly leadsOnAfterFailure?: boolean;
  readonly children?: ReactNode;
}

/** A place that articles come from. Tries the connection, and leads to what is to be done: connect it, or choose what comes. */
export function ContentSourceFrame({
  source,
  title,
  testConnection,
  leadsOnAfterFailure = false,
  children,
}: ContentSourceFrameProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const isConnected = useAppSelector(
    ({ integration }) => integration[source].settings.isConnectionSet,
  );
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(testConnection()), [dispatch, testConnection]),
  );

  useEffect(() => {
    if (state === 'loading' || (state !== 'ready' && !leadsOnAfterFailure)) return;
    const path = history.location.pathname;
    const connection = appRoutes.genPath(`admin.integrations.${source}.connectionSettings`);
    const content = appRoutes.genPath(`admin.integrations.${source}.contentSync`);
    const isSet = state === 'ready' && answer?.CONNECTION_IS_SET === true;
    const target = isSet ? content : connection;
    if (path.includes(connection) || path.includes(target)) return;
    // In the place of the frame's own address, where Back would find an empty page.
    history.replace(target);
  }, [state, answer, history, source, leadsOnAfterFailure]);

  const isEmpty = location.pathname === appRoutes.genPath(`admin.integrations.${source}`);
  // Who has connected it meanwhile knows more than the test.
  const isUnclear = (state === 'failed' || state === 'outdated') && (isEmpty || !isConnected);
  return (
    <IntegrationFrame
      title={title}
      tabs={[
        {
          text: 'console.integrations.content_sync',
          route: `admin.integrations.${source}.contentSync`,
          isOff: !isConnected,
        },
        {
          text: 'console.integrations.connection',
          route: `admin.integrations.${source}.connectionSettings`,
        },
      ]}
    >
      {isUnclear && (
        <LoadFailure
          header={formatMessage({ id: 'console.integrations.not_tested' })}
          onTry={reload}
        />
      )}
      <Dimmer active={state === 'loading'} inverted veil={<Loader />} className={styles.content}>
        {children}
      </Dimmer>
    </IntegrationFrame>
  );
}
