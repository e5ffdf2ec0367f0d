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
  return (
    <Element {...rest}>
      {startsWithMatcher.highlightStartsWithMatches(text, term, (beginning, position) => (
        <span key={position} className="match">
          {beginning}
        </span>
      ))}
    </Element>
  );
}
