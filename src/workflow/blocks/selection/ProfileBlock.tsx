import { useAppSelector } from '#/core/store/hooks';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { PersonPreview } from '../PersonPreview';
import type { profileDefinition } from './selectionDefinitions';

/** Who somebody is: whom the task names, else whom the workflow is about. */
export function ProfileBlock({ record }: BlockProps<typeof profileDefinition>) {
  const about = useAppSelector(({ workflowState }) => workflowState.sessionId.userRequestedFor);
  return (
    <BlockFrame>
      <PersonPreview userId={Number(record.userId) || about} />
    </BlockFrame>
  );
}
