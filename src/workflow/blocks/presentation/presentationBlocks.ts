import { createBlock } from '../createBlock';
import { ExitWorkflowBlock } from './ExitWorkflowBlock';
import { exitWorkflowDefinition, textDefinition } from './presentationDefinitions';
import { TextBlock } from './TextBlock';

export const blocks = {
  exitworkflow01: createBlock(exitWorkflowDefinition, ExitWorkflowBlock, 'acts'),
  text01: createBlock(textDefinition, TextBlock),
};
