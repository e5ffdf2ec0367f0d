import { createBlock } from '../createBlock';
import { EditCommentBlock } from './EditCommentBlock';
import { editCommentDefinition } from './inputDefinitions';

/** Stands apart from the other inputs: it needs what conversations are made of. */
export const blocks = {
  editcomment01: createBlock(editCommentDefinition, EditCommentBlock),
};
