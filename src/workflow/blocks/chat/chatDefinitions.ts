import { defineBlock } from '../blockSchema';

export const tellwynDefinition = defineBlock({
  label: 'Tellwyn',
  templates: ['tellwyn01'],
  blobAttributes: {
    messages: { type: 'arrayOf', default: [], arrayShape: { text: { type: 'string' } } },
    tellwynImg: { type: 'string', default: '' },
  },
});
