import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { HelloBoundary } from '#/app/hello/HelloBoundary';
import { helloActions } from '#/app/hello/helloCommands';
import { AGENT_CONVERSATION } from '#/app/layout/agentWindow/agentConversation';
import { TellwynWindow } from '#/app/layout/agentWindow/TellwynWindow';
import { OpenTellwynFromUrl } from '#/chat/pages/OpenTellwynFromUrl';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteLocation } from '#/core/routes/routeLocation';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { WorkflowGate } from '#/workflow/modal/WorkflowGate';
import styles from './PortalPage.module.css';

interface PortalPageProps {
  readonly params: { readonly channelID?: string; readonly intentEid?: string };
  readonly location: RouteLocation;
}

/** For people who are only here for the virtual agent: its window, and nothing around it. */
export function PortalPage({ params, location }: PortalPageProps) {
  usePageTitle('Tellwyn');
  const user = useAppSelector(getCurrentUser);
  const isOpen = useAppSelector(({ appUI }) => appUI.isTellwynOpened);
  return (
    <HelloBoundary hello={helloActions.portalHello}>
      <BodyClassName className="portal-page" />
      <OpenTellwynFromUrl isPortal params={params} location={location} />
      <main className={styles.page}>
        <h1 className="only-heard">Tellwyn</h1>
        {!user && <Loader />}
        {user && <TellwynWindow isPortal conversation={AGENT_CONVERSATION} />}
        {user && !isOpen && <Farewell />}
      </main>
      <WorkflowGate />
    </HelloBoundary>
  );
}

function Farewell() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <div className={styles.farewell}>
      <AgentSpeech
        mood="happy"
        bubbles={[formatMessage({ id: 'message.you_may_now_close_this_window' })]}
      />
      <Button basic onClick={() => dispatch(supportChannelActions.openSupportChannel())}>
        {formatMessage({ id: 'message.ask_another_question' })}
      </Button>
    </div>
  );
}
