import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import { Message } from '#/ui/kit/Message';
import { snowThunks } from '../snowCommands';
import styles from './SnowConnectionTest.module.css';

const FINDINGS = [
  ['URL_IS_VALID', 'console.snow.reachable'],
  ['AUTHENTICATION_VALID', 'console.snow.permitted'],
  ['QUARVEL_APP_AVAILABLE', 'console.snow.app_found'],
] as const;

/** Whether our server gets into the connected service desk with what is saved. */
export function SnowConnectionTest() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const status = useAppSelector(({ integration }) => integration.snowConnectionStatus);
  const isTesting = useAppSelector(({ integration }) => integration.isLoadingSnowConnectionStatus);
  const [failure, setFailure] = useState<string>();

  const test = async () => {
    setFailure(undefined);
    try {
      await dispatch(snowThunks.getSnowConnectionStatus());
    } catch (error) {
      setFailure(describeFailure(error));
    }
  };
  // What an earlier test has found would pass for the answer to this one.
  const isShown = !isTesting && failure === undefined && Object.keys(status).length > 0;
  return (
    <Section title={formatMessage({ id: 'console.common.connection_test' })}>
      {failure !== undefined && (
        <Message kind="error" header={formatMessage({ id: 'console.integrations.not_tested' })}>
          {failure}
        </Message>
      )}
      <output className={styles.result}>
        {isShown && (
          <ul>
            {FINDINGS.map(([flag, text]) => (
              <li key={flag}>
                <Icon
                  name={status[flag] ? 'check circle' : 'close'}
                  size="large"
                  className={status[flag] ? styles.good : styles.bad}
                  title={formatMessage({ id: status[flag] ? 'message.yes' : 'message.no' })}
                />
                {formatMessage({ id: text })}
              </li>
            ))}
          </ul>
        )}
      </output>
      <Button basic icon="plug" loading={isTesting} onClick={() => void test()}>
        {formatMessage({ id: 'label.test' })}
      </Button>
    </Section>
  );
}
