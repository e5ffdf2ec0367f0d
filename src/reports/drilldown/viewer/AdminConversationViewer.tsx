/*
 * Shows one conversation in a modal over the page, using the ordinary `ChatRoom` with the chat
 * marked as not alive. The channel comes from the address, and closing leads to the page of
 * interactions. Clicks are caught on their way down to the messages, so that the controls in them
 * do nothing.
 */
import { useState, type MouseEvent } from 'react';
import { ChatRoom } from '#/chat/room/ChatRoom';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { QvrModal } from '#/ui/modals/QvrModal';
import styles from './AdminConversationViewer.module.css';

/** A whole conversation with the agent, for those who review it: to be read, and nothing else. */
export function AdminConversationViewer({
  params,
  history,
}: RouteViewProps<'admin.adminInteractions.interactionChannel'>) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(true);
  const title = formatMessage({ id: 'label.admin_title_interactions' });
  usePageTitle(title);
  return (
    <QvrModal
      open={isOpen}
      size="small"
      aria-label={title}
      className={styles.viewer}
      closeOnDimmerClick={false}
      onClose={() => {
        setOpen(false);
        history.push(appRoutes.genPath('admin.adminInteractions'));
      }}
      contentOnly={
        // oxlint-disable-next-line jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions -- keeps the clicks that Enter makes from the links and buttons inside
        <div className={styles.conversation} onClickCapture={ignoreMessageControls}>
          <ChatRoom
            active
            inModal
            isChannelAdmin
            noAvatarLinks
            channelId={params.channelEid}
            customChatTitle={title}
            isChatAlive={false}
          />
        </div>
      }
    />
  );
}

function ignoreMessageControls(event: MouseEvent): void {
  // Clicks outside the chat area, if there are any in the wrapper, go through as usual.
  if (!(event.target as HTMLElement).closest('#chat-area')) return;
  // Stops the browser's own action, such as following a link. Stopping the event in the capture
  // phase as well keeps it from the click handlers that React has further down.
  event.preventDefault();
  event.stopPropagation();
}
