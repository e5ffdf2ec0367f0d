import { defineBlock } from '#/workflow/blocks/blockSchema';

export const bundleSelectDefinition = defineBlock({
  label: 'Bundle Select',
  templates: ['bundleSelect01', 'bundleSelect02'],
  blobAttributes: {
    managerSelect: { type: 'bool', default: false },
    template: { default: 'bundleSelect01' },
  },
});

export const cartDefinition = defineBlock({
  label: 'Cart',
  templates: ['cart01'],
  blobAttributes: {
    managerSelect: { type: 'bool', default: false },
    template: { default: 'cart01' },
  },
});

export const equipmentCheckDefinition = defineBlock({
  label: 'Equipment Check',
  templates: ['equipmentCheck01'],
  blobAttributes: {
    buttonTextSubmit: { type: 'string', required: true },
    template: { default: 'equipmentCheck01' },
  },
});

export const productConfigurationDefinition = defineBlock({
  label: 'Product Configuration',
  templates: ['productConfiguration01'],
  blobAttributes: { template: { default: 'productConfiguration01' } },
});

export const selectMyGearDefinition = defineBlock({
  label: 'Select My Gear',
  templates: ['selectMyGear01'],
  blobAttributes: { template: { default: 'selectMyGear01' } },
});

export const softwareSelectDefinition = defineBlock({
  label: 'Software Select',
  templates: ['softwareSelect01'],
  blobAttributes: { template: { default: 'softwareSelect01' } },
});

export const softwareUtilizationDefinition = defineBlock({
  label: 'Software Utilization',
  templates: ['softwareUtilization01'],
  blobAttributes: { template: { default: 'softwareUtilization01' } },
});
