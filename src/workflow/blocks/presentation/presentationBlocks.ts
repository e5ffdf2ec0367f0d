/*
 * Joins definitions to the components that draw them, by way of createBlock, and exports the
 * results as one record. Where a definition serves two keys, as with hero01 and hero02, both
 * blocks take the same attributes and differ in what they show. A change to such a definition
 * therefore reaches both.
 */
import { createBlock } from '../createBlock';
import { BackgroundBlock } from './BackgroundBlock';
import { BirthdayBlock } from './BirthdayBlock';
import { ButtonBlock, NextButtonBlock } from './ButtonBlock';
import { CardBlock } from './CardBlock';
import { ExitWorkflowBlock } from './ExitWorkflowBlock';
import { HeadlineFirstBlock, PictureFirstBlock } from './HeroBlock';
import { ImageBlock } from './ImageBlock';
import { LoadingBlock } from './LoadingBlock';
import { AlternateLogoBlock, LogoBlock, MakerBlock } from './LogoBlock';
import * as definitions from './presentationDefinitions';
import { SkillsBlock } from './SkillsBlock';
import { SkipTaskBlock } from './SkipTaskBlock';
import { SpacerBlock } from './SpacerBlock';
import { TextBlock } from './TextBlock';

/**
 * The keys aren't always spelled like the templates in the definitions: heroDefinition lists
 * hero_1 and hero_2, while the keys here are hero01 and hero02, so one can't simply be looked up
 * by the other. Two entries pass 'acts' as a third argument; SkipTaskBlock, one of them, draws
 * nothing and works through the hooks of the step.
 */
export const blocks = {
  background01: createBlock(definitions.backgroundDefinition, BackgroundBlock),
  birthday01: createBlock(definitions.birthdayDefinition, BirthdayBlock),
  button01: createBlock(definitions.buttonDefinition, ButtonBlock),
  exitworkflow01: createBlock(definitions.exitWorkflowDefinition, ExitWorkflowBlock, 'acts'),
  hero01: createBlock(definitions.heroDefinition, PictureFirstBlock),
  hero02: createBlock(definitions.heroDefinition, HeadlineFirstBlock),
  image01: createBlock(definitions.imageDefinition, ImageBlock),
  loading01: createBlock(definitions.loadingDefinition, LoadingBlock),
  logo01: createBlock(definitions.logoDefinition, LogoBlock),
  logo02: createBlock(definitions.logoDefinition, AlternateLogoBlock),
  nextbutton01: createBlock(definitions.buttonDefinition, NextButtonBlock),
  quarvel01: createBlock(definitions.makerDefinition, MakerBlock),
  qvrcard01: createBlock(definitions.cardDefinition, CardBlock),
  skills01: createBlock(definitions.skillsDefinition, SkillsBlock),
  skiptask01: createBlock(definitions.skipTaskDefinition, SkipTaskBlock, 'acts'),
  spacer01: createBlock(definitions.spacerDefinition, SpacerBlock),
  text01: createBlock(definitions.textDefinition, TextBlock),
};
