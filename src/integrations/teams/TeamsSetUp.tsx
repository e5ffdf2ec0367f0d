import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import { copyText } from '#/ui/text/copyText';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { checkTeamsBot, renewTeamsToken } from './botCommands';
import styles from './TeamsSetUp.module.css';

const STEPS = [
  'console.bots.step_install',
  'console.bots.step_token',
  'console.bots.step_paste',
] as const;

/** What an administrator does in Microsoft Teams, and whether it has worked. */
export function TeamsSetUp() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isLoading, tokenData } = useAppSelector(({ integration }) => integration.msftTeams);
  const { package_url: packageUrl, status, token } = tokenData;

  const copy = async () => {
    const isCopied = await copyText(token);
    dispatch(
      isCopied
        ? tellSuccess('console.bots.copied')
        : toastActions.error({ message: formatMessage({ id: 'console.bots.not_copied' }) }),
    );
  };
  return (
    <div>
      <Section title={formatMessage({ id: 'console.bots.download_title' })}>
        {packageUrl && (
          <Button primary icon="download" render={<ExternalLink href={packageUrl} />}>
            {formatMessage({ id: 'console.bots.download' })}
          </Button>
        )}
        <Message header={formatMessage({ id: 'console.bots.steps' })}>
          <ol className={styles.steps}>
            {STEPS.map((id) => (
              <li key={id}>{formatMessage({ id })}</li>
            ))}
          </ol>
        </Message>
        <div className={styles.token}>
          <Field label={formatMessage({ id: 'console.bots.token' })}>
            <Input type="password" autoComplete="off" readOnly value={token} />
          </Field>
          <Button basic icon="copy" onClick={() => void copy()}>
            {formatMessage({ id: 'console.bots.copy' })}
          </Button>
          <Button basic loading={isLoading} onClick={() => void dispatch(renewTeamsToken())}>
            {formatMessage({ id: 'console.bots.regenerate' })}
          </Button>
        </div>
      </Section>
      <Section
        title={formatMessage({ id: 'console.bots.test_title' })}
        titlePost={
          <Button basic loading={isLoading} onClick={() => void dispatch(checkTeamsBot())}>
            {formatMessage({ id: 'console.common.test' })}
          </Button>
        }
      >
        <output className={styles.status}>
          {!isLoading && formatMessage({ id: 'console.bots.status' }, { status })}
        </output>
      </Section>
    </div>
  );
}
