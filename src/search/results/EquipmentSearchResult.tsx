import { ListItem } from '#/ui/lists/ListItem';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import type { EquipmentResult } from '../records';
import { cutText } from './cutText';
import { Found } from './Found';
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
      name={<Found text={result.display_value} term={userInput} />}
      content={result.description && <Found text={cutText(result.description)} term={userInput} />}
    />
  );
}
