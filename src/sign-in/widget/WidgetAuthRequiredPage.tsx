import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { usePageTitle } from '#/core/routes/pageTitles';
import { WIDGET_AUTH_REDIRECT_MESSAGE } from '#/core/urls/widgetAuthRedirectMessage';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './WidgetPage.module.css';

/** What a chat widget shows inside another page while nobody is signed in. */
export function WidgetAuthRequiredPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'ui.widget.required_title' }));
  return (
    <main className={styles.page}>
      <h1 className={styles.head}>{formatMessage({ id: 'label.get_help' })}</h1>
      <AgentSpeech
        isAlone
        bubbles={[
          null,
          <>
            <p>{formatMessage({ id: 'ui.widget.required' })}</p>
            <p>{formatMessage({ id: 'ui.widget.required_hint' })}</p>
            <Button primary onClick={askHostToOpenSignIn}>
              {formatMessage({ id: 'label.Login' })}
            </Button>
          </>,
        ]}
      />
    </main>
  );
}

/** Any page may frame the widget, so any may hear this: it carries no secret. */
function askHostToOpenSignIn(): void {
  if (window.self === window.top) {
    console.warn('[WidgetAuthRequired} not in iframe');
    return;
  }
  const url = `${window.location.origin}/login?client=widget`;
  window.parent.postMessage({ type: WIDGET_AUTH_REDIRECT_MESSAGE, url }, '*');
}
