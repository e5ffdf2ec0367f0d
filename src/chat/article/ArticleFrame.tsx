import { useMemo, useState, type SyntheticEvent } from 'react';
import { createPortal } from 'react-dom';
import { MarkdownWithImages } from '#/chat/markdown/MarkdownWithImages';
import { useAppDispatch } from '#/core/store/hooks';
import { createArticleDocument } from './createArticleDocument';
import { followArticleLink } from './followArticleLink';
import styles from './ArticleFrame.module.css';
import { readArticleLink } from './readArticleLink';

interface ArticleFrameProps {
  readonly title: string;
  readonly html: string;
  /** Of an article that the company has written here. */
  readonly text: string;
}

/** A document of its own, so that neither the article's styles nor ours reach the other. All its links go through us. */
export function ArticleFrame({ title, html, text }: ArticleFrameProps) {
  const dispatch = useAppDispatch();
  const [body, setBody] = useState<HTMLElement>();
  const source = useMemo(() => createArticleDocument(text ? '' : html), [html, text]);

  const handleClick = (event: MouseEvent) => {
    event.preventDefault();
    const element = findPressed(event.target as Element);
    const link = readArticleLink(
      element.getAttribute('href'),
      element.getAttribute('data-linked-resource-id'),
    );
    if (link?.kind === 'place') findPlace(element, link.id)?.scrollIntoView();
    else if (link) void dispatch(followArticleLink(link));
  };
  const handleLoad = ({ currentTarget: frame }: SyntheticEvent<HTMLIFrameElement>) => {
    frame.contentDocument?.addEventListener('click', handleClick);
    setBody(frame.contentDocument?.body);
  };
  return (
    <>
      <iframe
        id="IFrameModal"
        className={styles.frame}
        srcDoc={source}
        title={title}
        onLoad={handleLoad}
      />
      {text &&
        body &&
        createPortal(
          <div style={{ whiteSpace: 'pre-line' }}>
            <MarkdownWithImages content={text} />
          </div>,
          body,
        )}
    </>
  );
}

/** Words in a link may be bold. A picture in one leads nowhere. */
function findPressed(target: Element): Element {
  return (target.matches('img, svg *') ? null : target.closest('[href]')) ?? target;
}

function findPlace({ ownerDocument: page }: Element, id: string): Element | null {
  return page.getElementById(id) ?? page.getElementsByName(id)[0] ?? null;
}
