import { defineBlock } from '../blockSchema';

export const exitWorkflowDefinition = defineBlock({
  label: 'Exit Workflow',
  templates: ['exitWorkflow01'],
  blobAttributes: { template: { default: 'exitworkflow01' } },
});

export const textDefinition = defineBlock({
  label: 'Text',
  templates: ['text_1'],
  blobAttributes: {
    template: { default: 'text_1' },
    text: { type: 'string', required: true },
  },
});
