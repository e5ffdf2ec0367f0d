import type { MouseEvent } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { Link } from '#/core/routes/Link';
import { useAppDispatch } from '#/core/store/hooks';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { ArticleAnchor } from './ArticleAnchor';
import type { ChatLinkProps } from './ChatMarkdown';
import styles from './ChatMarkdown.module.css';
import type { ChatMessageTextProps } from './ChatMessageText';
import { openInternaLinkFromTellwyn } from './leaveAgentWindow';
import { LINK_WITH_TARGET } from './mediaPatterns';
import { openArticle } from './openArticle';
import { readChatLink } from './readChatLink';

interface ChatTextLinkProps extends ChatLinkProps {
  readonly extendedProps: ChatLinkProps['extendedProps'] &
    Pick<ChatMessageTextProps, 'noAnchorTag'>;
}

/** A link of a message: opens an article, moves inside the application, or leaves it. */
export function ChatTextLink({ href, children, extendedProps }: ChatTextLinkProps) {
  const dispatch = useAppDispatch();
  const { avoidFollowLinks, isTellwyn, noAnchorTag, noInternalLinks, text } = extendedProps;
  const link = readChatLink(href);

  const isLeaving = link.kind === 'page' ? link.isWholeAddress : link.kind === 'outside';
  const isBare = link.kind === 'outside' && children === href;
  if (noAnchorTag && isLeaving && !isBare) return children;
  // A press belongs to what the text stands in, such as the entry of a list.
  if (avoidFollowLinks) return <span className={styles.link}>{children}</span>;

  if (link.kind === 'article') {
    return (
      <ArticleAnchor onOpen={() => void dispatch(openArticle(link.article))}>
        {children}
      </ArticleAnchor>
    );
  }
  if (link.kind === 'page') {
    const handleClick = (event: MouseEvent) => {
      if (!isTellwyn || noInternalLinks) return;
      if (isLeaving) event.preventDefault();
      dispatch(openInternaLinkFromTellwyn(link.path, isLeaving));
    };
    return (
      <Link to={link.path} onClick={handleClick}>
        {children}
      </Link>
    );
  }
  const handleClick = (event: MouseEvent) => {
    if (LINK_WITH_TARGET.test(text)) openInNewWindow(event, link.href);
  };
  return (
    <ExternalLink href={link.href} onClick={handleClick}>
      {children}
    </ExternalLink>
  );
}

function openInNewWindow(event: MouseEvent, address: string): void {
  if (platformDetect.isDesktopShell()) return;
  event.preventDefault();
  const opened = window.open(address, '_blank', 'toolbar=0,location=0,menubar=0');
  // The page there must not be able to move ours.
  if (opened) opened.opener = null;
}
