import { ArticleAnchor } from './ArticleAnchor';
import type { ChatLinkProps } from './ChatMarkdown';
import { findArticle } from './chatReferences';

/** A link of a text that stands outside the application's own pages: only articles open inside. */
export function ChatMarkdownLink({ href, children, extendedProps }: ChatLinkProps) {
  const { avoidFollowLinks, loadKbArticle } = extendedProps;
  const article = findArticle(href);
  return article ? (
    <ArticleAnchor onOpen={() => avoidFollowLinks || loadKbArticle?.(article)}>
      {children}
    </ArticleAnchor>
  ) : (
    <a href={href}>{children}</a>
  );
}
