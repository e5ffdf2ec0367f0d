import { Fragment } from 'react';
import { HighlightedText } from '#/ui/text/HighlightedText';

interface FoundProps {
  readonly text: string;
  readonly term: string;
}

/** A text of a result with the search marked in it. Word by word: highlighted as a whole, it could not break its lines. */
export function Found({ text, term }: FoundProps) {
  return (
    <span>
      {text.split(/\s+/).map((word, position) => (
        <Fragment key={position}>
          {position > 0 && ' '}
          <HighlightedText as="span" text={word} term={term} />
        </Fragment>
      ))}
    </span>
  );
}
