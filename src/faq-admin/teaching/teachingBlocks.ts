import { createBlock } from '#/workflow/blocks/createBlock';
import { textAreaDefinition } from '#/workflow/blocks/inputs/inputDefinitions';
import { AnswersBlock } from './answers/AnswersBlock';
import { NewAnswerBlock } from './answers/NewAnswerBlock';
import { ArticleAnswerBlock, ExistingEmployeeBlock } from './ArticleBlocks';
import { AudienceBlock } from './AudienceBlock';
import { BeginTeachingBlock, MatchQuestionBlock } from './BeginTeachingBlocks';
import { DescriptionBlock } from './DescriptionBlock';
import { OpenFaqBlock } from './OpenFaqBlock';
import { ReviewFaqBlock, SaveFaqBlock } from './SaveFaqBlocks';
import { SearchFaqBlock, SkipSearchBlock } from './SearchFaqBlock';
import * as definitions from './teachingDefinitions';
import { TemplateBlock, TemplateFaqBlock, TemplateMatchBlock, WordBlock } from './TemplateBlocks';
import { NewWordBlock, PhrasesBlock, SaveSynonymsBlock, SynonymsBlock } from './WordBlocks';

export const blocks = {
  addentitysynonymvalue01: createBlock(definitions.synonymDefinition, SynonymsBlock),
  addentityvalue01: createBlock(definitions.newWordDefinition, NewWordBlock),
  addentries01: createBlock(definitions.phrasesDefinition, PhrasesBlock),
  addresponses01: createBlock(definitions.answersDefinition, AnswersBlock),
  addresponsetextarea01: createBlock(definitions.newAnswerDefinition, NewAnswerBlock),
  buildandsearchfaqteachtellwyn01: createBlock(
    definitions.teachDefinition,
    MatchQuestionBlock,
    'acts',
  ),
  buildeditfaq01: createBlock(definitions.editFaqDefinition, OpenFaqBlock, 'acts'),
  buildexistingemployeedata01: createBlock(
    definitions.existingEmployeeDefinition,
    ExistingEmployeeBlock,
    'acts',
  ),
  buildteachtellwyn01: createBlock(definitions.teachDefinition, BeginTeachingBlock, 'acts'),
  createnewfaq01: createBlock(definitions.createFaqDefinition, SaveFaqBlock, 'acts'),
  descriptionfaq01: createBlock(textAreaDefinition, DescriptionBlock),
  editfaqteachtellwyn01: createBlock(definitions.reviewFaqDefinition, ReviewFaqBlock, 'acts'),
  locationdeptrolepicker01: createBlock(definitions.audienceDefinition, AudienceBlock),
  matchfaqfromarchetypeentity01: createBlock(
    definitions.templateFaqDefinition,
    TemplateMatchBlock,
    'acts',
  ),
  searcharchetypeentity01: createBlock(definitions.wordDefinition, WordBlock, 'acts'),
  searchfaqarchetype01: createBlock(definitions.templateDefinition, TemplateBlock, 'acts'),
  searchselectfaq01: createBlock(definitions.searchFaqDefinition, SearchFaqBlock, 'acts'),
  selectfaq01: createBlock(definitions.templateFaqDefinition, TemplateFaqBlock, 'acts'),
  setvaluefromkbsnowinfaq01: createBlock(
    definitions.articleAnswerDefinition,
    ArticleAnswerBlock,
    'acts',
  ),
  skipteachtellwyn01: createBlock(definitions.searchFaqDefinition, SkipSearchBlock, 'acts'),
  updateentityvalueinstance01: createBlock(
    definitions.saveSynonymsDefinition,
    SaveSynonymsBlock,
    'acts',
  ),
};
