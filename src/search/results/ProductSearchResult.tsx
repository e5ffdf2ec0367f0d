import { startsWithMatcher } from '#/core/utilities/startsWithMatcher';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { ListItem } from '#/ui/lists/ListItem';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { HighlightedText } from '#/ui/text/HighlightedText';
import type { ProductResult } from '../records';
import { cutText } from './cutText';
import type { ResultLineProps } from './resultLine';

export function ProductSearchResult({
  result,
  userInput,
  ...rest
}: ResultLineProps<ProductResult>) {
  const { formatMessage } = useIntl();
  const shelves = (result.category ?? []).map(({ label }) => label).join(', ');
  const description = cutText(result.description);
  const fits = (text: string) => startsWithMatcher.hasStartsWithMatches(text, userInput);
  const isReason = !fits(result.display_value) && !fits(shelves) && fits(description);
  return (
    <ListItem
      {...rest}
      isSearchResult
      image={result.image || IMAGE_ASSETS.PRODUCT_IMAGE}
      name={<HighlightedText as="span" text={result.display_value} term={userInput} />}
      content={
        shelves && (
          <>
            {formatMessage({ id: 'label.in' })}{' '}
            <HighlightedText as="span" text={shelves} term={userInput} />
          </>
        )
      }
      description={
        isReason && (
          <>
            {withLabel(formatMessage({ id: 'label.description' }))}
            <HighlightedText as="span" text={description} term={userInput} />
          </>
        )
      }
    />
  );
}
