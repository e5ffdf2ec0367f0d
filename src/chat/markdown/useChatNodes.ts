import { createContext, useContext } from 'react';
import { lateModule } from '#/ui/kit/lateModule';
import { hasMarkup, readPlainText, removeMarkup, type ChatNode } from './chatNodes';
import type { parseMarkdown } from './parseMarkdown';

/** A screen full of texts brings the parser along, so that it is there for the first drawing. Elsewhere it loads when a text needs it. */
export const MarkdownParserContext = createContext<typeof parseMarkdown | undefined>(undefined);

const useLateParser = lateModule(() => import('./parseMarkdown'));

/** A converted text as nodes of the given types; a plain one as it stands. */
export function useChatNodes(
  text: string,
  types: readonly string[],
  isPlain = false,
): readonly ChatNode[] {
  const isParsed = !isPlain && hasMarkup(text);
  const given = useContext(MarkdownParserContext);
  const late = useLateParser(isParsed && !given);
  if (!isParsed) return readPlainText(text);
  const parse = given ?? late?.parseMarkdown;
  return parse ? parse(text, types) : readPlainText(removeMarkup(text));
}
