import type { ElementType, HTMLAttributes } from 'react';
import { startsWithMatcher } from '#/core/utilities/startsWithMatcher';
import './highlightedText.css';

interface HighlightedTextProps extends HTMLAttributes<HTMLElement> {
  readonly text: string;
  /** What somebody searched for. */
  readonly term: string;
  readonly as?: ElementType;
}

/** Marks the words that begin with a word of the search: `<HighlightedText as="span" text={name} term={userInput} />`. */
export function HighlightedText({
  text,
  term,
  as: Element = 'div',
  ...rest
}: HighlightedTextProps) {
  const pieces = startsWithMatcher.highlightStartsWithMatches(text, term, (beginning, position) => (
    <span key={position} className="match">
      {beginning}
    </span>
  ));
  return <Element {...rest}>{typeof pieces === 'string' ? pieces : pieces.map(letBreak)}</Element>;
}

/** The matcher's blanks hold the line together: long texts would break inside words. */
function letBreak<Piece>(piece: Piece) {
  return piece === '\u00a0' ? ' ' : piece;
}
