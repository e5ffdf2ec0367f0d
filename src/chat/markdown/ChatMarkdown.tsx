import { createElement, memo, type ComponentType, type ReactNode } from 'react';
import type { KbArticleRef } from '#/agent/records';
import { ChatMarkdownLink } from './ChatMarkdownLink';
import type { ChatNode } from './chatNodes';
import { convertChatText, normalizeLineBreaks, type ChatTextOptions } from './convertChatText';
import { isTooLong } from './isTooLong';
import styles from './ChatMarkdown.module.css';
import { useChatNodes } from './useChatNodes';

export interface ChatMarkdownProps extends ChatTextOptions {
  readonly text: string;
  /** The author is the agent; true and false decide for themselves what is drawn. */
  readonly isTellwyn?: boolean;
  /** Of a case's conversation, in which everybody's links work. */
  readonly isScoped?: boolean;
  /** No bold, where `isTellwyn` isn't given. */
  readonly noMarkdownEmphasis?: boolean;
  /** No links, where `isTellwyn` isn't given. */
  readonly noMarkdownLinks?: boolean;
  /** Links to articles do nothing. */
  readonly avoidFollowLinks?: boolean;
  readonly loadKbArticle?: (article: KbArticleRef) => void;
  /** The types of markdown node that are drawn besides text and paragraphs. */
  readonly supportedNodes?: readonly string[];
  /** Draw a link or a picture in place of the usual element. */
  readonly customComponents?: ChatComponents;
}

export interface ChatComponents {
  readonly a?: ComponentType<ChatLinkProps>;
  readonly img?: ComponentType<ChatImageProps>;
}

export interface ChatLinkProps {
  readonly href: string;
  readonly children?: ReactNode;
  /** All that the text was drawn with. */
  readonly extendedProps: ChatMarkdownProps;
}

export interface ChatImageProps {
  readonly src: string;
  readonly alt: string;
}

type DefaultName = 'supportedNodes' | 'customComponents' | 'loadKbArticle';
type FullProps = ChatMarkdownProps & Required<Pick<ChatMarkdownProps, DefaultName>>;

export const CHAT_MARKDOWN_DEFAULTS: Readonly<Pick<FullProps, DefaultName>> = Object.freeze({
  supportedNodes: ['strong', 'link', 'emphasis', 'underline', 'list', 'listItem'],
  customComponents: {},
  loadKbArticle: () => {},
});

/**
 * Draws the text of a message or of an answer: paragraphs, lists, emphasis and links, the company's own words and what
 * the agent has recognised. `<ChatMarkdown text="Ask [Ann](users.QvrUser 12)" isTellwyn />`
 */
export const ChatMarkdown = memo(function ChatMarkdown(given: ChatMarkdownProps) {
  const props = { ...CHAT_MARKDOWN_DEFAULTS, ...given };
  const isPlain = isTooLong(props.text, props.isTellwyn);
  const text = isPlain ? normalizeLineBreaks(props.text) : convertChatText(props.text, props);
  const nodes = useChatNodes(text, chooseNodes(props), isPlain);
  return <div className={styles.text}>{drawNodes(nodes, props)}</div>;
});

function chooseNodes({ supportedNodes, isTellwyn, isScoped, ...props }: FullProps): string[] {
  const hasBold = isTellwyn ?? !props.noMarkdownEmphasis;
  const hasLinks = isScoped || (isTellwyn ?? !props.noMarkdownLinks);
  return supportedNodes.filter(
    (type) => (hasBold || type !== 'strong') && (hasLinks || type !== 'link'),
  );
}

function drawNodes(nodes: readonly ChatNode[], props: FullProps): ReactNode {
  // A link that is only words gets them as a text, which it may compare with its address.
  const [only] = nodes;
  if (nodes.length === 1 && typeof only === 'string') return only;
  return nodes.map((node, place) => {
    if (typeof node === 'string') return node;
    const { tag, attributes, children } = node;
    const { a: Link = ChatMarkdownLink, img: Picture } = props.customComponents;
    if (tag === 'a') {
      return (
        <Link key={place} href={attributes?.href ?? ''} extendedProps={props}>
          {drawNodes(children, props)}
        </Link>
      );
    }
    if (tag === 'img' && Picture) {
      return <Picture key={place} src={attributes?.src ?? ''} alt={attributes?.alt ?? ''} />;
    }
    // For where a list is drawn as a run of words, which has no numbers by itself.
    const style =
      tag === 'ol' ? { counterReset: `number ${(attributes?.start ?? 1) - 1}` } : undefined;
    return createElement(
      tag,
      { ...attributes, style, key: place },
      ...(tag === 'img' ? [] : [drawNodes(children, props)]),
    );
  });
}
