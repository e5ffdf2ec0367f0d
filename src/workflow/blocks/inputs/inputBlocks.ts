import { createBlock } from '../createBlock';
import { CheckboxBlock } from './CheckboxBlock';
import { CopyFieldBlock } from './CopyFieldBlock';
import { DescribedRadioBlock } from './DescribedRadioBlock';
import { FieldBlock } from './FieldBlock';
import * as definitions from './inputDefinitions';
import { ManagerCheckBlock } from './ManagerCheckBlock';
import { MovedStartDayBlock } from './MovedStartDayBlock';
import { PhoneNumberBlock } from './PhoneNumberBlock';
import { RadioBlock, RadioTilesBlock } from './RadioBlock';
import { SocialMediaBlock } from './SocialMediaBlock';
import { StartDayBlock } from './StartDayBlock';
import { TextAreaBlock } from './TextAreaBlock';
import { WorkAddressBlock } from './WorkAddressBlock';

export const blocks = {
  checkbox01: createBlock(definitions.checkboxDefinition, CheckboxBlock),
  checkuserasmanager01: createBlock(definitions.checkboxDefinition, ManagerCheckBlock, 'acts'),
  copyfield01: createBlock(definitions.fieldDefinition, CopyFieldBlock),
  field01: createBlock(definitions.fieldDefinition, FieldBlock),
  field02: createBlock(definitions.fieldDefinition, StartDayBlock),
  field03: createBlock(definitions.fieldDefinition, MovedStartDayBlock),
  phonenumber01: createBlock(definitions.phoneNumberDefinition, PhoneNumberBlock),
  radio01: createBlock(definitions.radioDefinition, RadioBlock),
  radio02: createBlock(definitions.radioDefinition, RadioTilesBlock),
  radio03: createBlock(definitions.describedRadioDefinition, DescribedRadioBlock),
  socialmedia01: createBlock(definitions.socialMediaDefinition, SocialMediaBlock),
  textarea01: createBlock(definitions.textAreaDefinition, TextAreaBlock),
  workaddress01: createBlock(definitions.workAddressDefinition, WorkAddressBlock),
};
