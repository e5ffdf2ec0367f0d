import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { externalDownloadHandler } from '#/backend/shells/externalDownloadHandler';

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
    <a {...rest} href={href} target="_blank" rel="noopener noreferrer" onClick={handleClick}>
      {children}
    </a>
  );
}
