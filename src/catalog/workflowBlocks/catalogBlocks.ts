import { createBlock } from '#/workflow/blocks/createBlock';
import { buttonDefinition } from '#/workflow/blocks/presentation/presentationDefinitions';
import { BundleSelectBlock, RoleBundleSelectBlock } from './BundleSelectBlock';
import { CartBlock } from './CartBlock';
import { AddToCartButtonBlock, CancelCartButtonBlock, SubmitCartButtonBlock } from './CartButtons';
import * as definitions from './catalogDefinitions';
import { EquipmentCheckBlock } from './EquipmentCheckBlock';
import { ProductConfigurationBlock } from './ProductConfigurationBlock';
import { SelectMyGearBlock } from './SelectMyGearBlock';
import { SoftwareSelectBlock } from './SoftwareSelectBlock';
import { SoftwareUtilizationBlock } from './SoftwareUtilizationBlock';

const Nothing = () => null;

export const blocks = {
  addtocartbutton01: createBlock(buttonDefinition, AddToCartButtonBlock),
  bundleselect01: createBlock(definitions.bundleSelectDefinition, BundleSelectBlock),
  bundleselect02: createBlock(definitions.bundleSelectDefinition, RoleBundleSelectBlock),
  // Older workflows name these two, and nothing was ever to be seen of them.
  bundleselectorcontroller: createBlock(definitions.bundleSelectDefinition, Nothing),
  submitandcancelcartbutton01: createBlock(buttonDefinition, Nothing),
  cancelcartbutton01: createBlock(buttonDefinition, CancelCartButtonBlock, 'acts'),
  cart01: createBlock(definitions.cartDefinition, CartBlock, 'acts'),
  equipmentcheck01: createBlock(definitions.equipmentCheckDefinition, EquipmentCheckBlock, 'acts'),
  productconfiguration01: createBlock(
    definitions.productConfigurationDefinition,
    ProductConfigurationBlock,
  ),
  selectmygear01: createBlock(definitions.selectMyGearDefinition, SelectMyGearBlock, 'acts'),
  softwareselect01: createBlock(definitions.softwareSelectDefinition, SoftwareSelectBlock),
  softwareutilization01: createBlock(
    definitions.softwareUtilizationDefinition,
    SoftwareUtilizationBlock,
    'acts',
  ),
  submitcartbutton01: createBlock(buttonDefinition, SubmitCartButtonBlock, 'acts'),
};
