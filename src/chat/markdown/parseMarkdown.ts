import type { Nodes } from 'mdast';
import { fromMarkdown } from 'mdast-util-from-markdown';
import type { ChatElement, ChatNode } from './chatNodes';
import { isSafeAddress } from './isSafeAddress';

/** Of texts that are drawn again when somebody comes back to a conversation. */
const REMEMBERED = 2000;
const remembered = new Map<string, readonly ChatNode[]>();

/** How far quotes and lists are followed into each other. */
const DEEPEST = 50;

/** What other programs and old texts bring along. Any other name in such brackets is a word: "Press <Enter>". */
const HTML =
  /^<(?:[!?]|\/?(?:a|b|big|blockquote|body|br|center|code|div|em|embed|font|form|h[1-6]|head|hr|html|i|iframe|img|input|li|link|meta|object|ol|p|pre|s|script|small|span|strike|strong|style|sub|sup|svg|table|tbody|td|tfoot|th|thead|tr|u|ul|video)\b)/i;

/**
 * Reads a converted text. Only nodes of the given types are drawn. The others give way to what is in them, so that their
 * text stays; what holds its text by itself, such as code, disappears with it.
 */
export function parseMarkdown(text: string, types: readonly string[]): readonly ChatNode[] {
  const key = `${types.join()}\n${text}`;
  const known = remembered.get(key);
  if (known) return known;
  const nodes = readNode(fromMarkdown(text), new Set(types));
  if (remembered.size >= REMEMBERED) remembered.clear();
  remembered.set(key, nodes);
  return nodes;
}

function readNode(node: Nodes, types: ReadonlySet<string>, depth = 0): readonly ChatNode[] {
  if (node.type === 'text') return [node.value];
  // Without it the last word of a line and the first of the next would be one.
  if (node.type === 'break') return ['\n'];
  if (node.type === 'image') return types.has('image') ? [readImage(node.url, node.alt)] : [];
  if (node.type === 'html' && !HTML.test(node.value)) return [node.value];
  if (!('children' in node)) return [];

  if (depth === DEEPEST) return readWords(node);

  const children = node.children.flatMap((child) => readNode(child, types, depth + 1));
  switch (node.type) {
    case 'paragraph':
    case 'heading':
      return [{ tag: 'p', children }];
    case 'strong':
      return types.has(node.type) ? [{ tag: 'strong', children }] : children;
    case 'emphasis':
      return types.has(node.type) ? [{ tag: 'em', children }] : children;
    case 'link':
      return types.has(node.type) && isSafeAddress(node.url)
        ? [{ tag: 'a', attributes: { href: node.url }, children }]
        : children;
    case 'list': {
      if (!types.has(node.type)) return children;
      const tag = node.ordered ? 'ol' : 'ul';
      return [{ tag, attributes: { start: node.start ?? undefined }, children }];
    }
    case 'listItem':
      return types.has(node.type) ? [{ tag: 'li', children: unwrapParagraph(children) }] : children;
    default:
      return children;
  }
}

/** All words in a node, however deep they stand. */
function readWords(start: Nodes): readonly string[] {
  const words: string[] = [];
  const nodes = [start];
  for (let node = nodes.pop(); node; node = nodes.pop()) {
    if (node.type === 'text') words.push(node.value);
    if ('children' in node) nodes.push(...node.children.toReversed());
  }
  return words;
}

function readImage(src: string, alt?: string | null): ChatElement {
  return { tag: 'img', attributes: { src, alt: alt ?? '' }, children: [] };
}

function unwrapParagraph(children: readonly ChatNode[]): readonly ChatNode[] {
  const [first, ...others] = children;
  return typeof first === 'object' && first.tag === 'p' ? [...first.children, ...others] : children;
}
