import { ListItem } from '#/ui/lists/ListItem';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { HighlightedText } from '#/ui/text/HighlightedText';
import type { EquipmentResult } from '../records';
import { cutText } from './cutText';
import type { ResultLineProps } from './resultLine';

export function EquipmentSearchResult({
  result,
  userInput,
  ...rest
}: ResultLineProps<EquipmentResult>) {
  return (
    <ListItem
      {...rest}
      isSearchResult
      image={result.image || IMAGE_ASSETS.PRODUCT_IMAGE}
      name={<HighlightedText as="span" text={result.display_value} term={userInput} />}
      content={
        result.description && (
          <HighlightedText as="span" text={cutText(result.description)} term={userInput} />
        )
      }
    />
  );
}
