import { useAppSelector } from '#/core/store/hooks';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import type { textAreaDefinition } from '#/workflow/blocks/inputs/inputDefinitions';
import { TextAreaBlock } from '#/workflow/blocks/inputs/TextAreaBlock';
import { getTeachScratch } from '../teachScratch';
import { useKeepOnBack } from './useKeepOnBack';

/** What a question is about, for those who look after the answers. Those of the platform's library are fixed. */
export function DescriptionBlock(props: BlockProps<typeof textAreaDefinition>) {
  const isProtected = useAppSelector(
    (state) => String(getTeachScratch(state).is_faq_protected) === 'true',
  );
  useKeepOnBack();
  return (
    <TextAreaBlock
      {...props}
      readOnly={props.readOnly || isProtected}
      placeholder={isProtected ? '' : props.placeholder}
    />
  );
}
