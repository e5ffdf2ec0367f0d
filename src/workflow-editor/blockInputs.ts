import { isPlain } from '#/core/forms/areValuesEqual';
import { fitShape } from '#/core/utilities/fitShape';
import type { InputValue } from '#/workflow/records';
import { BlockTypes } from './blockTypes';
import type { EditedBlock, EditedTask, FlatInputs } from './records';

/** A task whose blocks keep several inputs as their forms edit them: in one record, by name and place. */
export function flattenInputs(stored: EditedTask): EditedTask {
  const task = keepBlocks(stored);
  const blocks = tellApart(task.frontend_blob?.blocks);
  if (!blocks || (blocks === task.frontend_blob?.blocks && !blocks.some(isListed))) return task;
  const flatBlocks = blocks.map((block) =>
    isListed(block) ? { ...block, inputValue: flatten(block.inputValue) } : block,
  );
  return { ...task, frontend_blob: { ...task.frontend_blob, blocks: flatBlocks } };
}

/** Forms know a block by its id. With one that another has, too, what is typed into one would go into both. */
function tellApart(blocks: readonly EditedBlock[] | undefined): readonly EditedBlock[] | undefined {
  const isOwn = ({ id }: Partial<EditedBlock>, place: number) =>
    id !== undefined &&
    id !== '' &&
    blocks?.findIndex((block) => String(block.id) === String(id)) === place;
  if (!blocks || blocks.every(isOwn)) return blocks;
  return blocks.map((block, place) =>
    isOwn(block, place) ? block : { ...block, id: `${block.type}-${place}` },
  );
}

/** Without what is no block at all: a single one would close the whole workflow. */
export function keepBlocks(task: EditedTask): EditedTask {
  return fitShape(task, { frontend_blob: { blocks: [{}] } }) ?? task;
}

/** The block as the server keeps it, with one entry for each of its inputs. */
export function packInputs(block: EditedBlock): EditedBlock {
  const { inputValue } = block;
  if (!isPlain(inputValue)) return block;
  const inputs: FlatInputs = inputValue;
  const places = Object.entries(inputs).flatMap(([key, value]) => {
    const [, name, place] = INPUT_KEY.exec(key) ?? [];
    return name && (name === 'map' || isFilled(value)) ? [Number(place)] : [];
  });
  if (places.length === 0) {
    const isEmptyList = Object.keys(inputs).length === 0 && hasSlots(block);
    return isEmptyList ? { ...block, inputValue: [] } : block;
  }
  const entries = Array.from({ length: Math.max(...places) + 1 }, (_, place) => {
    const mapDefault = inputs[`mapDefault${place}`];
    return {
      map: inputs[`map${place}`] ?? '',
      value: inputs[`value${place}`] ?? '',
      ...(isFilled(mapDefault) && { mapDefault }),
    };
  });
  return { ...block, inputValue: entries };
}

const INPUT_KEY = /^(map|value|mapDefault)(\d+)$/;

function isListed(
  block: EditedBlock,
): block is EditedBlock & { readonly inputValue: readonly unknown[] } {
  const { inputValue } = block;
  return Array.isArray(inputValue) && (inputValue.length > 0 || hasSlots(block));
}

function flatten(entries: readonly unknown[]): FlatInputs {
  const fields = entries.flatMap((entry, place) => {
    // Workflows from before have gaps, where somebody had left out an input.
    const { map = '', value = '', mapDefault }: InputValue = isPlain(entry) ? entry : {};
    return [
      [`map${place}`, map],
      [`value${place}`, value],
      ...(isFilled(mapDefault) ? [[`mapDefault${place}`, mapDefault]] : []),
    ];
  });
  return Object.fromEntries(fields) as FlatInputs;
}

function hasSlots({ type }: EditedBlock): boolean {
  return BlockTypes.get(type)?.blobAttributes.inputValue?.type === 'arrayOf';
}

function isFilled(value: unknown): boolean {
  return value !== undefined && value !== null && value !== '';
}
