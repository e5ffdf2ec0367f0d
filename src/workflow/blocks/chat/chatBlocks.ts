/*
 * Registers the view for tellwyn01, made from its definition and its component.
 */
import { createBlock } from '../createBlock';
import { tellwynDefinition } from './chatDefinitions';
import { TellwynBlock } from './TellwynBlock';

export const blocks = {
  tellwyn01: createBlock(tellwynDefinition, TellwynBlock),
};
