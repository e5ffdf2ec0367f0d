/*
 * Declares which attributes the presentation blocks take, with their types, defaults and whether
 * they are required, next to a label and template names. Components derive the types of their
 * props from these constants through BlockProps, so a changed attribute here also changes what a
 * component receives. The constants are built once, when the module loads.
 */
import { defineBlock, INPUT_VALUE } from '../blockSchema';

/**
 * Only the image has to be given. The scrim is off unless asked for, and its colour and opacity
 * have defaults of their own.
 */
export const backgroundDefinition = defineBlock({
  label: 'Background',
  templates: ['background_1'],
  blobAttributes: {
    image: { type: 'string', required: true },
    scrim: { type: 'bool', default: false },
    scrimColor: { type: 'string', default: '' },
    scrimOpacity: { type: 'number', default: 1 },
    template: { default: 'background_1' },
  },
});

/**
 * The shared INPUT_VALUE is spread first, so that required: true wins over whatever it says
 * itself. The spread makes a copy, and other blocks that use INPUT_VALUE aren't touched.
 */
export const birthdayDefinition = defineBlock({
  label: 'Birthday',
  templates: ['birthday01'],
  blobAttributes: {
    inputRequired: { type: 'bool', default: true },
    inputValue: { ...INPUT_VALUE, required: true },
    labelText: { type: 'string', required: true },
    placeholder: { type: 'string', default: '' },
  },
});

/**
 * Both button01 and nextbutton01 are built from this, so a new attribute reaches two components.
 * The text is required, while the target may stay empty.
 */
export const buttonDefinition = defineBlock({
  label: 'Button',
  templates: [
    'addtocartbutton01',
    'button_1',
    'nextbutton_1',
    'submitcartbutton01',
    'cancelcartbutton01',
    'submitandcancelcartbutton01',
  ],
  blobAttributes: {
    template: { default: 'button_1' },
    text: { type: 'string', required: true },
    to: { type: 'string', default: '' },
  },
});

/**
 * The details of the person have no defaults and must all be given; only the template may be left
 * out.
 */
export const cardDefinition = defineBlock({
  label: 'Card',
  templates: ['card_1'],
  blobAttributes: {
    email: { type: 'string', required: true },
    fullName: { type: 'string', required: true },
    mobilePhone: { type: 'string', required: true },
    template: { default: 'card_1' },
    title: { type: 'string', required: true },
  },
});

export const exitWorkflowDefinition = defineBlock({
  label: 'Exit Workflow',
  templates: ['exitWorkflow01'],
  blobAttributes: { template: { default: 'exitworkflow01' } },
});

/**
 * The options of imageSize are the keys of WIDTHS in HeroBlock. A size that is added here needs a
 * width there, else the lookup gives undefined and the picture has no valid width. The image may
 * be left out, but the headline may not.
 */
export const heroDefinition = defineBlock({
  label: 'Hero',
  templates: ['hero_1', 'hero_2'],
  blobAttributes: {
    avatarImage: { type: 'bool', default: false },
    headline: { type: 'string', required: true },
    image: { type: 'string', default: '' },
    imageSize: {
      type: 'string',
      default: 'medium',
      restrictToOptions: ['mini', 'tiny', 'small', 'medium', 'large', 'big', 'huge', 'massive'],
    },
    template: { default: 'hero_1' },
  },
});

/**
 * Only the web picture is required, as ImageBlock takes it for narrow windows as well when there
 * is no other.
 */
export const imageDefinition = defineBlock({
  label: 'Image',
  templates: ['image01'],
  blobAttributes: {
    image_mobile: { type: 'string', default: '' },
    image_web: { type: 'string', required: true },
    template: { default: 'image01' },
  },
});

/** Stands there while a task loads. No workflow's author can choose it. */
export const loadingDefinition = defineBlock({
  label: '',
  templates: [],
  blobAttributes: { template: { default: 'loading01' } },
});

/**
 * Each text may be left out on its own: LogoFrame draws a span just for one that is filled.
 */
export const logoDefinition = defineBlock({
  label: 'Logo',
  templates: ['logo_1', 'logo02'],
  blobAttributes: {
    template: { default: 'logo_1' },
    text1: { type: 'string', default: '' },
    text2: { type: 'string', default: '' },
  },
});

/** The maker's mark under a task. The form adds it. */
export const makerDefinition = defineBlock({
  label: '',
  templates: [],
  blobAttributes: { text1: { type: 'string', default: 'Powered by' } },
});

/**
 * The list may be left out and is then empty, but an entry in it needs all three of its values.
 */
export const skillsDefinition = defineBlock({
  label: 'Skills',
  templates: ['skills_1'],
  blobAttributes: {
    options: {
      type: 'arrayOf',
      default: [],
      arrayShape: {
        count: { type: 'number', required: true },
        id: { type: 'string', required: true },
        label: { type: 'string', required: true },
      },
    },
    template: { default: 'skills_1' },
  },
});

/**
 * tempDataName is the scratch entry that a reset overwrites with inValidValue. The same value is
 * the answer when nobody skips, so it must differ from validValue, or the two outcomes couldn't be
 * told apart. Without forceReset the block writes nothing before the submit.
 */
export const skipTaskDefinition = defineBlock({
  label: 'Skip Task',
  templates: ['skipTask01'],
  blobAttributes: {
    forceReset: { type: 'bool', default: false },
    inValidValue: { type: 'string', default: 'noskip', required: true },
    inputValue: { ...INPUT_VALUE, required: true },
    tempDataName: { type: 'string', default: '', required: true },
    template: { default: 'skipTask01' },
    validValue: { type: 'string', default: 'skip', required: true },
  },
});

export const spacerDefinition = defineBlock({
  label: 'Spacer',
  templates: ['spacer01'],
  blobAttributes: { template: { default: 'spacer01' } },
});

export const textDefinition = defineBlock({
  label: 'Text',
  templates: ['text_1'],
  blobAttributes: {
    template: { default: 'text_1' },
    text: { type: 'string', required: true },
  },
});
