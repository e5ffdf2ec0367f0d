import { Action, createPath } from 'history';
import { useEffect, useEffectEvent, useRef, type FocusEvent } from 'react';
import { PageBoundary } from '#/app/start/PageBoundary';
import { focusAnswer, isAtDesk } from '#/chat/room/focusAnswer';
import { isFeatureEnabled } from '#/core/flags/featureFlags';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Dialog } from '#/ui/kit/Dialog';
import { CloseButton } from '#/ui/modals/CloseButton';
import type { AgentConversation } from './agentConversation';
import styles from './TellwynWindow.module.css';

interface TellwynWindowProps {
  readonly conversation: AgentConversation;
  /** The page for people who are only here for the agent. */
  readonly isPortal?: boolean;
}

/** The virtual agent's window over the page, which can be changed behind it. Going back closes the window instead. */
export function TellwynWindow({ conversation, isPortal = false }: TellwynWindowProps) {
  const { formatMessage } = useIntl();
  const { history } = useRouter();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(({ appUI }) => appUI.isTellwynOpened);
  const isLarge = useAppSelector((state) => isFeatureEnabled('largeTellwynWindow', state));
  const { Room } = conversation;
  const content = useRef<HTMLDivElement>(null);
  const exit = useEffectEvent((target?: string) => dispatch(conversation.exit(target)));

  useEffect(() => {
    if (!isOpen) return undefined;
    let pageBelow = createPath(history.location);
    const stop = history.listen(({ action, location }) => {
      if (action !== Action.Pop) {
        pageBelow = createPath(location);
        return;
      }
      stop();
      // The agent's own page opens the window again: whoever goes back from there wants to leave it.
      exit(isPortal ? undefined : pageBelow);
    });
    return stop;
  }, [history, isOpen, isPortal]);

  const handleClose = () =>
    dispatch(conversation.exit(findExit(history.location.pathname, isPortal)));
  return (
    <Dialog
      open={isOpen}
      onClose={handleClose}
      closeOnDimmerClick={false}
      isBare
      // Until the input is there, the only control is the one that closes the window.
      initialFocus={content}
      closeButton={<CloseButton className="close" onClick={handleClose} />}
      aria-label={formatMessage({ id: 'label.navigation_tellwyn' })}
      className={classNames(styles.window, isLarge && !isPortal && styles.large)}
    >
      <div ref={content} tabIndex={-1} className={styles.content} onFocus={handOnFocus}>
        <PageBoundary>
          <Room />
        </PageBoundary>
      </div>
    </Dialog>
  );
}

/** When the conversation is there already, people can answer at once. */
function handOnFocus({ currentTarget, target }: FocusEvent): void {
  if (target === currentTarget && isAtDesk()) focusAnswer(currentTarget);
}

/** An address that opened the window would only open it again. */
function findExit(pathname: string, isPortal: boolean): string | undefined {
  if (pathname.startsWith(appRoutes.genPath('app.tellwyn'))) return appRoutes.genPath('app.toDo');
  return isPortal ? appRoutes.genPath('portalTellwyn') : undefined;
}
