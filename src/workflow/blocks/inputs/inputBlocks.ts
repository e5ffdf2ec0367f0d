import { createBlock } from '../createBlock';
import { FieldBlock } from './FieldBlock';
import { fieldDefinition } from './inputDefinitions';

export const blocks = {
  field01: createBlock(fieldDefinition, FieldBlock),
};
