import { toMerged } from 'es-toolkit/object';
import { isPlain } from '#/core/forms/areValuesEqual';
import { pickTranslation } from '#/i18n/pickTranslation';
import type { FrontendBlob, InputValue, WorkflowAttributes, WorkflowBlock } from '../records';
import { readAttribute, toAttributePath } from './attributePath';
import { fillAttributes, fillTranslations } from './fillTexts';

export type TaskView = Pick<FrontendBlob, 'blocks' | 'nav'>;

interface TaskTexts {
  readonly blob: FrontendBlob;
  readonly attributes: WorkflowAttributes;
  readonly texts: Readonly<Record<string, string>>;
  /** "de" of "de-ch"; may be empty. */
  readonly language: string;
}

/** A task as its form draws it: in the person's language, with what is known in its texts. */
export function createTaskView({ blob, attributes, texts, language }: TaskTexts): TaskView {
  const translated = translate(blob, language);
  const nav = fillTranslations(translated.nav ?? {}, texts);
  const known = (translated.blocks ?? []).filter(isPlain);
  const blocks = fillAttributes(fillTranslations(known, texts), attributes);
  return { nav, blocks: blocks.map((block) => addLabel(block, attributes)) };
}

/** Lays the language's texts over the blob, place by place. */
function translate({ blocks, nav, intl }: FrontendBlob, language: string): TaskView {
  const overlay = pickTranslation(intl, language);
  return {
    blocks:
      Array.isArray(blocks) && Array.isArray(overlay?.blocks)
        ? toMerged(blocks, overlay.blocks)
        : blocks,
    nav: overlay?.nav ? toMerged(nav, overlay.nav) : nav,
  };
}

/** The server names a refused answer by the label of its attribute. */
function addLabel(block: WorkflowBlock, attributes: WorkflowAttributes): WorkflowBlock {
  const input = block.inputValue as InputValue | readonly InputValue[] | undefined;
  if (!input || Array.isArray(input) || !(input as InputValue).map) return block;
  const [root = '', number = ''] = toAttributePath((input as InputValue).map ?? '');
  const label = readAttribute(attributes, `${root}.${number}.label`);
  return label ? { ...block, attributeLabel: label } : block;
}
