import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { externalDownloadHandler } from '#/backend/shells/externalDownloadHandler';
import { platformDetect } from '#/backend/shells/platformDetect';

interface ExternalLinkProps {
  readonly href?: string;
  readonly className?: string;
  readonly style?: CSSProperties;
  readonly onClick?: (event: MouseEvent<HTMLAnchorElement>) => void;
  readonly children?: ReactNode;
}

/** A link that leads out of the application, also where a shell has to open it: `<ExternalLink href={url}>Privacy</ExternalLink>`. */
export function ExternalLink({ href, onClick, children, ...rest }: ExternalLinkProps) {
  const handleClick = (event: MouseEvent<HTMLAnchorElement>) => {
    externalDownloadHandler(event);
    onClick?.(event);
  };
  return (
    <a
      {...rest}
      href={href && findAddress(href)}
      target="_blank"
      rel="noopener noreferrer"
      onClick={handleClick}
    >
      {children}
    </a>
  );
}

/** A page of ours that opens beside the application. In a shell this isn't at the company's address. */
function findAddress(href: string): string {
  const isInShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
  return isInShell && /^\/(?!\/)/.test(href) ? apiEndpoints.getApiServer() + href : href;
}
