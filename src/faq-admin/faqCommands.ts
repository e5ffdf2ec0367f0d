import { faqAnswerThunks } from './faqAnswerCommands';
import { faqChangeThunks } from './faqChangeCommands';
import { faqLineThunks } from './faqLineCommands';
import { faqLoadThunks } from './faqLoadCommands';
import { faqLookupThunks } from './faqLookupCommands';
import { faqTeachThunks } from './teachCommands';

/** Everything that reads and changes the agent's questions. Pages outside the console import the parts that they need. */
export const faqThunks = {
  ...faqLoadThunks,
  ...faqLookupThunks,
  ...faqChangeThunks,
  ...faqAnswerThunks,
  ...faqLineThunks,
  ...faqTeachThunks,
};
