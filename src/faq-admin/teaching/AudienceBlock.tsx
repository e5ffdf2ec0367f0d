import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { AudienceField } from './AudienceField';
import type { audienceDefinition } from './teachingDefinitions';

/** Asks for whom something is. */
export function AudienceBlock({
  id,
  pickDept,
  pickLocation,
  pickRole,
}: BlockProps<typeof audienceDefinition>) {
  return (
    <BlockFrame>
      <AudienceField
        name={id}
        pickDept={pickDept}
        pickLocation={pickLocation}
        pickRole={pickRole}
      />
    </BlockFrame>
  );
}
