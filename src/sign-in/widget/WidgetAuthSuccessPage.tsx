/*
 * Ends a sign-in that began in a widget. On mount it starts the application's bootstrap and a
 * timer, and then either the timer or the button runs the same way back. The state goes from open
 * to taken, and on to blocked when the command answers false; from there the button may try again,
 * and a link into the application appears beside it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { appBootstrapThunks } from '#/backend/session/bootstrapCommands';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { redirectBackToWidgetHost } from './redirectBackToWidgetHost';
import styles from './WidgetPage.module.css';

const READING_MS = 5000;

/** The end of a sign-in that a chat widget on another page has asked for. Leads back there after a moment. */
export function WidgetAuthSuccessPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [way, setWay] = useState<'open' | 'taken' | 'blocked'>('open');
  usePageTitle(formatMessage({ id: 'ui.widget.success_title' }));

  const goBack = async () => {
    // A second press during an attempt is dropped, while one after blocked gets through.
    if (way === 'taken') return;
    setWay('taken');
    // After a success the state stays taken, so the button keeps its loading look until the
    // browser has left.
    if (!(await dispatch(redirectBackToWidgetHost()))) setWay('blocked');
  };

  const start = useEffectEvent(() => {
    dispatch(appBootstrapThunks.appBootstrap()).catch(passOver);
  });
  // Reads the state of the latest render, not that of the mount: if a press after three seconds
  // has ended in blocked, the timer at five doesn't try again.
  const goBackUnasked = useEffectEvent(() => {
    if (way === 'open') void goBack();
  });
  useEffect(() => {
    start();
    const timer = setTimeout(() => goBackUnasked(), READING_MS);
    // Without this the timer could still lead away somebody who has already gone on to another
    // page.
    return () => clearTimeout(timer);
  }, []);

  return (
    <main className={styles.page}>
      <AgentSpeech
        isAlone
        bubbles={[
          null,
          <>
            <Header as="h1" size="medium">
              {formatMessage({ id: 'label.widget_login_success_title' })}
            </Header>
            <p aria-live="polite">
              {formatMessage({
                id:
                  way === 'blocked'
                    ? 'ui.widget.no_way_back'
                    : 'label.widget_login_success_message',
              })}
            </p>
            <div className={styles.ways}>
              <Button primary loading={way === 'taken'} onClick={() => void goBack()}>
                {formatMessage({ id: 'label.widget_button_redirect_back' })}
              </Button>
              {way === 'blocked' && (
                // Whoever gave the widget's sign-in up has signed in for the application itself.
                <Button basic render={<Link to={appRoutes.genPath('app.toDo')} />}>
                  {formatMessage({ id: 'label.navigation_home' })}
                </Button>
              )}
            </div>
          </>,
        ]}
      />
    </main>
  );
}
