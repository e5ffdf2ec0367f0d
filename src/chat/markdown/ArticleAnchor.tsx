import type { ReactNode } from 'react';

interface ArticleAnchorProps {
  readonly onOpen: () => void;
  readonly children?: ReactNode;
}

/** A link that opens an article over the page. */
export function ArticleAnchor({ onOpen, children }: ArticleAnchorProps) {
  return (
    // oxlint-disable-next-line jsx-a11y/anchor-is-valid -- a button would not break over the lines of a text
    <a
      href="#"
      aria-haspopup="dialog"
      onClick={(event) => {
        event.preventDefault();
        onOpen();
      }}
    >
      {children}
    </a>
  );
}
