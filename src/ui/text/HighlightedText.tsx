import { Fragment, type ElementType, type HTMLAttributes, type ReactNode } from 'react';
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

/** The blanks between words hold the line together; without a place to break, long texts would break inside words. */
function letBreak(piece: ReactNode, position: number) {
  return (
    <Fragment key={position}>
      {piece}
      {piece === '\u00a0' && <wbr />}
    </Fragment>
  );
}
